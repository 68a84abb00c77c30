import { BagPropStatus, OpreateType } from '../../src/core/enums/bagEnums';
import { GoodsEnum } from '../../src/core/enums/GoodsEnum';
import { BackpackCmdType } from '../../src/net/BackpackCmdType';
import { HallCmd } from '../../src/net/messages';
import { userRecord } from '../accounts';
import type { Feature } from '../feature';
import { answered, Refusal, type Who } from '../requests';
import {
  DEFAULT_DECORATIONS,
  FOREVER,
  keep,
  kindOf,
  leftTimeOf,
  MONTH_CARD,
  ownedDecorations,
  takeOff,
} from '../rewards/lastingGoods';
import { descriptionOf } from '../shop/descriptions';
import { decorationsOnSale } from '../shop/shelves';

/** What a month card lends: all that the shop has but the cloths. */
const lent = decorationsOnSale.filter((code) => kindOf(code) !== GoodsEnum.TABLE_CLOTH);

export const backpack: Feature = {
  requests: {
    [BackpackCmdType.GET_BAG_ITEMS_INFO]: answered(
      BackpackCmdType.GET_BAG_ITEMS_INFO,
      HallCmd.GetUserBagItemsInfo,
      HallCmd.GetUserBagItemsInfoResult,
      (who, { type }) => ({
        items: usable(who, type).map((code) => ({
          code,
          status: who.account.decorations[type] === code ? BagPropStatus.USING : BagPropStatus.UNUSE,
          leftTime: usableTime(who, code),
          description: descriptionOf(code),
          isDefault: DEFAULT_DECORATIONS[type] === code,
        })),
      }),
    ),

    [BackpackCmdType.OPREATE_BAG_ITEM]: answered(
      BackpackCmdType.OPREATE_BAG_ITEM,
      HallCmd.OperateBagItem,
      HallCmd.OperateBagItemResult,
      (call, { type, code, operateType }) => {
        const { account, link } = call;
        if (!usable(call, type).includes(code)) throw new Refusal('您还没有这件装扮，或已过期');
        if (operateType === OpreateType.USE) putOn(call, type, code);
        else if (operateType !== OpreateType.TAKE_OFF) throw new Refusal('请求无效');
        else if (account.decorations[type] === code) takeOff(call, type);
        return { user: userRecord(account, link.host) };
      },
    ),
  },
};

function usable(who: Who, kind: number): number[] {
  const codes = new Set([...ownedDecorations(who, kind), ...lent]);
  return [...codes].filter((code) => kindOf(code) === kind && usableTime(who, code) !== 0);
}

function usableTime(who: Who, code: number): number {
  const own = leftTimeOf(who, code);
  return own === FOREVER || !lent.includes(code) ? own : Math.max(own, leftTimeOf(who, MONTH_CARD));
}

/** What is only lent becomes the player's own until the card ends, and so comes off by itself then. */
function putOn(who: Who, kind: number, code: number) {
  const lacking = usableTime(who, code) - leftTimeOf(who, code);
  if (lacking > 0) keep(who, { code, leftTime: lacking });
  who.account.decorations[kind] = code;
}
