/** What a player may wear: what they own, and what a month card lends for as long as it lasts. */
import { GoodsEnum } from '../../src/core/enums/GoodsEnum';
import type { Who } from '../requests';
import {
  DEFAULT_DECORATIONS,
  FOREVER,
  kindOf,
  leftTimeOf,
  MONTH_CARD,
  ownedDecorations,
} from '../rewards/lastingGoods';
import { decorationsOnSale } from '../shop/shelves';

/** There is no other way to it. */
const MONTH_CARD_FRAME = 5102;

const NOT_LENT: readonly unknown[] = [GoodsEnum.TABLE_CLOTH, GoodsEnum.AVATAR_FRAME];
const lent = [MONTH_CARD_FRAME, ...decorationsOnSale.filter((code) => !NOT_LENT.includes(kindOf(code)))];

export function usable(who: Who, kind: number): number[] {
  const codes = new Set([...ownedDecorations(who, kind), ...lent]);
  return [...codes].filter((code) => kindOf(code) === kind && usableTime(who, code) !== 0);
}

/** In ms: `FOREVER`, or 0 when not at all. */
export function usableTime(who: Who, code: number): number {
  const own = leftTimeOf(who, code);
  return own === FOREVER || !lent.includes(code) ? own : Math.max(own, leftTimeOf(who, MONTH_CARD));
}

export function takeOff({ account }: Who, kind: number) {
  if (kind in DEFAULT_DECORATIONS) account.decorations[kind] = DEFAULT_DECORATIONS[kind];
  // The hall shows a frame until it is told of another one, or of none.
  else if (kind === GoodsEnum.AVATAR_FRAME) account.decorations[kind] = 0;
  else delete account.decorations[kind];
}

export function takeOffExpired(who: Who) {
  for (const [kind, code] of Object.entries(who.account.decorations)) {
    if (usableTime(who, code) === 0) takeOff(who, Number(kind));
  }
}
