import { TingHuEnum } from '../../core/enums/TingHuEnum';
import type { RoomCmd } from '../../net/messages';

export interface WaitCounting {
  /** Copies of the tile that are still out. */
  leftOf(tile: number): number;
  /** The player has the flowers that a plain win needs. */
  countsPlainWins: boolean;
}

const counted = (waits: readonly RoomCmd.TingCard[], { countsPlainWins }: WaitCounting) =>
  countsPlainWins ? waits : waits.filter(({ huType }) => huType !== TingHuEnum.PING_HU);

/** What a ready hand can still bring: fan times copies, copies, and the best fan, none above the room's limit. */
export function sumUpWaits(
  waits: readonly RoomCmd.TingCard[],
  counting: WaitCounting,
  maxFan: number,
): [expected: number, left: number, best: number] {
  let expected = 0;
  let left = 0;
  let best = 0;
  for (const { ting_Card, totalFan } of counted(waits, counting)) {
    const fan = maxFan === -1 ? totalFan : Math.min(totalFan, maxFan);
    const copies = counting.leftOf(ting_Card);
    expected += fan * copies;
    left += copies;
    best = Math.max(best, fan);
  }
  return [expected, left, best];
}

/** The discards that leave a hand worth at least so much fan, and those that leave so many copies to wait for. */
export function outstandingDiscards(
  choices: readonly RoomCmd.TingData[],
  counting: WaitCounting,
  least: { fan: number; count: number },
): [big: number[], wide: number[]] {
  const big: number[] = [];
  const wide: number[] = [];
  for (const { discardCard, tingCard } of choices) {
    if (tingCard.length === 0) continue;
    const [, left, best] = sumUpWaits(tingCard, counting, -1);
    if (left >= least.count) wide.push(discardCard);
    if (best >= least.fan) big.push(discardCard);
  }
  return [big, wide];
}
