import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { SceneEnum } from '../../core/enums/SceneEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { uiHelper } from '../../core/ui/uiHelper';
import { Prefab, scenes } from '../../engine';
import { isInviteCode } from '../../platform/PlatformTempData';
import type { HallCmd } from '../messages';
import { NetTaskHelper } from '../NetTaskHelper';
import { isOk } from '../ResultCode';
import { store } from '../store';
import type { ICmdHandler } from './BaseCmdHandler';

/** Follows a friend's invitation, with which the host opened the game, into the friend's room. */
export class InviteCodeHandler implements ICmdHandler {
  /** Of the launch data dealt with last. One invitation is followed once, whatever comes of it. */
  lastRefreshTimestamp = 0;

  /** What a table needs is fetched before the first entry. */
  loadCount = 0;
  readonly totalPreloadCount = 2;

  update(): void {
    const launch = appContext.sdk.getPlatformTempData();
    if (launch?.inviteCode && launch.timestamp > this.lastRefreshTimestamp) this.handle(launch.inviteCode);
  }

  /** Does nothing while the player is on the way somewhere; the next frame asks again. */
  handle(inviteCode: string): void {
    if (!isInviteCode(inviteCode)) {
      this.#drop();
      return;
    }
    const { loginManager, uiMgr } = appContext;
    if (loginManager.loginRoomOk && scenes.current === SceneEnum.ROOM) {
      uiMgr.showToast('您当前在房间内,请返回大厅重新点击邀请卡片');
      this.#drop();
    } else if (loginManager.loginHallOk && scenes.current === SceneEnum.HALL) {
      this.#take();
      this.#preload(() => this.#enter(inviteCode));
    }
  }

  #take(): void {
    this.lastRefreshTimestamp = appContext.sdk.getPlatformTempData()?.timestamp ?? 0;
  }

  #drop(): void {
    this.#take();
    appContext.sdk.getPlatformTempData()?.clearInviteCode();
  }

  #enter(inviteCode: string): void {
    const { cmdBuilder, loginManager, networkManager, statisticsMgr } = appContext;
    networkManager.send(cmdBuilder.createGetFriendRoomServer(Number.parseInt(inviteCode, 10)));
    NetTaskHelper.executeNetTask<HallCmd.GetFriendRoomServerResult>(
      DataEnum.GET_FRIEND_ROOM_SERVER_RESULT,
      null,
      (reply) => {
        // Without an answer the invitation stays: the friend may still be waiting.
        if (!reply) return;
        if (!isOk(reply) || !reply.url) {
          this.#drop();
          return;
        }
        statisticsMgr.newUserEvent(HallStatisticEnum.HALL_FRIEND_MODE_ENTER_ROOM);
        store(LoginDataKey.ROOM_WEB_SOCKET_URL, reply.url);
        loginManager.startRoomLogin();
      },
    );
  }

  #preload(done: () => void): void {
    if (this.loadCount >= this.totalPreloadCount) {
      done();
      return;
    }
    const { bundleMgr, configHelper, loaderMgr, uiMgr } = appContext;
    const panel = configHelper.getUIConfig(uiHelper.getGamePanel());
    if (!panel) {
      uiMgr.showToast('缺少游戏界面配置');
      return;
    }
    Promise.all([
      loaderMgr.preloadScene(configHelper.getPlayEnterRoom()),
      bundleMgr.loadBundleRes(panel.bundle, panel.url + panel.name, Prefab),
    ]).then(
      () => {
        this.loadCount = this.totalPreloadCount;
        done();
      },
      (error) => LogUtil.error('预加载场景失败', error),
    );
  }
}
