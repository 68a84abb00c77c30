import { LogUtil } from '../../core/log/LogUtil';
import { uiHelper } from '../../core/ui/uiHelper';
import { Prefab } from '../../engine';

/** Fetches the table and the view over it while the player looks around, so that entering a room need not wait. */
export function preloadTable(): void {
  const { loaderMgr, bundleMgr, configHelper } = appContext;
  // The loaders log what fails. It is fetched again, then with a question to the player, when a table opens.
  const ignore = () => {};
  loaderMgr
    .preloadScene(configHelper.getPlayEnterRoom(), false, false)
    .then(() => LogUtil.log('预加载房间scene成功'), ignore);
  const view = configHelper.getUIConfig(uiHelper.getGamePanel());
  if (view) bundleMgr.loadBundleRes(view.bundle, view.url + view.name, Prefab, false, false).catch(ignore);
}
