import { OrderHandleCode, PayResultEnum } from '../../core/enums/orderEnums';
import { UIEnum } from '../../core/enums/UIEnum';
import { coverScreen } from '../../core/ui/coverScreen';
import type { IOrder } from './orders';
import type { Purchase } from './Purchase';

type OnDelivered = (() => void) | null;

/**
 * Has the host take the money for an order, and then looks for the goods. What the order says is paid, not what the
 * offer said.
 */
export function payOrder({ orderNo, totalFee }: IOrder, purchase: Purchase, onDelivered: OnDelivered): void {
  const { paymentHelper, sdk, statisticsMgr, uiMgr } = appContext;
  const { code } = purchase.recharge;
  const amount = totalFee / 100;
  if (!paymentHelper.priceLevel.includes(amount)) {
    uiMgr.showToast('购买价格不合法!');
    return;
  }
  const quantity = 10 * amount;
  const endMask = coverScreen();
  statisticsMgr.addQuibIndividualBehavior('midas_pay_start');

  // A window that closes after the payment must not undo it.
  let isOver = false;
  const first = (run: (result: unknown) => void) => (result: unknown) => {
    if (isOver) return;
    isOver = true;
    endMask();
    run(result);
  };
  const onPaid = first(() => {
    const finish = () => {
      onDelivered?.();
      purchase.reportDelivered();
    };
    // The money is gone, whatever the answer is, and if none comes in time.
    paymentHelper.cmd.handleDirectRecharge(OrderHandleCode.SUCCESS, code, null, () =>
      lookForGoods(orderNo, code, finish, PayResultEnum.SUCCESS),
    );
    purchase.reportPaid(orderNo, quantity);
  });
  // The money may have been taken all the same.
  const onFailed = first((error) => {
    purchase.reportUnpaid(orderNo, (error as { errCode?: number } | null)?.errCode);
    lookForGoods(orderNo, code, null, PayResultEnum.FAIL);
  });
  sdk.requestMidasPayment(0, paymentHelper.releaseAndroidMidasOfferId, quantity, onPaid, onFailed, null);
}

function lookForGoods(orderNo: string, code: number, onDelivered: OnDelivered, result: PayResultEnum): void {
  appContext.uiMgr.showUI(UIEnum.CHECK_ORDER_DIALOG, (dialog) =>
    dialog.bind(orderNo, code, onDelivered, result),
  );
}
