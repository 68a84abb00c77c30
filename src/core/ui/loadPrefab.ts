import { bundles, Prefab, resources } from '../../engine';
import { LogUtil } from '../log/LogUtil';
import { type UIData, UIType } from './UIData';

/** Fetches the prefab of a view; null when it cannot be had. Only panels, which the game cannot do without, are asked for again. */
export async function loadPrefab({ bundle, url, type }: UIData): Promise<Prefab | null> {
  const { bundleMgr, loaderMgr } = appContext;
  const retry = type === UIType.PANEL;
  try {
    return bundle
      ? await bundleMgr.loadBundleRes(bundle, url, Prefab, retry)
      : await loaderMgr.loadRes(url, Prefab, retry, true);
  } catch {
    LogUtil.error('加载界面失败', url);
    return null;
  }
}

/** False when nobody has made the view yet: neither a mask nor another attempt would help. */
export function isBuilt({ bundle, url }: Pick<UIData, 'bundle' | 'url'>): boolean {
  if (!bundle) return resources.has(url);
  // What a bundle holds is known once it has been loaded.
  return bundles.has(bundle) && bundles.get(bundle)?.has(url) !== false;
}
