/*
 * Lets the player settle one open order, either by looking for its goods or by giving it up. bind
 * has to hand over the order before a button is pressed, since both click methods only log and
 * stop without one. The player's answer ends in closeDialog, and #isClosed keeps that from running
 * twice.
 */
import { UIEnum } from '../core/enums/UIEnum';
import { LogUtil } from '../core/log/LogUtil';
import { BaseUI } from '../core/ui/BaseUI';
import { OrderHandleCode, OrderStatus, PayResultEnum } from './orderEnums';
import { type IOrder, IOSOrderCheckResultData } from './orders';
import { showGoods } from './showGoods';

/** As `UnhandleOrderDialog`, for orders that are paid in the pay mini program. */
export class IOSUnhandleOrderDialog extends BaseUI {
  order: IOrder | null = null;
  rechargeCode = 0;

  #isClosed = false;

  bind(order: IOrder, rechargeCode: number): void {
    this.order = order;
    this.rechargeCode = rechargeCode;
  }

  override onShow(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('ios_unhandle_order_show');
  }

  override onClose(): void {
    this.#isClosed = true;
  }

  clickPayed(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('ios_unhandle_order_click_pay');
    if (!this.order) {
      LogUtil.log('null of un handler order');
      return;
    }
    appContext.paymentHelper.cmd.checkIOSRechargeState(
      this.order.orderNo,
      PayResultEnum.SUCCESS,
      this.rechargeCode,
      ({ data }) => {
        // The reply can arrive after the dialog has gone; then neither goods nor a toast may
        // appear.
        if (this.#isClosed) return;
        const found = data ? IOSOrderCheckResultData.parse(data) : null;
        // Either sign is enough: an order whose status is not SUCCESS still counts when its list
        // holds one prop that was not received.
        const isThere = found?.status === OrderStatus.SUCCESS || Boolean(found?.unreceivedPropsList?.length);
        if (found && isThere) showGoods(found.unreceivedPropsList, () => this.closeDialog());
        else appContext.uiMgr.showToast('处理订单失败！');
      },
    );
  }

  clickCloseOrder(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('ios_unhandle_order_click_cancel');
    if (!this.order) {
      LogUtil.log('null of un handler order');
      return;
    }
    // The dialog closes at once and does not wait for the outcome of the cancellation.
    appContext.paymentHelper.handleIOSOrder(OrderHandleCode.CANCEL, this.rechargeCode);
    this.closeDialog();
  }

  closeDialog(): void {
    if (this.#isClosed) return;
    this.#isClosed = true;
    appContext.uiMgr.hideUI(UIEnum.IOS_UNHANDLE_ORDER_DIALOG, this);
    appContext.statisticsMgr.addQuibIndividualBehavior('ios_unhandle_order_close');
  }
}
