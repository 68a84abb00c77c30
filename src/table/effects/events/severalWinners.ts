/*
 * Plays one discard's several wins in two stages: the call-outs at once, then the amounts when the
 * effect's time is over. Payers and winners are worked out before the wait, so the delayed part
 * uses directions and sums that are already fixed. Payers are shown before winners, and the change
 * of scores is announced last.
 */
import type { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { RecordEnum } from '../../../core/enums/RecordEnum';
import type { ScoreComposedTypeEnum } from '../../../core/enums/ScoreComposedTypeEnum';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import type { RoomCmd } from '../../../net/messages';
import type { ScoreEffectData } from '../ScoreEffectData';
import {
  announceChange,
  dirOf,
  gainOf,
  playBeans,
  reportOwn,
  type SeatScoreGroup,
  showScore,
  sumOf,
} from './scores';
import { later } from './steps';

/** One discard has made several players win: each is called out, and who pays them all pays one sum. */
export function playWinners(records: readonly RoomCmd.EventRecord[]): void {
  // A record without payments is dropped here, so its seat is neither called out nor shown as a
  // winner.
  const paid = records.filter(({ settlementRecord }) => settlementRecord.length > 0);
  const payers = sumUpPayers(paid);
  const winners = paid.map(gainOf).filter((group) => group !== null);
  const effect = TableEffectTypeEnum.YI_PAO_DUO_XIANG;
  for (const { number } of paid) {
    appContext.listenerMgr.trigger(GameListenerEnum.PLAY_GAME_2D_EFFECT, effect, dirOf(number));
  }
  later(gameContext.effectHelper.getEffectTime(effect), () => {
    for (const payer of payers) {
      reportOwn(RecordEnum.HU, payer);
      showScore(payer);
      playBeans();
    }
    for (const winner of winners) showScore(winner);
    // A payer whose sum is 0 or more has been shown above but is not announced as paying.
    announceChange(
      winners,
      payers.filter((payer) => sumOf(payer) < 0),
    );
  });
}

/** One sum for each paying seat, in the order in which they first come up. */
function sumUpPayers(records: readonly RoomCmd.EventRecord[]): SeatScoreGroup[] {
  const totals = new Map<DirectionEnum, ScoreEffectData>();
  for (const { number, type, score } of records.flatMap(({ settlementRecord }) => settlementRecord)) {
    const dir = dirOf(number);
    const total = totals.get(dir) ?? { type: type as ScoreComposedTypeEnum, score: 0 };
    // Payments add up as losses: 8 to one winner and 16 to another leave -24. The type stays that
    // of the seat's first payment.
    total.score -= score;
    // Setting a key that the map already holds keeps its place, which preserves the order of first
    // appearance.
    totals.set(dir, total);
  }
  return [...totals].map(([dir, total]) => ({ dir, score: [total] }));
}
