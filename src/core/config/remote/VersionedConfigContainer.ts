import type { LocalStorageEnum } from '../../enums/LocalStorageEnum';
import { LogUtil } from '../../log/LogUtil';
import { StringUtil } from '../../util/StringUtil';
import { BaseConfigContainer, type ConfigCallback } from '../BaseConfigContainer';
import type { ConfigManager } from '../ConfigManager';
import { documentUrl, loadDocument } from './remoteDocument';

interface Source {
  /** The feature switch that names the version wanted; the version is also the file's name. */
  version: 'shareConfigVersion' | 'navigateConfigVersion' | 'userPopConfigVersion' | 'noticeConfigVersion';
  storage: LocalStorageEnum;
  /** What the log calls the document. */
  word: string;
  /** What the log says when no version is named. */
  missing: string;
}

interface Stored<T> {
  version: string;
  data: T;
}

/** A document that stays on the device and is downloaded again only when the feature switches name another version. */
export abstract class VersionedConfigContainer<T> extends BaseConfigContainer {
  #data: T | null = null;

  constructor(
    private readonly source: Source,
    private readonly callback: ConfigCallback,
    protected readonly manager: ConfigManager,
  ) {
    super();
    const [getVersion, readLocal, load] = this.steps;
    const version = getVersion.call(this);
    if (!StringUtil.isMeaningfulString(version)) {
      LogUtil.error(source.missing);
      return;
    }
    const stored = readLocal.call(this);
    if (stored?.version === version) {
      LogUtil.log(`远程配置-${source.word}-本地加载 ${version}`);
      this.#take(stored.data);
      this.onReady();
    } else load.call(this, version);
  }

  /** Some containers have names of their own for these, under which scripts replace them. */
  protected get steps(): readonly [
    () => string | undefined,
    () => Stored<T> | null,
    (version: string) => void,
  ] {
    return [this.getConfigVersion, this.readLocalConfig, this.loadConfig];
  }

  protected get data(): T | null {
    return this.#data;
  }

  getConfigVersion(): string | undefined {
    return this.manager.getRemoteGameConfigData()?.[this.source.version];
  }

  readLocalConfig(): Stored<T> | null {
    const text: unknown = appContext.sdk.getStorageSync(this.source.storage);
    if (typeof text !== 'string' || text === '') return null;
    try {
      return JSON.parse(text);
    } catch (error) {
      LogUtil.error(error);
      return null;
    }
  }

  loadConfig(version: string): void {
    const { word, storage } = this.source;
    const url = documentUrl(this.manager, version);
    LogUtil.log(`远程配置-${word}-下载开始 ${url}`);
    loadDocument(url, (error, content) => {
      if (error) {
        LogUtil.error(error);
        this.onReady();
        return;
      }
      if (!content) {
        LogUtil.error(`远程配置-${word}-下载失败 ${url}`);
        return;
      }
      const stored: Stored<T> = { version, data: content as T };
      this.#take(stored.data);
      LogUtil.log(`远程配置-${word}-下载完成`, stored);
      appContext.sdk.setStorageSync(storage, JSON.stringify(stored));
      this.onReady();
    });
  }

  /**
   * The document is in, or could not be had. It may run within the constructor, before a subclass has fields of
   * its own.
   */
  protected onReady(): void {}

  #take(data: T): void {
    this.#data = data;
    this.callback?.();
  }
}
