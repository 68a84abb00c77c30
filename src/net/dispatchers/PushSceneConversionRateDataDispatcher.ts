/*
 * Adds up the player's own settlement scores and reports the sum with the kind of win and the
 * room.
 */
import { LogUtil } from '../../core/log/LogUtil';
import type { RoomCmd } from '../messages';
import { BaseDispatcher } from './BaseDispatcher';

/** Reports how a round ended for the player, and with how many beans. */
export class PushSceneConversionRateDataDispatcher extends BaseDispatcher<RoomCmd.SceneConversionRate> {
  protected override followUp(message: RoomCmd.SceneConversionRate): void {
    // Each link may be missing, for instance when no round is loaded; the list is then empty and
    // the change 0.
    const events = globalThis.gameContext?.gameDataHelper?.getMineSeatData()?.eventRecord ?? [];
    // Two events with the scores 300 and -100, and 50, make 250.
    const change = events
      .flatMap((event) => event.settlementRecord)
      .reduce((sum, { score }) => sum + score, 0);
    LogUtil.log('quib输赢统计事数据:', message);
    LogUtil.log('发送quib输赢统计事件');
    appContext.statisticsMgr.addLoseWinStatistics(message.winType, message.roomId, change);
    appContext.statisticsMgr.addRoomJinDanRangeStatistics(message.roomId);
  }
}
