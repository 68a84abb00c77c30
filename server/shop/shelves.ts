import { GoodsEnum } from '../../src/core/enums/GoodsEnum';
import { DAY } from '../clock';
import { beans, type Goods } from '../rewards/goods';
import { FOREVER, kindOf } from '../rewards/lastingGoods';

/** What is sold for diamonds. The client names it by `exchangeCode` and `order` together. */
export interface Ware {
  kind: GoodsEnum | undefined;
  exchangeCode: number;
  order: number;
  diamonds: number;
  goods: Goods;
}

/** The larger the pack, the more beans a diamond buys. */
const beanPacks: Ware[] = [
  [60, 600_000],
  [180, 1_880_000],
  [300, 3_300_000],
  [680, 7_880_000],
  [1280, 15_800_000],
  [3280, 42_800_000],
].map(([diamonds, count], i) => ({
  kind: GoodsEnum.JIN_DOU,
  exchangeCode: 201 + i,
  order: 0,
  diamonds,
  goods: beans(count),
}));

/** The beans that so many diamonds buy here. No offer at a table gives fewer. */
export function beansFor(diamonds: number): number {
  const pack = beanPacks.filter((pack) => pack.diamonds <= diamonds).at(-1);
  return pack ? ((pack.goods.count ?? 0) * diamonds) / pack.diamonds : 0;
}

/** Diamonds for 30 days, by code. */
const decorationPrices: Record<number, number> = {
  ...{ 3101: 120 },
  ...{ 3201: 60, 3202: 180, 3203: 80, 3204: 80, 3205: 80, 3206: 120, 3207: 150 },
  ...{ 3301: 100, 3302: 60, 3303: 80, 3304: 120, 3305: 100 },
  ...{ 3401: 30, 3402: 50, 3403: 30, 3404: 30 },
  ...{ 4102: 100, 4103: 100 },
  ...{ 4202: 80, 4203: 120, 4204: 60, 4205: 80 },
  ...{ 5101: 60 },
};

const terms = [
  { leftTime: 30 * DAY, priceFactor: 1 },
  { leftTime: FOREVER, priceFactor: 4 },
];

/** All for 30 days first, then all for ever: a shelf shows as many different things as it can before it scrolls. */
const decorations: Ware[] = terms.flatMap(({ leftTime, priceFactor }, order) =>
  Object.entries(decorationPrices).map(([key, diamonds]) => {
    const code = Number(key);
    const goods = { code, count: 1, leftTime };
    return { kind: kindOf(code), exchangeCode: code, order, diamonds: diamonds * priceFactor, goods };
  }),
);

export const wares: readonly Ware[] = [...beanPacks, ...decorations];

export const decorationsOnSale: readonly number[] = Object.keys(decorationPrices).map(Number);
