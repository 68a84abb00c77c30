/*
 * Asks the server for the round tasks and shows the state of the next one. Requests go out at the
 * start, at each game start and after a room login; the answer is not handled by a callback but
 * picked up from the data store in `update`, which compares timestamps. Depending on `hint`, an
 * answer is drawn as progress with an award mark, or as the rounds still missing and their award.
 * A press asks again and opens the task dialog.
 */
import { QuibNewUserEventCodeEnum } from '../../../core/analytics/QuibEventEnum';
import { DataEnum } from '../../../core/enums/DataEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { GameModeEnum } from '../../../core/enums/GameModeEnum';
import { LoginEventEnum } from '../../../core/enums/LoginEventEnum';
import { RoundTaskAwardStatusEnum } from '../../../core/enums/RoundTaskAwardStatusEnum';
import { UIEnum } from '../../../core/enums/UIEnum';
import { LoadStatics } from '../../../core/LoadStatics';
import { uiHelper } from '../../../core/ui/uiHelper';
import { StringExtension } from '../../../core/util/StringExtension';
import { Component, type Label, type Node } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { NetTaskHelper } from '../../../net/NetTaskHelper';

/** What the button tells beside the way to the tasks. */
export const RoundTaskHintType = {
  /** How far the next task has come. */
  PROGRESS: 0,
  /** How many rounds are missing, and what for. */
  BUTTON: 1,
} as const;
export type RoundTaskHintType = (typeof RoundTaskHintType)[keyof typeof RoundTaskHintType];

/** Only the rounds with six red dragons earn awards. */
export const hasRoundTasks = (): boolean =>
  uiHelper.getPlayMode() === GameModeEnum.LIU_GE_HONG_ZHONG &&
  (appContext.configMgr.getRemoteGameConfigData()?.roundTaskSwitch ?? false);

/** Rounds played earn awards: the way to them, and the next one. */
export class RoundTaskButton extends Component {
  /**
   * Must be set before the first answer is drawn, since a later change waits for the next newer
   * answer.
   */
  hint: RoundTaskHintType = RoundTaskHintType.PROGRESS;
  /**
   * The labels and nodes may stay null: each layout links just those that its kind of hint needs,
   * and the drawing methods skip the rest.
   */
  progress: Label | null = null;
  /** An award waits. */
  avaliableNode: Node | null = null;
  roundTaskHint: Node | null = null;
  roundTaskHintRound: Label | null = null;
  roundTaskHintAward: Label | null = null;

  /** Of the tasks that show. */
  getRoundTaskInfoResultTimestamp = 0;

  override onEnable(): void {
    if (this.roundTaskHint) this.roundTaskHint.active = false;
    // Also shows what came while the button was away.
    this.getRoundTaskInfoResultTimestamp = 0;
    appContext.listenerMgr.add(GameListenerEnum.GAME_START, this, askForTasks);
    // What was asked on a broken link is lost.
    appContext.listenerMgr.add(LoginEventEnum.LOGIN_ROOM_OK, this, askForTasks);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  override start(): void {
    askForTasks();
  }

  override update(): void {
    const info = appContext.dataRep.getContainer<RoomCmd.GetRoundTaskInfoResult>(
      DataEnum.GET_ROUND_TASK_INFO_RESULT,
    );
    if (!info || info.timestamp <= this.getRoundTaskInfoResultTimestamp) return;
    // Taken before the list is checked, so an empty answer counts as seen and leaves the old texts
    // standing.
    this.getRoundTaskInfoResultTimestamp = info.timestamp;
    const tasks = info.read()?.taskInfo;
    if (!tasks?.length) return;
    if (this.hint === RoundTaskHintType.PROGRESS) this.#showProgress(tasks);
    else this.#showMissing(tasks);
  }

  clickTask(): void {
    appContext.statisticsMgr.addQuibNewUserEvent(
      `${QuibNewUserEventCodeEnum.CLICK_ROUND_TASK_ROUND_}${LoadStatics.todayPlayedRound}`,
    );
    // The request goes out first; opening the dialog is left to the callback of the net task for
    // the same kind of data.
    askForTasks();
    NetTaskHelper.executeNetTask(DataEnum.GET_ROUND_TASK_INFO_RESULT, () =>
      appContext.uiMgr.showUI(UIEnum.ROUND_TASK_DIALOG),
    );
  }

  #showProgress(tasks: readonly RoomCmd.RoundTaskInfo[]): void {
    // An award to collect comes before progress: the text is emptied and the mark lit, even if
    // another task stands at 2 of 5.
    const isEarned = tasks.some(({ status }) => status === RoundTaskAwardStatusEnum.AVALIABLE_NOT_GAIN);
    const next = isEarned ? undefined : nextOf(tasks);
    if (this.avaliableNode) this.avaliableNode.active = isEarned;
    if (this.progress) this.progress.string = next ? `对局${next.playerGameCount}/${next.gameTaskCount}` : '';
  }

  #showMissing(tasks: readonly RoomCmd.RoundTaskInfo[]): void {
    // Where no round tasks apply, `next` stays undefined and the hint is hidden, whatever the
    // store holds.
    const next = hasRoundTasks() ? nextOf(tasks) : undefined;
    if (this.roundTaskHint) this.roundTaskHint.active = Boolean(next);
    if (!next) return;
    // Above zero by the condition in `nextOf`: 5 needed and 2 played give 3.
    const missing = next.gameTaskCount - next.playerGameCount;
    if (this.roundTaskHintRound) this.roundTaskHintRound.string = `再玩${missing}局`;
    const [award] = next.acqAward;
    // A task without an award still tells its missing rounds; the award text is then left as it
    // was.
    if (!award || !this.roundTaskHintAward) return;
    const name = appContext.configHelper.getPropConfigName(award.code);
    this.roundTaskHintAward.string = `获得${StringExtension.getCnSimpleNumber(award.count)}${name}`;
  }
}

/**
 * The first unfinished task in the order of the list, not the nearest one: 3/3, 2/5, 0/10 gives
 * 2/5. Undefined when all are complete.
 */
const nextOf = (tasks: readonly RoomCmd.RoundTaskInfo[]) =>
  tasks.find(({ gameTaskCount, playerGameCount }) => gameTaskCount > playerGameCount);

function askForTasks(): void {
  appContext.networkManager.send(appContext.cmdBuilder.createGetRoundTaskInfo());
}
