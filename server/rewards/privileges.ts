import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { monthCardBenefits } from '../monthCard/benefits';
import type { Who } from '../requests';
import { vipLevels } from '../vip/levels';
import { MONTH_CARD, owns } from './lastingGoods';

/** What month card, VIP level and purchases add to the rewards of the day. Multiples of two sources multiply. */
export function privilegesOf(who: Who, time?: number) {
  const card = owns(who, MONTH_CARD, time) ? monthCardBenefits : null;
  const { checkinAddition, charityAddition } = vipLevels[who.account.vipCurLevel];
  return {
    checkInMultiple: (card?.checkinMultiple ?? 1) * (1 + checkinAddition),
    reliefMultiple: (card?.bankruptMultiple ?? 1) * (1 + charityAddition),
    /** Only the card multiplies what is given for a bankruptcy. */
    bankruptcyMultiple: card?.bankruptMultiple ?? 1,
    moreDraws: (card?.turntable ?? 0) + boughtDraws(who),
    /** Rounds a day that may start with a red dragon. */
    freeStarts: card?.dailyFreeRedDragonCount ?? 0,
  };
}

/** Draws of the turntable are sold "for each day". Those of the first day came with the goods. */
function boughtDraws({ server: { clock, orders }, account }: Who): number {
  return orders
    .purchasesOf(account)
    .filter(({ time }) => clock.dayOf(time) < clock.today())
    .flatMap(({ offer }) => offer.goods)
    .reduce((sum, { code, count = 0 }) => sum + (code === PropCodeEnum.TURN_TABLE ? count : 0), 0);
}
