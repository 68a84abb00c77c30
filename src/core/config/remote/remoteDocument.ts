import { host, type JsonAsset, remote } from '../../../engine';
import { LoadStatics } from '../../LoadStatics';
import type { ConfigManager } from '../ConfigManager';

/** Should the launch record be missing, the documents are looked for beside the page. */
const noLaunchRecord = { releaseFileDownloadRoot: '', versionLabel: '1.0.0' };

/** Where a document for this build and this player's user tag lies. The time keeps caches out. */
export function documentUrl(manager: ConfigManager, name: string): string {
  const { releaseFileDownloadRoot, versionLabel } = manager.getGameConfigData() ?? noLaunchRecord;
  return `${releaseFileDownloadRoot}/configs/${versionLabel}/${LoadStatics.userTag}/${name}.json?t=${host.now()}`;
}

export function sharePictureUrl(manager: ConfigManager): string {
  const { releaseFileDownloadRoot } = manager.getGameConfigData() ?? noLaunchRecord;
  return `${releaseFileDownloadRoot}/${LoadStatics.userTag}/shareImages/normalShare.png`;
}

/**
 * The content is undefined when the file was empty. After a failure `done` is called again when the document comes,
 * however late, but not once a login has brought the player another user tag.
 */
export function loadDocument(url: string, done: (error: unknown, content?: unknown) => void): void {
  const { userTag } = LoadStatics;
  const isWanted = () => LoadStatics.userTag === userTag;
  remote.load<JsonAsset>(url, { ext: '.json', isWanted }, (error, asset) => {
    if (isWanted()) done(error, asset?.json);
  });
}
