import { DataEnum } from '../core/enums/DataEnum';
import { GameListenerEnum } from '../core/enums/GameListenerEnum';
import { GameModeEnum } from '../core/enums/GameModeEnum';
import { PropCodeEnum } from '../core/enums/PropCodeEnum';
import { ServerTableState } from '../core/enums/ServerGameState';
import { UIEnum } from '../core/enums/UIEnum';
import type { RoomCmd } from '../net/messages';
import { stored } from '../net/store';

/** What a player asks of the table as a whole. */
export class GameCmdHelper {
  /** Goes back to the hall. A player who would lose rounds that count for an award is told so first. */
  leaveRoom(): void {
    const task = openRoundTask();
    if (task) {
      const award = task.acqAward.filter(({ code }) => code === PropCodeEnum.GOLDEN_EGG).at(-1);
      appContext.uiMgr.showUI(UIEnum.ROUND_TASK_CLEAR_DIALOG, (dialog) =>
        dialog.bindData(task.playerGameCount, task.gameTaskCount, award),
      );
      return;
    }
    appContext.listenerMgr.trigger(GameListenerEnum.RECOVERY_CARD_POOL);
    appContext.networkManager.send(appContext.cmdBuilder.createLeaveRoom());
  }
}

/**
 * The next task of the six-dragon rooms, if leaving clears rounds that count for it: some have been played since the last
 * task, and this table is not still looking for players.
 */
function openRoundTask(): RoomCmd.RoundTaskInfo | undefined {
  const { gameDataHelper } = gameContext;
  if (gameDataHelper.getPlayMode() !== GameModeEnum.LIU_GE_HONG_ZHONG) return undefined;
  const table = gameDataHelper.getTableState();
  if (table === ServerTableState.WAITING || table === ServerTableState.MATCHING) return undefined;
  const tasks = stored<RoomCmd.GetRoundTaskInfoResult>(DataEnum.GET_ROUND_TASK_INFO_RESULT)?.taskInfo ?? [];
  tasks.sort((a, b) => a.gameTaskCount - b.gameTaskCount);
  const next = tasks.findIndex((task) => task.playerGameCount < task.gameTaskCount);
  const reached = tasks[next - 1]?.gameTaskCount ?? 0;
  return tasks[next]?.playerGameCount > reached ? tasks[next] : undefined;
}
