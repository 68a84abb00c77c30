import { RoundStatisticsEnum } from '../../core/analytics/RoundStatisticsEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { SceneEnum } from '../../core/enums/SceneEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { uiHelper } from '../../core/ui/uiHelper';
import { scenes } from '../../engine';
import { decodeExtra } from '../dispatchers/decodeExtra';
import { RoomCmd } from '../messages';
import { isOk } from '../ResultCode';
import { BaseCmdHandler } from './BaseCmdHandler';
import { changeScene, isSceneChanging } from './sceneChange';

/** Brings the player to the table. */
export class RoomLoginResultHandler extends BaseCmdHandler<RoomCmd.RoomLoginResult> {
  override update(dt: number): void {
    const hasNews = this.hasNews;
    if (!isSceneChanging()) super.update(dt);
    // The hall's offer to returning players is over, also while the way to the table is not free yet.
    if (hasNews) appContext.dataRep.clearContainer(DataEnum.PUSH_COME_BACK_GIFT_INFO);
  }

  handle(message: RoomCmd.RoomLoginResult | null): void {
    if (!message) return;
    if (scenes.current === SceneEnum.ROOM) {
      // After a lost link the table is still open, and the new login goes unnoticed. A hall on its way is called off.
      if (isOk(message)) changeScene(SceneEnum.ROOM, () => {});
    } else if (isOk(message)) this.#enterTable(message);
    else if (message.result) appContext.uiMgr.showToast(message.result.msg);
  }

  #enterTable({ extraData }: RoomCmd.RoomLoginResult): void {
    const scene = appContext.configHelper.getPlayEnterRoom();
    LogUtil.log('enter room scene name:', scene);
    changeScene(scene, () => {
      appContext.uiMgr.showUI(uiHelper.getGamePanel());
      const extra = decodeExtra(RoomCmd.RoomLoginExtraData, extraData, 'decode extraData');
      if (extra?.notice) appContext.uiMgr.showToast(extra.notice);
      appContext.statisticsMgr.firstRoundSendEvent(RoundStatisticsEnum.ROOM_SCENE_LOAD_SUCCESS, null);
      appContext.statisticsMgr.firstRoundSendEvent(RoundStatisticsEnum.ROOM_PANEL_START_LOADING, null);
    });
  }
}
