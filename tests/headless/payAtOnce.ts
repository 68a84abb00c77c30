import type { Who } from '../../server/requests';
import type { PayRechargeTypeEnum } from '../../src/core/enums/PayRechargeTypeEnum';
import { showGoods } from '../../src/payment/pay/showGoods';

/** Stands in for host and order check: what the client asks for is ordered, paid and shown. Lists where it asked. */
export function payAtOnce({ server, account }: Who): PayRechargeTypeEnum[] {
  const entries: PayRechargeTypeEnum[] = [];
  appContext.paymentHelper.pay = ({ code, price }, entry, onDelivered) => {
    entries.push(entry);
    const orderNo = server.orders.create(account, code).newOrder?.orderNo;
    server.orders.pay(account, price / 10);
    showGoods(server.orders.check(account, orderNo).unreceivedPropsList, () => onDelivered?.());
  };
  return entries;
}

/** Stands in for the host alone. Its window opens with the next purchase, and stays until the test closes it. */
export function openPayWindow({ server, account }: Who) {
  const { paymentHelper, sdk } = appContext;
  const payWindow = { pay: () => {}, close: () => {} };
  sdk.requestMidasPayment = (_mode, _id, units, onPaid) => {
    payWindow.pay = () => server.orders.pay(account, units);
    payWindow.close = () => onPaid?.({});
  };
  paymentHelper.wxLoginTask = (onCode) => onCode('code');
  paymentHelper.pay = (recharge, type, onDelivered = null) => {
    const { newOrder } = server.orders.create(account, recharge.code);
    if (newOrder) paymentHelper.startOrder(newOrder, onDelivered, recharge, type);
  };
  return payWindow;
}
