/*
 * Sells month cards and applies what they bring at the table. One list of cards yields both the
 * offers that can be bought and the records that the client shows, so price, discount and goods
 * agree. Prices depend on the player's earlier purchases and are worked out anew each time. The
 * other hooks tell the client whether the player has a card and add a bonus to wins.
 */
import { AcqUnreceivedPropsExtraTypeEnum } from '../../src/core/enums/AcqUnreceivedPropsExtraTypeEnum';
import { ScoreComposedTypeEnum } from '../../src/core/enums/ScoreComposedTypeEnum';
import { CmdType } from '../../src/net/CmdType';
import { HallCmd, UnreceivedCmd } from '../../src/net/messages';
import { DAY } from '../clock';
import type { Feature } from '../feature';
import { type Offer, rechargeRecord } from '../recharge/offers';
import { answered, type Who } from '../requests';
import { beans, vipExp } from '../rewards/goods';
import { MONTH_CARD, owns } from '../rewards/lastingGoods';
import { monthCardBenefits } from './benefits';

/** The most that the house adds to one win, in base scores. */
const MOST_ADDED = 100;

/**
 * Replaces the usual 12 yuan of the 7-day card until the player has bought it once.
 */
const TRIAL_YUAN = 6;

/**
 * The order matters: the first card is the one with the discount, and the one shown beside the
 * privileges. `before` only appears as the original price in the client; `count` is the number of
 * beans.
 */
const cards = [
  { code: 311, day: 7, yuan: 12, before: 18, count: 600_000 },
  { code: 312, day: 30, yuan: 30, before: 68, count: 1_800_000 },
  { code: 313, day: 90, yuan: 68, before: 198, count: 4_800_000 },
];

/** The shortest card costs less the first time. */
function cardsFor({ server, account }: Who) {
  return cards.map(({ code, day, yuan: usual, before, count }, i) => {
    // Only purchases of this very card end the discount; having bought a longer one does not.
    const hasDiscount =
      i === 0 && server.orders.purchasesOf(account).every(({ offer }) => offer.code !== code);
    const yuan = hasDiscount ? TRIAL_YUAN : usual;
    // The VIP experience follows the price really paid: 600 for the first 7-day card at 6 yuan,
    // 1200 at the usual 12.
    const goods = [{ code: MONTH_CARD, count: 1, leftTime: day * DAY }, beans(count), vipExp(yuan * 100)];
    const offer: Offer = { code, name: `${day}天月卡`, yuan, goods };
    const recharge = { ...rechargeRecord(offer, false), originalPriceTag: `原价${before}元` };
    return { offer, record: { day, hasDiscount, recharge } };
  });
}

const recordsFor = (who: Who) => cardsFor(who).map(({ record }) => record);

export const monthCard: Feature = {
  requests: {
    [CmdType.GET_MONTH_CARD_PRIVILEGE_INFO]: answered(
      CmdType.GET_MONTH_CARD_PRIVILEGE_INFO,
      HallCmd.GetMonthCardPrivilegeInfo,
      HallCmd.GetMonthCardPrivilegeInfoResult,
      (who) => ({ ...monthCardBenefits, discountMonthCards: recordsFor(who)[0] }),
    ),
    [CmdType.GET_MONTH_CARD_INFO]: answered(
      CmdType.GET_MONTH_CARD_INFO,
      HallCmd.GetMonthCardInfo,
      HallCmd.GetMonthCardInfoResult,
      (who) => ({ monthCards: recordsFor(who) }),
    ),
  },

  // Built for the player who asks, so the price on offer is the one shown to that player.
  offers: (who) => cardsFor(who).map(({ offer }) => offer),

  roomData: (who) => ({ monthCardData: { hasMonthCard: owns(who, MONTH_CARD) } }),

  takenData(_, { props }) {
    // Goods without a month card among them need no extra data.
    if (!props.some(({ code }) => code === MONTH_CARD)) return undefined;
    const extraData = UnreceivedCmd.MonthCardData.toBinary({ hasMonthCard: true });
    return { type: AcqUnreceivedPropsExtraTypeEnum.MONTH_CARD, extraData };
  },

  // The bonus is twice the gain, up to 100 base scores. At a base score of 10 the limit is 1000: a
  // gain of 300 adds 600, a gain of 800 adds 1000 instead of 1600. Without a gain or a card there
  // is no bonus entry at all.
  onWin(who, { gain, stakes }) {
    const score = Math.min(gain * monthCardBenefits.roundAddition, MOST_ADDED * stakes.bottomPoint);
    if (score === 0 || !owns(who, MONTH_CARD)) return undefined;
    return { bonuses: [{ type: ScoreComposedTypeEnum.MONTH_CARD, score }] };
  },
};
