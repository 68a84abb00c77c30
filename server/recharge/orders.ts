import { randomUUID } from 'node:crypto';
import { OrderHandleCode, OrderStatus } from '../../src/core/enums/orderEnums';
import { accountState } from '../accountState';
import type { Account } from '../accounts';
import { Refusal } from '../requests';
import type { GameServer } from '../server';
import type { Offer } from './offers';

interface Order {
  orderNo: string;
  /** As it was when it was ordered. */
  offer: Offer;
  /** When the money came, and the grant of the goods. */
  paid: { time: number; grantId: string } | null;
  /** How the payment ended, as the client has told. */
  handled: OrderHandleCode | null;
}

const ordersOf = accountState('orders', (): Order[] => []);

/**
 * Orders of the recharge server. The goods are granted when the money comes, whatever the client says or fails to say:
 * so nothing that has been paid for gets lost, and nothing is delivered twice.
 */
export class Orders {
  readonly #server: GameServer;

  constructor(server: GameServer) {
    this.#server = server;
  }

  /** What the player has paid for, the latest last. */
  purchasesOf(account: Account): { offer: Offer; time: number }[] {
    return ordersOf(account).flatMap(({ offer, paid }) => (paid ? [{ offer, time: paid.time }] : []));
  }

  /** Whether the player has never bought this offer. */
  isFirst(account: Account, { code }: Offer) {
    return this.purchasesOf(account).every(({ offer }) => offer.code !== code);
  }

  /** Whether the offer's limit lets the player buy it now. */
  allows(account: Account, offer: Offer): boolean {
    const { clock } = this.#server;
    const purchases = this.purchasesOf(account);
    if (offer.limit === 'first purchase') return purchases.length === 0;
    if (offer.limit === 'once') return this.isFirst(account, offer);
    const today = purchases.filter(({ time }) => clock.dayOf(time) === clock.today());
    return offer.limit !== 'daily' || today.every((purchase) => purchase.offer.code !== offer.code);
  }

  /** Each player has one open order at most, and gets it back in place of a new one. */
  create(account: Account, code: number) {
    const open = this.#openOrderOf(account);
    if (open) return { unHandledOrder: forClient(open) };
    const offer = this.#offered(account, code);
    const order: Order = { orderNo: randomUUID(), offer, paid: null, handled: null };
    // What has not been paid by now was given up. Its page may have asked about it until this moment.
    const orders = ordersOf(account);
    orders.splice(0, orders.length, ...orders.filter(({ paid }) => paid), order);
    return { newOrder: forClient(order) };
  }

  /** Whether the money for an offer that lapses may come at any moment. */
  isPaying(account: Account): boolean {
    const order = this.#openOrderOf(account);
    return Boolean(order?.offer.lapses && !order.paid);
  }

  /** The money has come: so many units of the host's game currency, ten for a yuan. */
  pay(account: Account, units: number) {
    // Anybody who knows the player's name can give an order up.
    const order = this.#openOrderOf(account) ?? ordersOf(account).find(({ paid }) => !paid);
    if (!order) throw new Refusal('订单已关闭');
    if (units !== order.offer.yuan * 10) throw new Refusal('金额与订单不符');
    if (order.paid) return;
    if (order.offer.lapses) this.#offered(account, order.offer.code);
    this.#server.commit(account, () => {
      order.paid = this.#deliver(account, order.offer);
      order.handled = null;
    });
  }

  /** Ends the open order. One that was cancelled is delivered all the same if the money has come, or comes later. */
  handle(account: Account, how: OrderHandleCode) {
    const order = this.#openOrderOf(account);
    if (order) order.handled = how;
  }

  /** Lists only what the player has not taken yet. */
  check(account: Account, orderNo: unknown) {
    const order = ordersOf(account).find((order) => order.orderNo === orderNo);
    if (!order) throw new Refusal('没有这个订单');
    // Its money would be refused by now, and the client must not wait for it over the next round.
    if (order.offer.lapses && !order.paid) this.#offered(account, order.offer.code);
    const grant = this.#server.grants.waiting(account, order.paid?.grantId);
    return {
      status: order.paid ? OrderStatus.SUCCESS : OrderStatus.PAYING,
      unreceivedPropsList: grant ? [grant] : [],
    };
  }

  #offered(account: Account, code: number): Offer {
    const server = this.#server;
    const offers = server.features.flatMap((feature) => feature.offers?.({ server, account }) ?? []);
    const offer = offers.find((offer) => offer.code === code && this.allows(account, offer));
    if (!offer) throw new Refusal('商品已下架');
    return offer;
  }

  #deliver(account: Account, offer: Offer) {
    const server = this.#server;
    const goods = [
      ...offer.goods,
      ...((this.isFirst(account, offer) && offer.firstExtra) || []),
      ...server.features.flatMap((feature) => feature.onPaid?.({ server, account }, offer) ?? []),
    ];
    return { time: server.clock.now(), grantId: server.grants.give(account, goods, offer.giftType).id };
  }

  /** A paid order is open until its goods are taken: the player may not have heard of them. */
  #openOrderOf(account: Account) {
    const { grants } = this.#server;
    return ordersOf(account).find(({ paid, handled }) =>
      paid ? grants.waiting(account, paid.grantId) && handled !== OrderHandleCode.CANCEL : handled === null,
    );
  }
}

const forClient = ({ orderNo, offer }: Order) => ({ orderNo, totalFee: offer.yuan * 100 });
