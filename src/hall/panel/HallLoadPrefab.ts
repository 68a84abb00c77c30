import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { uiHelper } from '../../core/ui/uiHelper';
import { Component, Prefab } from '../../engine';

const TABLE = 'ui/room_scene_prefab/GameScenePrefab';

/** Fetches the table once in a run, and lets the tile pool fill from then on. No layout has it. */
export class HallLoadPrefab extends Component {
  override start(): void {
    if (LoadStatics.isHallLoad) return;
    LoadStatics.isHallLoad = true;
    // The loader logs what fails.
    appContext.loaderMgr.loadRes(TABLE, Prefab).then(
      () => {
        LogUtil.log('加载完成:', TABLE);
        LogUtil.log('预加载', TABLE);
        loadTableView();
      },
      () => {},
    );
  }
}

function loadTableView(): void {
  const view = appContext.configHelper.getUIConfig(uiHelper.getGamePanel());
  if (!view) return;
  const path = view.url + view.name;
  appContext.bundleMgr.loadBundleRes(view.bundle, path, Prefab, false, false).then(
    () => LogUtil.log('加载完成:', path),
    () => {},
  );
}
