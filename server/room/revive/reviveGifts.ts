import { PropCodeEnum } from '../../../src/core/enums/PropCodeEnum';
import { ReviveGiftCode as Code } from '../../../src/core/enums/ReviveGiftCode';
import type { Offer } from '../../recharge/offers';
import { DIAMONDS_PER_YUAN } from '../../recharge/offers';
import { beans, type Goods } from '../../rewards/goods';
import { type Stakes, stakesOf } from '../../rooms';
import { beansFor } from '../../shop/shelves';

/** Brings a broke player back into the round, for diamonds or for money. */
export interface ReviveGift extends Offer {
  diamonds: number;
  beans: number;
  shields: number;
}

/**
 * The room that the gifts are made for, and their codes. The two highest rooms have the same ones, which are worth
 * something in both.
 */
const LEVELS = [
  [3001, Code.XIN_SHOU_REVIVE_A, Code.XIN_SHOU_REVIVE_B, Code.XIN_SHOU_REVIVE_C],
  [3002, Code.PING_MIN_REVIVE_A, Code.PING_MIN_REVIVE_B, Code.PING_MIN_REVIVE_C],
  [3003, Code.GAO_SHOU_REVIVE_A, Code.GAO_SHOU_REVIVE_B, Code.GAO_SHOU_REVIVE_C],
  [3004, Code.DA_SHI_REVIVE_A, Code.DA_SHI_REVIVE_B, Code.DA_SHI_REVIVE_C],
  [3005, Code.ZONG_SHI_REVIVE_A, Code.ZONG_SHI_REVIVE_B, Code.ZONG_SHI_REVIVE_C],
  [3007, Code.BAO_FU_REVIVE_A, Code.BAO_FU_REVIVE_B, Code.BAO_FU_REVIVE_C],
];

const SIZES = [
  { name: '复活礼包', yuan: 6, hua: 400, shields: 0 },
  { name: '豪华复活礼包', yuan: 18, hua: 1500, shields: 1 },
  { name: '至尊复活礼包', yuan: 30, hua: 3000, shields: 2 },
];

const gifts: ReviveGift[][] = LEVELS.map(([roomId, ...codes]) =>
  SIZES.map(({ name, yuan, hua, shields }, i) => {
    const diamonds = DIAMONDS_PER_YUAN * yuan;
    const count = Math.max(hua * (stakesOf(roomId)?.bottomPoint ?? 0), beansFor(diamonds));
    const cards: Goods[] = shields > 0 ? [{ code: PropCodeEnum.SHIELD_CARD, count: shields }] : [];
    const goods = [beans(count), ...cards];
    return {
      code: codes[i],
      name,
      yuan,
      goods,
      diamonds,
      beans: count,
      shields,
      lapses: true,
    };
  }),
);

/** From the smallest to the largest. A friend table has none. */
export function reviveGifts({ roomId }: Stakes): ReviveGift[] {
  return gifts[Math.min(roomId % 1000, gifts.length) - 1] ?? [];
}
