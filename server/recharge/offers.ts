import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { RechargeCmd, UserCmd } from '../../src/net/messages';
import { diamonds, type Goods } from '../rewards/goods';
import { reviveGifts } from '../room/revive/reviveGifts';
import type { Stakes } from '../rooms';

/** What can be bought with money. */
export interface Offer {
  code: number;
  name: string;
  /** One of the prices that the client pays: see `priceLevel` of its payment helper. */
  yuan: number;
  goods: Goods[];
  /** Given on top, the first time that a player buys it. */
  firstExtra?: Goods[];
  /** Place in its list. */
  order?: number;
}

export const diamondPacks: Offer[] = [6, 18, 30, 68, 128, 328, 648].map((yuan, order) => ({
  code: 101 + order,
  name: `${yuan * 10}钻石`,
  yuan,
  goods: [diamonds(yuan * 10), { code: PropCodeEnum.VIP, count: yuan * 100 }],
  firstExtra: [diamonds(yuan * 10)],
  order,
}));

/** What a player at this table, or at none, can buy: the higher the stakes, the more a revive gift is worth. */
export function findOffer(code: number, table?: Stakes): Offer | undefined {
  const offers: Offer[] = table ? [...diamondPacks, ...reviveGifts(table)] : diamondPacks;
  return offers.find((offer) => offer.code === code);
}

/** The offer in the form in which the client gets it. */
export function rechargeRecord({ code, name, yuan, goods, firstExtra, order }: Offer, isFirst: boolean) {
  const props = (list: Goods[]) => list.map((entry) => UserCmd.Props.create(entry));
  return RechargeCmd.Recharge.create({
    code,
    name,
    price: yuan * 100,
    goods: props(goods),
    extra: props((isFirst && firstExtra) || []),
    order,
    isFirstRecharge: isFirst && firstExtra !== undefined,
  });
}
