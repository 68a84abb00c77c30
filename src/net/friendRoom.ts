import { HallStatisticEnum } from '../core/analytics/HallStatisticEnum';
import { LoginDataKey } from '../core/enums/LoginDataKey';
import { LogUtil } from '../core/log/LogUtil';
import { uiHelper } from '../core/ui/uiHelper';
import { Prefab } from '../engine';
import { store } from './store';

// The way to a friend's table, for an invitation as for a number that was typed.

interface Preloads {
  loadCount: number;
  readonly totalPreloadCount: number;
}

/** Goes on when the table and the view over it are there; after a failure not at all. */
export function preloadRoom(preloads: Preloads, done: () => void): void {
  if (preloads.loadCount >= preloads.totalPreloadCount) {
    done();
    return;
  }
  const { bundleMgr, configHelper, loaderMgr, uiMgr } = appContext;
  const panel = configHelper.getUIConfig(uiHelper.getGamePanel());
  if (!panel) {
    uiMgr.showToast('缺少游戏界面配置');
    return;
  }
  let count = 0;
  const arrive = () => {
    if (++count < preloads.totalPreloadCount) return;
    preloads.loadCount = count;
    done();
  };
  loaderMgr
    .preloadScene(configHelper.getPlayEnterRoom())
    .then(arrive, (error) => LogUtil.error('预加载场景失败', error));
  bundleMgr
    .loadBundleRes(panel.bundle, panel.url + panel.name, Prefab)
    .then(arrive, (error) => LogUtil.error('预加载面板失败', error));
}

/** The login takes the room's number from the launch data. */
export function logInToFriendRoom(url: string): void {
  appContext.statisticsMgr.newUserEvent(HallStatisticEnum.HALL_FRIEND_MODE_ENTER_ROOM);
  store(LoginDataKey.ROOM_WEB_SOCKET_URL, url);
  appContext.loginManager.startRoomLogin();
}
