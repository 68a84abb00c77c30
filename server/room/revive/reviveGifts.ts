import type { PartialMessage } from '@protobuf-ts/runtime';
import { PropCodeEnum } from '../../../src/core/enums/PropCodeEnum';
import { RechargeType } from '../../../src/core/enums/RechargeType';
import { ReviveGiftCode as Code } from '../../../src/core/enums/ReviveGiftCode';
import type { RoomCmd, UserCmd } from '../../../src/net/messages';
import type { Stakes } from '../../rooms';

/** From the novice room up; the two highest rooms share the last. */
const CODES = [
  [Code.XIN_SHOU_REVIVE_A, Code.XIN_SHOU_REVIVE_B, Code.XIN_SHOU_REVIVE_C],
  [Code.PING_MIN_REVIVE_A, Code.PING_MIN_REVIVE_B, Code.PING_MIN_REVIVE_C],
  [Code.GAO_SHOU_REVIVE_A, Code.GAO_SHOU_REVIVE_B, Code.GAO_SHOU_REVIVE_C],
  [Code.DA_SHI_REVIVE_A, Code.DA_SHI_REVIVE_B, Code.DA_SHI_REVIVE_C],
  [Code.ZONG_SHI_REVIVE_A, Code.ZONG_SHI_REVIVE_B, Code.ZONG_SHI_REVIVE_C],
  [Code.BAO_FU_REVIVE_A, Code.BAO_FU_REVIVE_B, Code.BAO_FU_REVIVE_C],
];

const GIFTS = [
  { name: '复活礼包', yuan: 6, hua: 400, shield: 0 },
  { name: '豪华复活礼包', yuan: 18, hua: 1500, shield: 1 },
  { name: '至尊复活礼包', yuan: 30, hua: 3000, shield: 2 },
];

const DIAMONDS_PER_YUAN = 10;

/** What brings a broke player back into a round of this room, for diamonds or for money. */
export function reviveGifts({ roomId, bottomPoint }: Stakes): PartialMessage<RoomCmd.ReviveGiftData>[] {
  const codes = CODES[Math.min(roomId % 1000, CODES.length) - 1];
  return GIFTS.map(({ name, yuan, hua, shield }, i) => {
    const beans = hua * bottomPoint;
    const rechargeType = RechargeType.NORMAL_REVIVE_GIFT;
    return {
      code: codes[i],
      recharge: { code: codes[i], name, price: 100 * yuan, goods: goodsOf(beans, shield), rechargeType },
      needDiamonds: DIAMONDS_PER_YUAN * yuan,
      ableAcqGoldCoins: beans,
      shield,
    };
  });
}

function goodsOf(beans: number, shields: number): PartialMessage<UserCmd.Props>[] {
  const cards = shields > 0 ? [{ code: PropCodeEnum.SHIELD_CARD, count: shields }] : [];
  return [{ code: PropCodeEnum.GOLDEN_EGG, count: beans }, ...cards];
}
