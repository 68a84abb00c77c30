import { forAWhile, keepTrying, Prefab } from '../../engine';
import type { UIEnum } from '../enums/UIEnum';

/** Fetches a view of a bundle unseen, so that it opens at once when it is wanted. */
export function prefetchView(name: UIEnum, isWanted = forAWhile): void {
  const row = appContext.configHelper.getUIConfig(name);
  if (!row) return;
  const load = () => appContext.bundleMgr.loadBundleRes(row.bundle, row.url + row.name, Prefab, false, false);
  // The loader has logged it; the view is fetched again when it opens.
  keepTrying(load, isWanted).catch(() => {});
}
