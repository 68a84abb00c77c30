/*
 * Shows its node while the table waits for players and lets the player leave that wait. Cancelling
 * sends the request to leave at once, while two of its statistics are left to a task bound to
 * LEAVE_ROOM_RESULT.
 */
import { LoadStatisticEnum } from '../../../core/analytics/LoadStatisticEnum';
import { QuibNewUserEventCodeEnum } from '../../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { DataEnum } from '../../../core/enums/DataEnum';
import { ServerTableState } from '../../../core/enums/ServerGameState';
import { LoadStatics } from '../../../core/LoadStatics';
import { Component } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { NetTaskHelper } from '../../../net/NetTaskHelper';

/** Covers the empty table while the server looks for players. */
export class MatchingUI extends Component {
  updateSelf({ tableState }: RoomCmd.Table): void {
    // States below MATCHING are covered too.
    this.node.active = tableState <= ServerTableState.MATCHING;
  }

  clickCancel(): void {
    const { statisticsMgr, networkManager, cmdBuilder } = appContext;
    // The cancelled round is numbered one above todayPlayedRound: 4 gives the suffix 5.
    statisticsMgr.addQuibNewUserEvent(
      `${QuibNewUserEventCodeEnum.CANCEL_MATCH_ROUND_}${LoadStatics.todayPlayedRound + 1}`,
    );
    networkManager.send(cmdBuilder.createLeaveRoom());
    NetTaskHelper.executeNetTask(DataEnum.LEAVE_ROOM_RESULT, () => {
      statisticsMgr.newUserEvent(RoundStatisticsEnum.ROUND_MATCH_CLICK_CANCEL);
      statisticsMgr.newUserEventWithLoadMode(LoadStatisticEnum.LOAD_MAIN_SCENE);
    });
  }
}
