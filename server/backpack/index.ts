/*
 * Lists the decorations of one kind that a player can wear, and puts one on or takes it off. The
 * wardrobe decides at the request what is usable, while the account holds the one code worn per
 * kind. Listing compares the two; a change edits the account in place and answers with the
 * player's record.
 */
import { BagPropStatus, OpreateType } from '../../src/core/enums/bagEnums';
import { BackpackCmdType } from '../../src/net/BackpackCmdType';
import { HallCmd } from '../../src/net/messages';
import { userRecord } from '../accounts';
import type { Feature } from '../feature';
import { answered, Refusal } from '../requests';
import { DEFAULT_DECORATIONS } from '../rewards/lastingGoods';
import { descriptionOf } from '../shop/descriptions';
import { takeOff, usable, usableTime } from './wardrobe';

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
        // `usable` keeps to the kind asked for, so this also refuses a code sent with the wrong
        // `type`.
        if (!usable(call, type).includes(code)) throw new Refusal('您还没有这件装扮，或已过期');
        // Taking off a piece that is not worn changes nothing and is still answered.
        if (operateType === OpreateType.USE) account.decorations[type] = code;
        else if (operateType !== OpreateType.TAKE_OFF) throw new Refusal('请求无效');
        else if (account.decorations[type] === code) takeOff(call, type);
        return { user: userRecord(account, link.host) };
      },
    ),
  },
};
