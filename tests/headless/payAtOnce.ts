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
