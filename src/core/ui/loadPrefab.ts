import { bundles, host, type IsWanted, keepTrying, Prefab, resources } from '../../engine';
import { LogUtil } from '../log/LogUtil';
import { isOnTop, openViews } from './onTop';
import { type UIData, UIType } from './UIData';

/**
 * Fetches the prefab of a view; null when it cannot be had now. The player is asked about a bundle that fails, but
 * about its pictures only for a panel, which the game cannot do without; and about nothing that opens by itself.
 */
export async function loadPrefab(request: UIData): Promise<Prefab | null> {
  try {
    return await load(request, request.type === UIType.PANEL, !request.isUnasked);
  } catch {
    LogUtil.error('加载界面失败', request.url);
    return null;
  }
}

/**
 * Goes on after that, without a word unless only a new start can help. Null when the view is not wanted any more. What
 * opens by itself then waits until what the player has opened meanwhile is closed.
 */
export async function loadPrefabLate(request: UIData, isWanted: IsWanted): Promise<Prefab | null> {
  const source = request.bundle ? bundles.get(request.bundle) : resources;
  if (!(source?.has(request.url) ?? bundles.has(request.bundle))) return null;
  const attempt = async () =>
    load(request, !request.isUnasked && Boolean(await host.needsRestart?.()), false);
  const before = openViews();
  const prefab = await keepTrying(attempt, isWanted).catch(() => null);
  const isFree = () => !isWanted(0) || before.length === 0 || before.some(isOnTop);
  if (request.isUnasked)
    await new Promise<void>((goOn) => appContext.taskManager.executeTask(isFree, goOn, 0));
  return prefab;
}

function load({ bundle, url }: UIData, retry: boolean, showsWait: boolean): Promise<Prefab> {
  const { bundleMgr, loaderMgr } = appContext;
  return bundle
    ? bundleMgr.loadBundleRes(bundle, url, Prefab, retry, showsWait)
    : loaderMgr.loadRes(url, Prefab, retry, showsWait);
}
