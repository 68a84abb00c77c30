import { DataEnum } from '../core/enums/DataEnum';
import { GameListenerEnum } from '../core/enums/GameListenerEnum';
import { GameModeEnum } from '../core/enums/GameModeEnum';
import { PropCodeEnum } from '../core/enums/PropCodeEnum';
import { UIEnum } from '../core/enums/UIEnum';
import type { RoomCmd } from '../net/messages';
import { stored } from '../net/store';

/** What a player asks of the table as a whole. */
export class GameCmdHelper {
  /** Goes back to the hall. Where rounds earn an award, a player who is still short of one is told so first. */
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

/** The nearest task of the six-dragon rooms that is not done yet. */
function openRoundTask(): RoomCmd.RoundTaskInfo | undefined {
  if (gameContext.gameDataHelper.getPlayMode() !== GameModeEnum.LIU_GE_HONG_ZHONG) return undefined;
  return stored<RoomCmd.GetRoundTaskInfoResult>(DataEnum.GET_ROUND_TASK_INFO_RESULT)
    ?.taskInfo.sort((a, b) => a.gameTaskCount - b.gameTaskCount)
    .find((task) => task.playerGameCount < task.gameTaskCount);
}
