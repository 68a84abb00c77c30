/*
 * On its first update the state replays the payments still due, then counts time until they and
 * the minimum look at the hands are over, and opens the settlement once. `initialize` resets the
 * delay, the clock and both flags, so the state can be entered again in a later round. The dialog
 * that opens depends on the build and on the play mode.
 */
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { GameModeEnum } from '../../../core/enums/GameModeEnum';
import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { UIEnum } from '../../../core/enums/UIEnum';
import { LoadStatics } from '../../../core/LoadStatics';
import { LogUtil } from '../../../core/log/LogUtil';
import { uiHelper } from '../../../core/ui/uiHelper';
import { askUnseen } from '../../../net/ask';
import { askForRewards } from '../../../rewards/claim/askForRewards';
import { finalPayments, replayPayments } from './finalPayments';
import { TableStateAdapter } from './TableStateAdapter';

/** Seconds that the opened hands can be looked at, at least. */
const LOOK_SECONDS = 1.5;

/** Between two rounds: the last payments are shown, then the settlement opens. */
export class BetweenRoundState extends TableStateAdapter {
  readonly code = ServerGameState.BETWEEN_ROUND;

  #delay = LOOK_SECONDS;
  #time = 0;
  #isReplayed = false;
  #isSettled = false;

  override initialize(): void {
    LogUtil.log('[game state] enter between round state');
    this.#delay = LOOK_SECONDS;
    this.#time = 0;
    this.#isReplayed = false;
    this.#isSettled = false;
    appContext.statisticsMgr.firstRoundSendEvent(RoundStatisticsEnum.ENTER_SETTLEMENT);
  }

  override update(dt: number): void {
    // The flag goes up before the work, so a failure in it is not repeated in every frame, and the
    // delay then stays at 1.5 seconds.
    if (!this.#isReplayed) {
      this.#isReplayed = true;
      const seats = gameContext.gameDataHelper.getSeats();
      if (seats.length === 0) LogUtil.error('[game end state] none of seat list!');
      // The longer time wins: a replay of 3 seconds holds the settlement for 3, one of 0.8 still
      // for 1.5.
      this.#delay = Math.max(LOOK_SECONDS, replayPayments(finalPayments(seats)));
    }
    this.#time += dt;
    // The time must exceed the delay; reaching it exactly waits one more frame.
    if (this.#isSettled || this.#time <= this.#delay) return;
    this.#isSettled = true;
    openSettlement();
  }
}

function openSettlement(): void {
  const { uiMgr, statisticsMgr, listenerMgr } = appContext;
  uiMgr.hideUI(UIEnum.CHAT_DIALOG);
  uiMgr.hideUI(UIEnum.OTHER_USER_INFO_DIALOG);
  statisticsMgr.newUserEvent(RoundStatisticsEnum.ROOM_FINISH);
  statisticsMgr.uploadNewUserRound();
  // This must come before `showUI`, or the settlement would be cleared with the other dialogs.
  uiMgr.clearDialog();
  listenerMgr.trigger(InputListenerEnum.SHOW_TING);
  // This build ends here, without the loading event and without asking for rewards.
  if (LoadStatics.isGreenVersion) {
    uiMgr.showUI(UIEnum.GREEN_SETTLEMENT_DIALOG);
    return;
  }
  statisticsMgr.firstRoundSendEvent(RoundStatisticsEnum.SETTLEMENT_START_LOADING);
  const isAmongFriends = gameContext.gameDataHelper.getPlayMode() === GameModeEnum.FRIEND;
  uiMgr.showUI(isAmongFriends ? UIEnum.FRIEND_SETTLEMENT_DIALOG : uiHelper.settlement);
  // A reward that was open has been closed with the other dialogs.
  askForRewards(askUnseen);
}
