/*
 * Asks the recharge server about one order and passes what it finds to `OrderCheck`. The base
 * class sets the pace of the looks, drops late answers and asks before cancelling; this class
 * supplies the request, the reading of the answer and the cancelling itself. A successful order is
 * delivered, a refusal closes the dialog, and otherwise the next look follows.
 */
import { OrderHandleCode, OrderStatus, PayResultEnum } from '../../core/enums/orderEnums';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { PlatformUtil } from '../../core/util/PlatformUtil';
import { ResultCode } from '../../net/ResultCode';
import { contactSupport } from '../contactSupport';
import { CheckDirectRechargeResult } from '../pay/orders';
import type { RechargeReply } from '../pay/PaymentCmd';
import { PaymentStatisticsEnum } from '../pay/PaymentStatisticsEnum';
import { OrderCheck } from './OrderCheck';

/** Looks for the goods of an order that was paid through WeChat or the QQ page. */
export class CheckOrderDialog extends OrderCheck {
  /**
   * `closeDialog` hides the dialog by this value, so it must be the one under which the dialog was
   * opened.
   */
  protected readonly view = UIEnum.CHECK_ORDER_DIALOG;
  /**
   * Gives reports such as `check_order_show` and `check_order_close`.
   */
  protected readonly behaviour = 'check_order';

  /** A refusal ends the wait: the goods will be found in the hall. After no answer, the next look may get one. */
  checkOrder(): void {
    // Sends SUCCESS even if the dialog was bound with FAIL: the host's result changes what the
    // player sees, not what is asked.
    appContext.paymentHelper.cmd.checkRechargeState(
      this.orderNo,
      PayResultEnum.SUCCESS,
      this.rechargeCode,
      this.ifPresent(({ data }: RechargeReply) => {
        // An answer that yields no order is treated like one not yet delivered: it is logged, and
        // the timer looks again.
        const order = CheckDirectRechargeResult.parse(data);
        if (order?.status === OrderStatus.SUCCESS) this.deliver(order.unreceivedPropsList);
        else LogUtil.info('订单未发货');
      }),
      this.ifPresent((reply: RechargeReply | null) => {
        if (reply && reply.resultCode !== ResultCode.OK) this.closeDialog();
      }),
    );
  }

  clickContact(): void {
    const { statisticsMgr } = appContext;
    statisticsMgr.addQuibIndividualBehavior('check_order_contact');
    if (!PlatformUtil.isQQH5Platform) statisticsMgr.sendEvent(PaymentStatisticsEnum.CHECK_ORDER_CONTACT);
    contactSupport();
  }

  protected cancelAndClose(): void {
    const { cmd } = appContext.paymentHelper;
    // Closes whatever the reply is, so a cancellation that fails doesn't hold the player here. A
    // missing reply is logged as a failure too.
    cmd.handleDirectRecharge(OrderHandleCode.CANCEL, this.rechargeCode, null, (reply) => {
      if (reply?.resultCode !== ResultCode.OK) LogUtil.log('订单未取消');
      this.closeDialog();
    });
  }
}

declare global {
  interface Views {
    CheckOrderDialog: CheckOrderDialog;
  }
}
