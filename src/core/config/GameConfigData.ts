import { LogUtil } from '../log/LogUtil';
import { buildSettings } from './buildSettings';
import type { PipData } from './PipData';

/** The launch record: from it follow all remote addresses of the client. */
export class GameConfigData {
  /** The build's version; names the folder of its remote files. */
  versionLabel = '';
  /** The app's id on the host platform. */
  appId = '';
  /** Where the release files lie, without a slash at the end. Empty: beside the page. */
  releaseFileDownloadRoot = '';
  /** How often each address of the server list is tried. */
  pipRetryCount = 0;
  releaseAndroidMidasOfferId = '';
  /** The server list, once it is downloaded. */
  pipData: PipData | null = null;
  shareSwitch = true;
  shareVersion = '';
  /** Checks the signatures of hot-fix scripts, as hex text. Empty: no script runs. */
  hotFixPublicKey = '';
  /** For the offline edition: where the pictures "1.jpg", "2.jpg", … of its bots lie, and how many there are. */
  avatarRoot = '';
  avatarCount = 1;
  /** The picture of its canned share. */
  shareImageUrl = '';

  /** Where the server list may be downloaded from. */
  get pipList(): string[] {
    return [`${this.releaseFileDownloadRoot}/configs/${this.versionLabel}/pip.txt`];
  }

  parseFromStr(text: string): void {
    if (typeof text !== 'string' || text === '') return;
    let file: Partial<GameConfigData> | null;
    try {
      file = JSON.parse(text);
    } catch (error) {
      LogUtil.error(error);
      return;
    }
    if (!file) return;
    this.appId = buildSettings.appId || file.appId || this.appId;
    this.versionLabel = file.versionLabel ?? this.versionLabel;
    this.releaseFileDownloadRoot =
      buildSettings.releaseRoot || (file.releaseFileDownloadRoot ?? this.releaseFileDownloadRoot);
    this.pipRetryCount = file.pipRetryCount ?? this.pipRetryCount;
    this.releaseAndroidMidasOfferId = file.releaseAndroidMidasOfferId ?? this.releaseAndroidMidasOfferId;
    this.shareVersion = file.shareVersion ?? this.shareVersion;
    this.hotFixPublicKey = file.hotFixPublicKey ?? this.hotFixPublicKey;
    this.avatarRoot = this.#belowRoot(file.avatarRoot) ?? this.avatarRoot;
    this.avatarCount = file.avatarCount ?? this.avatarCount;
    this.shareImageUrl = this.#belowRoot(file.shareImageUrl) ?? this.shareImageUrl;
    LogUtil.log('pip文件下载完成:', this.releaseFileDownloadRoot, this.shareVersion);
  }

  /** An address that names no machine lies with the release files. */
  #belowRoot(address: string | undefined): string | undefined {
    return address?.startsWith('/') ? this.releaseFileDownloadRoot + address : address;
  }
}
