/*
 * Settles an order that is still open, either by asking the server for its goods or by cancelling
 * it. The base class passes the bound order to one of the two methods here. An order with an
 * agentDemandNo takes the friend's route, where the player gets a message and no goods.
 */
import { OrderHandleCode, OrderStatus, PayResultEnum } from '../../core/enums/orderEnums';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { ResultCode } from '../../net/ResultCode';
import { CheckDirectRechargeResult, type IOrder } from '../pay/orders';
import type { RechargeReply } from '../pay/PaymentCmd';
import { showGoods } from '../pay/showGoods';
import { UnhandledOrder } from './UnhandledOrder';

/** For orders that are paid through WeChat or the QQ page. */
export class UnhandleOrderDialog extends UnhandledOrder {
  protected readonly view = UIEnum.UNHANDLE_ORDER_DIALOG;
  protected readonly behaviour = 'unhandle_order';

  protected lookForGoods({ orderNo, agentDemandNo }: IOrder): void {
    appContext.paymentHelper.cmd.checkRechargeState(
      orderNo,
      PayResultEnum.SUCCESS,
      this.rechargeCode,
      ({ data }) => {
        // The dialog may have been closed while the request ran; the reply is then dropped, so
        // neither goods nor a message appear over the next panel.
        const found = this.isClosed ? null : CheckDirectRechargeResult.parse(data);
        const isPaid = found?.status === OrderStatus.SUCCESS;
        if (found && agentDemandNo) this.#tellOfFriend(isPaid);
        else if (found && isPaid) showGoods(found.unreceivedPropsList, () => this.closeDialog());
        else if (found) appContext.uiMgr.showToast('支付失败,订单已经取消了哦');
      },
      (reply) => {
        // This runs before the callback above. Closing on an OK reply would set isClosed and make
        // that callback drop the order, so only a refusal or a timeout (null) closes here.
        if (reply?.resultCode !== ResultCode.OK) this.closeDialog();
      },
    );
  }

  protected cancel({ agentDemandNo }: IOrder): void {
    const { cmd } = appContext.paymentHelper;
    const { CANCEL } = OrderHandleCode;
    const onComplete = (reply: RechargeReply | null) => {
      // A refused or unanswered cancel is logged, and the dialog closes all the same.
      if (reply?.resultCode !== ResultCode.OK) LogUtil.log('订单未取消');
      this.closeDialog();
    };
    if (agentDemandNo) {
      const onOk = () => appContext.uiMgr.showToast('订单已取消');
      cmd.handleAgentRecharge(CANCEL, this.rechargeCode, onOk, onComplete);
    } else cmd.handleDirectRecharge(CANCEL, this.rechargeCode, null, onComplete);
  }

  /** The goods are for the friend who asked. */
  #tellOfFriend(isPaid: boolean): void {
    appContext.uiMgr.showToast(isPaid ? '订单已支付成功，通知好友领取奖励吧~' : '支付失败');
    // Unpaid leaves the dialog open, so the player can still cancel.
    if (isPaid) this.closeDialog();
  }
}

declare global {
  interface Views {
    UnhandleOrderDialog: UnhandleOrderDialog;
  }
}
