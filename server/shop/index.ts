/*
 * Answers the two requests of the shop: what lies on a shelf, and the exchange of diamonds for a
 * ware. Beans and decorations come from `wares`, while diamonds come from the recharge packs and
 * are not sold by the exchange here. A purchase takes the diamonds at once, but the goods go into
 * a grant that waits until the player takes it.
 */
import { GoodsEnum } from '../../src/core/enums/GoodsEnum';
import { ShopDetailResultType } from '../../src/core/enums/ShopDetailResultType';
import { RechargeCmd, StoreCmd } from '../../src/net/messages';
import { ShopCmdType } from '../../src/net/ShopCmdType';
import type { Feature } from '../feature';
import { diamondPacks, rechargeRecord } from '../recharge/offers';
import { answered, Refusal, type Who } from '../requests';
import { diamonds } from '../rewards/goods';
import { FOREVER, leftTimeOf } from '../rewards/lastingGoods';
import { descriptionOf } from './descriptions';
import { type Ware, wares } from './shelves';

const NO_TAG = -100;

export const shop: Feature = {
  requests: {
    [ShopCmdType.GET_STORE_INFO]: answered(
      ShopCmdType.GET_STORE_INFO,
      StoreCmd.GetStoreInfo,
      StoreCmd.GetStoreInfoResult,
      (who, { type }) => {
        // This has to come before the search in `wares`, which does not hold the recharge packs.
        if (type === GoodsEnum.DIAMOND) return diamondShelf(who);
        const shelf = wares.filter(({ kind }) => kind === type);
        if (shelf.length === 0) throw new Refusal('没有这类商品');
        return type === GoodsEnum.JIN_DOU
          ? { type: ShopDetailResultType.EXCHANGE, data: shelf.map(beanPack) }
          : { type: ShopDetailResultType.DECORATION, data: shelf.map(decoration) };
      },
    ),

    [ShopCmdType.EXCHANGE_PROPS]: answered(
      ShopCmdType.EXCHANGE_PROPS,
      StoreCmd.ExchangeProps,
      StoreCmd.ExchangePropsResult,
      (who, { exchangeCode, count, order }) => {
        // The code alone is not enough: 3201 with order 0 is 30 days for 60 diamonds, with order 1
        // it is for ever at 240.
        const ware = wares.find((ware) => ware.exchangeCode === exchangeCode && ware.order === order);
        // The price is taken once and not multiplied, so no count but 1 can be accepted.
        if (!ware || count !== 1) throw new Refusal('商品已下架');
        return { unreceivedProps: sell(who, ware) };
      },
    ),
  },
};

/** Whoever has not heard the answer and asks again gets the goods that they have paid for, and pays nothing more. */
function sell(who: Who, { exchangeCode, order, diamonds, goods }: Ware) {
  const { server, account } = who;
  // The key names code and order, so each term of a decoration is a claim of its own. Checks and
  // payment stay inside the callback: done before `claim`, they would refuse or charge a player
  // who merely repeats the request.
  return server.grants.claim(account, `ware ${exchangeCode} ${order}`, () => {
    // Both refusals come before the payment, so a refused purchase leaves the balance as it was.
    if (hasForever(who, goods.code ?? 0)) throw new Refusal('您已永久拥有该装扮');
    if (account.secondMoney < diamonds) throw new Refusal('您的钻石不足！');
    account.secondMoney -= diamonds;
    return [goods];
  });
}

/**
 * Goods that wait in a grant count as owned. Otherwise a player could buy 30 days of something
 * whose permanent form is paid for but not yet taken.
 */
function hasForever(who: Who, code: number): boolean {
  const untaken = who.server.grants.waitingFor(who.account).flatMap(({ props }) => props);
  const isComing = untaken.some((goods) => goods.code === code && goods.leftTime === FOREVER);
  return isComing || leftTimeOf(who, code) === FOREVER;
}

function diamondShelf({ server, account }: Who) {
  return {
    type: ShopDetailResultType.RECHARGE,
    data: diamondPacks.map((pack) => RechargeCmd.Recharge.toBinary(rechargeRecord(pack, true))),
    rechargeInfo: diamondPacks.map((pack) => ({
      code: pack.code,
      hasBought: !server.orders.isFirst(account, pack),
    })),
  };
}

/**
 * The name counts beans in units of ten thousand, so 600,000 beans become `60万金豆`.
 */
const beanPack = (ware: Ware, rank: number) =>
  StoreCmd.Exchange.toBinary(
    StoreCmd.Exchange.create({
      code: ware.exchangeCode,
      name: `${(ware.goods.count ?? 0) / 10_000}万金豆`,
      goods: [ware.goods],
      price: diamonds(ware.diamonds),
      order: rank,
      tag: NO_TAG,
    }),
  );

/**
 * The price is renamed because a local `diamonds` would hide the imported function that is called
 * below.
 */
const decoration = ({ exchangeCode, order, goods, diamonds: price }: Ware) =>
  StoreCmd.DecorationItemInfo.toBinary(
    StoreCmd.DecorationItemInfo.create({
      code: goods.code,
      exchangeCode,
      order,
      props: diamonds(price),
      timeLimit: goods.leftTime,
      description: descriptionOf(exchangeCode),
    }),
  );
