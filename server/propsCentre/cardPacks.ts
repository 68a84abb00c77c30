/*
 * Makes the packs of each card on sale, both as offers to be bought and as records for the
 * client's shop.
 */
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { type Offer, rechargeRecord } from '../recharge/offers';
import { vipExp } from '../rewards/goods';

/**
 * The keys decide what is sold: a card added here gets its packs.
 */
const names = {
  [PropCodeEnum.CRIT_CARD]: '暴击卡',
  [PropCodeEnum.SHIELD_CARD]: '包赔卡',
  [PropCodeEnum.REVIVE_CARD]: '复活卡',
  [PropCodeEnum.CHAO_JI_JIA_BEI_KA]: '超级加倍卡',
};
export type Card = keyof typeof names;

/**
 * Object keys are strings; as numbers they can be used in the sums for the codes.
 */
export const cardsOnSale = Object.keys(names).map(Number) as Card[];

/**
 * The position goes into the code, so inserting a size shifts the codes after it. Each card has
 * room for ten.
 */
const sizes = [
  { count: 3, yuan: 6 },
  { count: 10, yuan: 18 },
  { count: 30, yuan: 45 },
];

export const packsOf = (card: Card): Offer[] =>
  sizes.map(({ count, yuan }, order) => ({
    code: 4000 + card * 10 + order,
    name: `${names[card]}x${count}`,
    yuan,
    goods: [{ code: card, count }, vipExp(yuan * 100)],
    order,
  }));

/** The packs of a card, as the client gets them. */
export const propStoreData = (card: Card) => ({
  propsType: card,
  recharge: packsOf(card).map((pack) => rechargeRecord(pack, false)),
});
