/*
 * Asks about an order from the pay mini program, on the timer of `OrderCheck`, and delivers the
 * goods that are found. `MiniProgramPayCheck` opens it when the player returns, and binds the
 * order number together with what should run once the goods are taken.
 */
import { OrderHandleCode, OrderStatus, PayResultEnum } from '../../core/enums/orderEnums';
import { UIEnum } from '../../core/enums/UIEnum';
import { contactSupport } from '../contactSupport';
import { IOSOrderCheckResultData } from '../pay/orders';
import type { RechargeReply } from '../pay/PaymentCmd';
import { PaymentStatisticsEnum } from '../pay/PaymentStatisticsEnum';
import { OrderCheck } from './OrderCheck';

/** Looks for the goods of an order that was paid in the pay mini program. A look that fails is followed by the next. */
export class IOSCheckOrderDialog extends OrderCheck {
  protected readonly view = UIEnum.IOS_CHECK_ORDER_DIALOG;
  protected readonly behaviour = 'ios_check_order';

  checkOrder(): void {
    appContext.paymentHelper.cmd.checkIOSRechargeState(
      this.orderNo,
      PayResultEnum.SUCCESS,
      this.rechargeCode,
      this.ifPresent(({ data }: RechargeReply) => {
        // Empty data isn't parsed. It leads to the toast but not to closing, so the toast can come
        // again with a later look.
        const order = data ? IOSOrderCheckResultData.parse(data) : null;
        // Waiting goods are enough, whatever the status. SUCCESS with an empty list is passed on
        // too; `deliver` ignores it only if an earlier look has already delivered.
        if (!order) appContext.uiMgr.showToast('处理订单失败！');
        else if (order.status === OrderStatus.SUCCESS || order.unreceivedPropsList.length > 0) {
          this.deliver(order.unreceivedPropsList);
        }
      }),
    );
  }

  clickContact(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('ios_check_order_contact');
    appContext.statisticsMgr.sendEvent(PaymentStatisticsEnum.CHECK_ORDER_CONTACT);
    contactSupport();
  }

  protected cancelAndClose(): void {
    // Closes at once, without waiting for a reply as `CheckOrderDialog` does.
    appContext.paymentHelper.handleIOSOrder(OrderHandleCode.CANCEL, this.rechargeCode);
    this.closeDialog();
  }
}

declare global {
  interface Views {
    IOSCheckOrderDialog: IOSCheckOrderDialog;
  }
}
