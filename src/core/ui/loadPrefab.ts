import { Prefab } from '../../engine';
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
