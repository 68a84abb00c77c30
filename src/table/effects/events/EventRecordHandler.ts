/*
 * Takes scoring messages from their container and plays them, or stacks them while the table is
 * busy. `update` first drops what belongs to an earlier table, then hands at most one message a
 * frame to `handle`. Several records go to `playWinners`; a single one becomes a chain of timed
 * steps that ends with the amounts and the beans. The steps are built with the handler's own
 * methods, so replacing those changes what is shown.
 */
import { AnimationState } from '../../../core/enums/AnimationState';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { LoginDataKey } from '../../../core/enums/LoginDataKey';
import { RecordEnum } from '../../../core/enums/RecordEnum';
import { SceneEnum } from '../../../core/enums/SceneEnum';
import type { ScoreComposedTypeEnum } from '../../../core/enums/ScoreComposedTypeEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import { scenes } from '../../../engine';
import { BaseCmdHandler } from '../../../net/handlers/BaseCmdHandler';
import type { RoomCmd } from '../../../net/messages';
import type { GameContext } from '../../GameContext';
import { cardThatActed, critMultiple, type ScoreBackgroundData, showCard } from './cards';
import { type EffectWithVoice, effectOfPattern, effectOfRecord } from './recordEffects';
import {
  announceChange,
  groupsOf,
  playBeans,
  reportOwn,
  type SeatScoreGroup,
  showScore,
  sumOf,
} from './scores';
import { playWinners } from './severalWinners';
import { isKong, later, showStep, stepsOf } from './steps';

const wins: ReadonlySet<number> = new Set([
  RecordEnum.HU,
  RecordEnum.ZIMO,
  RecordEnum.HU_JIAO_ZHUAN_YI,
  RecordEnum.QIANG_GANG_HU,
]);

/** The round's end shows these, from what the seats remember. */
const endChecks: ReadonlySet<number> = new Set([
  RecordEnum.TUI_SHUI,
  RecordEnum.CHA_HUA_ZHU,
  RecordEnum.CHA_DA_JIAO,
]);

/**
 * Plays what has been scored: what happened, the best pattern of a winning hand, then who gains and who pays.
 *
 * While a seat replaces its flowers, messages wait; after that they follow one a frame. A sequence does not wait for
 * the one before it.
 */
export class EventRecordHandler extends BaseCmdHandler<RoomCmd.EventRecordMsg> {
  /** Those that wait, the oldest first. */
  stackMsg: RoomCmd.EventRecordMsg[] = [];

  #table: GameContext | null = null;

  override update(_dt: number): void {
    if (!this.container || scenes.current !== SceneEnum.ROOM) return;
    this.#forgetLastTable();
    // A table that has no animation manager yet counts as busy too, since undefined is not
    // DEFAULT. While the router is catching up, messages are played whatever the state.
    const isBusy =
      appContext.isGameContextExist &&
      !appContext.cmdRouter.isCatchingUp &&
      gameContext.animationStateMgr?.animationState !== AnimationState.DEFAULT;
    if (this.hasNews) {
      // Marked as seen even when the message only goes on the stack, so that the next frame does
      // not take it again.
      this._lastTimeStamp = this.container.timestamp;
      const message = this.container.read();
      if (!isBusy) this.handle(message);
      else if (message) this.stackMsg.push(message);
    } else if (!isBusy && this.stackMsg.length > 0) {
      this.handle(this.stackMsg.shift() ?? null);
    }
  }

  handle(message: RoomCmd.EventRecordMsg | null): void {
    if (!message) return;
    if (appContext.isGameContextExist) this.checkPiggyBankAnim(message);
    LogUtil.log('[EventHandler] eventRecordMsg', message);
    const [first, ...more] = message.record;
    if (scenes.current !== SceneEnum.ROOM || !first) return;
    if (more.length > 0) playWinners(message.record);
    else if (!endChecks.has(first.scoreType)) this.#playRecord(first);
  }

  /** An own win feeds the piggy bank. */
  checkPiggyBankAnim({ record: [first] }: RoomCmd.EventRecordMsg): void {
    // Only the first record counts, even in a message with several winners.
    if (!first || first.winPlayerScore <= 0 || !wins.has(first.scoreType)) return;
    if (first.number !== gameContext.gameDataHelper.getMineSeat()?.seatNumber) return;
    appContext.listenerMgr.trigger(GameListenerEnum.PLAY_PIGGY_BANK, first.piggyBankAward);
  }

  getTypeByRecordType(record: RecordEnum): EffectWithVoice {
    return effectOfRecord(record);
  }

  getTypeByHuType(code: number): EffectWithVoice {
    return effectOfPattern(code);
  }

  getScoreBackground(record: RoomCmd.EventRecord): ScoreComposedTypeEnum {
    return cardThatActed(record);
  }

  getBaoJiMultiple(record: RoomCmd.EventRecord): number {
    return critMultiple(record);
  }

  /** What came before the player logged in at this table belongs to another one. */
  #forgetLastTable(): void {
    // This runs every frame in the room, but goes on only when the context is another object than
    // last time.
    if (globalThis.gameContext === this.#table) return;
    this.#table = globalThis.gameContext;
    this.stackMsg = [];
    // Without a login this is 0, so no message counts as too old. With a login at 900, a message
    // from 500 is marked as seen and not played, while one from 900 itself still is.
    const entered = appContext.dataRep.getContainer(LoginDataKey.ROOM_LOGIN_RESULT)?.timestamp ?? 0;
    const { timestamp } = this.container ?? { timestamp: 0 };
    if (timestamp < entered) this._lastTimeStamp = timestamp;
  }

  #playRecord(record: RoomCmd.EventRecord): void {
    // Groups and card are worked out now, before any step, and kept for the moment when the
    // amounts are shown.
    const groups = groupsOf(record);
    const background: ScoreBackgroundData = {
      type: this.getScoreBackground(record),
      multiple: this.getBaoJiMultiple(record),
    };
    let time = 0;
    for (const step of stepsOf(record, this)) {
      // `time` is the start of a step, the sum of those before it. Steps of 380 and 724 start at 0
      // and 380, and the amounts follow at 1104. The first is shown directly, within the same
      // frame.
      if (time === 0) showStep(step);
      else later(time, () => showStep(step));
      time += step.playTime;
    }
    later(time, () => {
      if (!isKong(record)) showCard(background);
      for (const group of groups) {
        reportOwn(record.scoreType as RecordEnum, group);
        showScore(group);
      }
      playBeans();
      const isGain = (group: SeatScoreGroup) => sumOf(group) > 0;
      // A group that sums to 0 is in neither list, so that seat counts neither as gaining nor as
      // losing.
      announceChange(
        groups.filter(isGain),
        groups.filter((group) => sumOf(group) < 0),
      );
    });
  }
}
