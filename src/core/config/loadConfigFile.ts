import { JsonAsset, resources } from '../../engine';
import { LogUtil } from '../log/LogUtil';

/** Loads a configuration file that is part of the client. A file without content is no error: nothing is called. */
export function loadConfigFile<T>(
  path: string,
  onLoaded: (content: T) => void,
  onError: (error: unknown) => void,
): void {
  resources.load(path, JsonAsset, null, (error, asset) => {
    if (error) onError(error);
    else if (asset?.json) onLoaded(asset.json as T);
  });
}

/** The same for files whose failure is the player's to answer: a tip offers to try again. */
export function loadConfigFileWithRetry<T>(path: string, onLoaded: (content: T) => void): void {
  appContext.loaderMgr.loadRes(path, JsonAsset, true, false).then(
    (asset) => asset?.json && onLoaded(asset.json as T),
    (error) => LogUtil.error(path, error),
  );
}

/** Rows by their code; a later row takes the place of an earlier one. */
export function byKey<Row, Key extends keyof Row>(
  rows: readonly (Row | null)[],
  key: Key,
): Map<Row[Key], Row> {
  return new Map(rows.flatMap((row) => (row ? [[row[key], row] as const] : [])));
}
