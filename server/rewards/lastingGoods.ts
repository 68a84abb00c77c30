import { GoodsEnum } from '../../src/core/enums/GoodsEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { accountState } from '../accountState';
import { DAY } from '../clock';
import type { Who } from '../requests';
import type { Goods } from './goods';

/** The `leftTime` of what never runs out. */
export const FOREVER = -1;

/** All magic cards are kept under one code and all month cards under another, so that their times add up. */
export const MAGIC_CARD = PropCodeEnum.MAGIC_CARD_30;
export const MONTH_CARD = 15;
const MONTH_CARDS = [15, 16, 17, 18];

/** What everybody owns, and wears in place of what is taken off or has run out; by the kind of goods. */
export const DEFAULT_DECORATIONS: Readonly<Record<number, number>> = {
  [GoodsEnum.MEI_JIA]: 3400,
  [GoodsEnum.TABLE_CLOTH]: 4101,
  [GoodsEnum.CARD]: 4201,
};

/** By the hundreds of the code. */
const KINDS: Partial<Record<number, GoodsEnum>> = {
  31: GoodsEnum.GLOVES,
  32: GoodsEnum.SHOU_ZHUO,
  33: GoodsEnum.RING,
  34: GoodsEnum.MEI_JIA,
  41: GoodsEnum.TABLE_CLOTH,
  42: GoodsEnum.CARD,
  51: GoodsEnum.AVATAR_FRAME,
};

/** When each runs out, by code. */
const endsOf = accountState('lastingGoods', (): Record<number, number> => ({}));

/** Of a decoration; undefined for other goods. */
export const kindOf = (code: number) => KINDS[Math.floor(code / 100)];

export const isLasting = (goods: Goods) => durationOf(goods) !== 0;

/** How long the player still has a decoration or card, in ms: `FOREVER`, or 0 when not at all. */
export function leftTimeOf({ server, account }: Who, code: number, time = server.clock.now()): number {
  if (Object.values(DEFAULT_DECORATIONS).includes(code)) return FOREVER;
  const end = endsOf(account)[keptAs(code)] ?? 0;
  return end === FOREVER ? FOREVER : Math.max(0, end - time);
}

export const owns = (who: Who, code: number, time?: number) => leftTimeOf(who, code, time) !== 0;

/** The codes of the player's decorations of one kind, the default first. */
export function ownedDecorations(who: Who, kind: number): number[] {
  const codes = [...Object.values(DEFAULT_DECORATIONS), ...Object.keys(endsOf(who.account)).map(Number)];
  return [...new Set(codes)].filter((code) => kindOf(code) === kind && owns(who, code));
}

/** More of what the player has already makes it last longer. */
export function keep(who: Who, goods: Goods) {
  const { code = 0, count } = goods;
  const left = leftTimeOf(who, code);
  const more = durationOf(goods);
  const isForever = left === FOREVER || more < 0;
  endsOf(who.account)[keptAs(code)] = isForever
    ? FOREVER
    : who.server.clock.now() + left + more * (count || 1);
}

/** Some goods last although they name no time; 0 for what is counted. */
function durationOf({ code = 0, leftTime }: Goods): number {
  if (leftTime) return leftTime;
  if (code === PropCodeEnum.MAGIC_CARD_PERMANENT || kindOf(code)) return FOREVER;
  return code === MAGIC_CARD || MONTH_CARDS.includes(code) ? 30 * DAY : 0;
}

function keptAs(code: number) {
  if (code === PropCodeEnum.MAGIC_CARD_PERMANENT) return MAGIC_CARD;
  return MONTH_CARDS.includes(code) ? MONTH_CARD : code;
}
