import { GiftBagTypeEnum } from '../../src/core/enums/GiftBagTypeEnum';
import { ReviveGiftCode } from '../../src/core/enums/ReviveGiftCode';
import { CmdType } from '../../src/net/CmdType';
import { BonusCmd, type Cmd } from '../../src/net/messages';
import { accountState } from '../accountState';
import type { Account } from '../accounts';
import type { Feature } from '../feature';
import { packet } from '../links';
import type { Offer } from '../recharge/offers';
import { DIAMONDS_PER_YUAN, rechargeRecord } from '../recharge/offers';
import { reliefFund } from '../reliefFund';
import { answered, Refusal, type Who } from '../requests';
import { beans } from '../rewards/goods';
import { levelOf, modeOf } from '../rooms';

const { ENTER_ROOM, BANKRUPTCY } = GiftBagTypeEnum;
const PURPOSE = 'gift bag';

interface GiftBag extends Offer {
  beans: number;
}

/** A third more beans than the shop gives for the money. */
function bag(name: string, code: number, yuan: number): GiftBag {
  const count = (yuan / 3) * 400_000;
  return { code, name, yuan, beans: count, goods: [beans(count)] };
}

/** By the level of the room. A bag for entering a room holds what that room asks for; the highest ones have none. */
const bags = {
  [ENTER_ROOM]: [3, 6, 45, 198].map((yuan, i) => bag('进房礼包', ReviveGiftCode.ENTER_ROOM_GIFT_A + i, yuan)),
  [BANKRUPTCY]: [3, 6, 18, 30].map((yuan, i) => bag('破产礼包', ReviveGiftCode.BANKRUPTCY_GIFT_A + i, yuan)),
};

/** The code of the bag on offer, and the grant of the last one that was paid with diamonds. */
const stateOf = accountState('giftBags', () => ({ offered: 0, grantId: '' }));

/** Beans for diamonds or money, for those who are refused a room or a next round. */
export const giftBags: Feature = {
  requests: {
    [CmdType.EXCHANGE_LIMIT_PROPS_GIFT_INFO]: answered(
      CmdType.EXCHANGE_LIMIT_PROPS_GIFT_INFO,
      BonusCmd.LimitPropsGiftExchange,
      BonusCmd.LimitPropsGiftExchangeResult,
      ({ server, account }, { code }) => {
        const state = stateOf(account);
        const unreceivedProps = server.grants.claim(account, PURPOSE, () => {
          const gift = offeredTo(account);
          if (gift?.code !== code) throw new Refusal('礼包已失效');
          if (account.secondMoney < diamondsFor(gift)) throw new Refusal('您的钻石不足');
          account.secondMoney -= diamondsFor(gift);
          return gift.goods;
        });
        Object.assign(state, { offered: 0, grantId: unreceivedProps.id });
        return { unreceivedProps };
      },
    ),
  },

  offers: ({ account }) => [offeredTo(account) ?? []].flat(),

  onPaid({ account }, { code }) {
    if (code === stateOf(account).offered) stateOf(account).offered = 0;
    return [];
  },

  onRoomRefused: (who, { roomId }) => offer(who, ENTER_ROOM, bags[ENTER_ROOM][levelOf(roomId) - 1]),
  /** Free beans come first. */
  onNextRoundRefused: (who, { roomId }) =>
    reliefFund(who, modeOf(roomId)).length > 0
      ? []
      : offer(who, BANKRUPTCY, bags[BANKRUPTCY].slice(0, levelOf(roomId)).at(-1)),
};

const diamondsFor = ({ yuan }: GiftBag) => DIAMONDS_PER_YUAN * yuan;

const offeredTo = (account: Account) =>
  Object.values(bags)
    .flat()
    .find(({ code }) => code === stateOf(account).offered);

/** A bag whose answer was lost has been paid for: it is offered again, for nothing. */
function offer({ server, account }: Who, giftType: GiftBagTypeEnum, gift: GiftBag | undefined): Cmd.Packet[] {
  if (!gift) return [];
  const state = stateOf(account);
  state.offered = gift.code;
  const paid = server.grants.waiting(account, state.grantId);
  return [
    packet(CmdType.PUSH_LIMIT_PROPS_GIFT_INFO_RESULT, BonusCmd.PushLimitPropsGiftInfo, {
      giftType,
      limitPropsGiftChargeInfo: {
        recharge: rechargeRecord(gift, false),
        rechargeAbleAcqGoldCoins: gift.beans,
        rechargeNeedDiamonds: diamondsFor(gift),
      },
      limitPropsGiftExchangeInfo: {
        code: gift.code,
        exchangeAbleAcqGoldCoins: paid?.props[0].count ?? gift.beans,
        exchangeNeedDiamonds: paid ? 0 : diamondsFor(gift),
      },
    }),
  ];
}
