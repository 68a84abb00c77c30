/*
 * Settles an older open order before a new one is made. bind stores the order, then clickPayed
 * asks for its state and clickCloseOrder cancels it; an order with an agentDemandNo was paid for a
 * friend and takes its own branch in both. Replies come back through callbacks, so #isClosed is
 * shared by them and by closeDialog to keep a late reply from acting on a closed dialog.
 */
import { UIEnum } from '../core/enums/UIEnum';
import { LogUtil } from '../core/log/LogUtil';
import { BaseUI } from '../core/ui/BaseUI';
import { ResultCode } from '../net/ResultCode';
import { OrderHandleCode, OrderStatus, PayResultEnum } from './orderEnums';
import { CheckDirectRechargeResult, type IOrder } from './orders';
import type { RechargeReply } from './PaymentCmd';
import { showGoods } from './showGoods';

/** Shown in place of a new order while an older one is open: the player looks for its goods, or gives it up. */
export class UnhandleOrderDialog extends BaseUI {
  order: IOrder | null = null;
  rechargeCode = 0;

  #isClosed = false;

  bind(order: IOrder, rechargeCode: number): void {
    this.order = order;
    this.rechargeCode = rechargeCode;
  }

  override onShow(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('unhandle_order_show');
  }

  override onClose(): void {
    this.#isClosed = true;
  }

  clickPayed(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('unhandle_order_click_pay');
    const { order } = this;
    if (!order) {
      LogUtil.log('null of un handler order');
      return;
    }
    appContext.paymentHelper.cmd.checkRechargeState(
      order.orderNo,
      PayResultEnum.SUCCESS,
      this.rechargeCode,
      ({ data }) => {
        // A closed dialog yields null here, which makes all three branches below fall through.
        const found = this.#isClosed ? null : CheckDirectRechargeResult.parse(data);
        const isPaid = found?.status === OrderStatus.SUCCESS;
        // Tested first, so that a friend's goods are never shown to the player who paid.
        if (found && order.agentDemandNo) this.#tellOfFriend(isPaid);
        else if (found && isPaid) showGoods(found.unreceivedPropsList, () => this.closeDialog());
        else if (found) appContext.uiMgr.showToast('支付失败,订单已经取消了哦');
      },
      (reply) => {
        // A missing reply counts as a failure too. After an OK reply for an unpaid order the
        // dialog stays open with just a toast.
        if (reply?.resultCode !== ResultCode.OK) this.closeDialog();
      },
    );
  }

  clickCloseOrder(): void {
    const { statisticsMgr, paymentHelper, uiMgr } = appContext;
    statisticsMgr.addQuibIndividualBehavior('unhandle_order_click_cancel');
    const { order, rechargeCode } = this;
    if (!order) {
      LogUtil.log('null of un handler order');
      return;
    }
    // Closes the dialog whether or not the order was cancelled; a failure is only logged.
    const onComplete = (reply: RechargeReply | null) => {
      if (reply?.resultCode !== ResultCode.OK) LogUtil.log('订单未取消');
      this.closeDialog();
    };
    const { CANCEL } = OrderHandleCode;
    if (order.agentDemandNo) {
      const onOk = () => uiMgr.showToast('订单已取消');
      paymentHelper.cmd.handleAgentRecharge(CANCEL, rechargeCode, onOk, onComplete);
    } else paymentHelper.cmd.handleDirectRecharge(CANCEL, rechargeCode, null, onComplete);
  }

  closeDialog(): void {
    if (this.#isClosed) return;
    // Set before hideUI, so a close that comes back in through this method stops at the check
    // above.
    this.#isClosed = true;
    appContext.uiMgr.hideUI(UIEnum.UNHANDLE_ORDER_DIALOG, this);
    appContext.statisticsMgr.addQuibIndividualBehavior('unhandle_order_close');
  }

  /** The goods are for the friend who asked. */
  #tellOfFriend(isPaid: boolean): void {
    appContext.uiMgr.showToast(isPaid ? '订单已支付成功，通知好友领取奖励吧~' : '支付失败');
    if (isPaid) this.closeDialog();
  }
}
