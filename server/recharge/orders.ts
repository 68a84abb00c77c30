import { OrderHandleCode, OrderStatus } from '../../src/core/enums/orderEnums';
import type { Account } from '../accounts';
import { Refusal } from '../requests';
import type { Grant, Grants } from '../rewards/grants';
import type { Offer } from './offers';

interface Order {
  orderNo: string;
  account: Account;
  offer: Offer;
  /** The goods, once the money has come. */
  grant: Grant | null;
  /** How the payment ended, as the client has told. */
  handled: OrderHandleCode | null;
}

/**
 * Orders of the recharge server. The goods are granted when the money comes, whatever the client says or fails to say:
 * so nothing that has been paid for gets lost, and nothing is delivered twice.
 */
export class Orders {
  readonly #grants: Grants;
  readonly #orders: Order[] = [];

  constructor(grants: Grants) {
    this.#grants = grants;
  }

  /** Each player has one open order at most, and gets it back in place of a new one. */
  create(account: Account, offer: Offer) {
    const open = this.#openOrderOf(account);
    if (open) return { unHandledOrder: forClient(open) };
    const orderNo = `order-${this.#orders.length + 1}`;
    const order: Order = { orderNo, account, offer, grant: null, handled: null };
    this.#orders.push(order);
    return { newOrder: forClient(order) };
  }

  /** The money has come: so many units of the host's game currency, ten for a yuan. */
  pay(account: Account, units: number) {
    const order = this.#openOrderOf(account);
    if (!order) throw new Refusal('订单已关闭');
    if (order.grant) return;
    const { offer } = order;
    if (units !== offer.yuan * 10) throw new Refusal('金额与订单不符');
    const extra = this.isFirst(account, offer) ? offer.firstExtra : [];
    order.grant = this.#grants.give(account, [...offer.goods, ...(extra ?? [])]);
  }

  /** Ends the open order. One that was cancelled although the money has come is delivered all the same. */
  handle(account: Account, how: OrderHandleCode) {
    const order = this.#openOrderOf(account);
    if (order) order.handled = how;
  }

  /** Lists only what the player has not taken yet. */
  check(account: Account, orderNo: unknown) {
    const order = this.#orders.find((order) => order.orderNo === orderNo && order.account === account);
    if (!order) throw new Refusal('没有这个订单');
    const { grant } = order;
    return {
      status: grant ? OrderStatus.SUCCESS : OrderStatus.PAYING,
      unreceivedPropsList: grant && this.#grants.isWaiting(grant) ? [grant] : [],
    };
  }

  isFirst(account: Account, { code }: Offer) {
    return !this.#orders.some(
      (order) => order.account === account && order.offer.code === code && order.grant,
    );
  }

  /** A paid order is open until its goods are taken: the player may not have heard of them. */
  #openOrderOf(account: Account) {
    const isOpen = ({ grant, handled }: Order) =>
      grant ? this.#grants.isWaiting(grant) && handled !== OrderHandleCode.CANCEL : handled === null;
    return this.#orders.find((order) => order.account === account && isOpen(order));
  }
}

const forClient = ({ orderNo, offer }: Order) => ({ orderNo, totalFee: offer.yuan * 100 });
