import { RechargeCmd, UserCmd } from '../../src/net/messages';
import { diamonds, type Goods, vipExp } from '../rewards/goods';

/** What can be bought with money. It is plain data: an order keeps it. */
export interface Offer {
  code: number;
  name: string;
  /** One of the prices that the client pays: see `priceLevel` of its payment helper. */
  yuan: number;
  goods: Goods[];
  /** Given on top, the first time that a player buys it. */
  firstExtra?: Goods[];
  /** Who may buy it: each player once, once a day, or only who has never bought anything. */
  limit?: 'once' | 'daily' | 'first purchase';
  /** Once it is no longer offered, an order that was made before cannot be paid either. */
  lapses?: boolean;
  /** An `UnreceivedPropType`, when it comes as a closed gift. */
  giftType?: number;
  /** Place in its list. */
  order?: number;
}

/** For offers that can be paid either way. */
export const DIAMONDS_PER_YUAN = 10;

export const diamondPacks: Offer[] = [6, 18, 30, 68, 128, 328, 648].map((yuan, order) => ({
  code: 101 + order,
  name: `${yuan * 10}钻石`,
  yuan,
  goods: [diamonds(yuan * 10), vipExp(yuan * 100)],
  firstExtra: [diamonds(yuan * 10)],
  order,
}));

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
