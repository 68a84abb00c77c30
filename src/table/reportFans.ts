import { RoundStatisticsEnum } from '../core/analytics/RoundStatisticsEnum';
import { RoomUtil } from '../core/room/RoomUtil';
import type { RoomCmd } from '../net/messages';

/** Tells the analytics what the player's score events were worth, each by itself. */
export function reportFans(records: readonly RoomCmd.EventRecord[]): void {
  for (const { totalFan } of records) {
    const outcome = totalFan > 0 ? '胡' : '被胡';
    appContext.statisticsMgr.sendEvent(RoundStatisticsEnum.ROOM_PLAYER_FAN_STATISTICS, {
      fanStatistics: `${RoomUtil.getCurrentRoomStr()}_${outcome}_${Math.abs(totalFan)}`,
    });
  }
}
