/*
 * Gathers the payments due once the wall is empty from the seats' event records, then plays them
 * back on the table. The result of `finalPayments` goes into `replayPayments`, which gives each
 * kind its own time slot and starts all paying seats of that kind together. For each seat an
 * effect names the kind, and a second later the score, the `LAST_PAYMENT` events and the sound
 * follow. Losses stay negative all the way through.
 */
import { AudioEnum } from '../../../core/enums/AudioEnum';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { JinDanFlowEventType } from '../../../core/enums/JinDanFlowEventType';
import { RecordEnum } from '../../../core/enums/RecordEnum';
import { ScoreComposedTypeEnum } from '../../../core/enums/ScoreComposedTypeEnum';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { RoomUtil } from '../../../core/room/RoomUtil';
import type { RoomCmd } from '../../../net/messages';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import { later } from '../../effects/events/steps';
import type { ScoreEffectData } from '../../effects/ScoreEffectData';

/** What seats pay once the wall is empty, and the effect that announces it. */
const effects = new Map<number, TableEffectTypeEnum>([
  [RecordEnum.TUI_SHUI, TableEffectTypeEnum.TUI_SHUI],
  [RecordEnum.CHA_DA_JIAO, TableEffectTypeEnum.CHA_DA_JIAO],
  [RecordEnum.CHA_HUA_ZHU, TableEffectTypeEnum.CHA_HUA_ZHU],
]);

/** Seconds that each kind of payment is on show. */
const KIND_SECONDS = 3;

/** By kind, in the order in which the kinds first come up: what each paying seat loses, and to whom. */
type Payments = Map<RecordEnum, Map<number, RoomCmd.SettlementRecord[]>>;

const sumOf = (parts: readonly RoomCmd.SettlementRecord[]): number =>
  parts.reduce((total, { score }) => total + score, 0);

export function finalPayments(seats: readonly SeatDataWrapper[]): Payments {
  const payments: Payments = new Map();
  for (const { scoreType, number, settlementRecord } of seats.flatMap(({ eventRecord }) => eventRecord)) {
    // Records that add up to zero or more are dropped, so a payment comes up only from the side
    // that loses by it.
    if (!effects.has(scoreType) || sumOf(settlementRecord) >= 0) continue;
    const kind = scoreType as RecordEnum;
    const losses = payments.get(kind) ?? new Map<number, RoomCmd.SettlementRecord[]>();
    // Several records of one seat and kind become one loss: −2 and then −4 are shown once as −6.
    // The parts go into a new array, so the seat's own record stays as it is.
    payments.set(kind, losses.set(number, [...(losses.get(number) ?? []), ...settlementRecord]));
  }
  return payments;
}

/** Shows kind after kind. Gives back how many seconds that takes. */
export function replayPayments(payments: Payments): number {
  [...payments].forEach(([kind, losses], i) => {
    // Two kinds start at 0 and 3000 ms, and the caller gets 6. Without payments nothing is
    // scheduled and the result is 0.
    later(i * KIND_SECONDS * 1000, () => {
      for (const [seat, parts] of losses) showPayment(kind, seat, parts);
    });
  });
  return payments.size * KIND_SECONDS;
}

/** First what it is for, then how much. */
function showPayment(kind: RecordEnum, seat: number, losses: readonly RoomCmd.SettlementRecord[]): void {
  const { gameDataHelper } = gameContext;
  const direction = gameDataHelper.getDirBySeatNum(seat);
  const loss = sumOf(losses);
  const play = (effect: TableEffectTypeEnum | undefined, ...args: unknown[]) =>
    appContext.listenerMgr.trigger(GameListenerEnum.PLAY_GAME_2D_EFFECT, effect, direction, ...args);

  play(effects.get(kind));
  // The wait must stay shorter than `KIND_SECONDS`, or the amount would appear under the next
  // kind's effect.
  later(1000, () => {
    if (direction === DirectionEnum.BOTTOM) reportLoss(kind, loss);
    const parts: ScoreEffectData[] = [{ type: ScoreComposedTypeEnum.NORMAL, score: loss }];
    play(TableEffectTypeEnum.SCORE, parts);
    const { LAST_PAYMENT } = GameListenerEnum;
    appContext.listenerMgr.trigger(LAST_PAYMENT, direction, loss);
    // The parts hold the payer's view, so the sign turns for the other side: with parts of −2 and
    // −4 the payer is told −6, the receivers 2 and 4. A receiver found in two merged parts gets
    // two events.
    for (const { number, score } of losses)
      appContext.listenerMgr.trigger(LAST_PAYMENT, gameDataHelper.getDirBySeatNum(number), -score);
    appContext.audioManager.setAudioWityEnum(AudioEnum.GOLD_BEAN);
  });
}

function reportLoss(kind: RecordEnum, loss: number): void {
  const cause = RoomUtil.getJinDanFlowEventTypeByRecordType(kind) ?? '';
  appContext.statisticsMgr.addGoldEggEventDataToList(cause, JinDanFlowEventType.GAME_INFO, loss);
}
