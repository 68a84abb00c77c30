/*
 * Looks for the goods of an order from the pay mini program, or cancels it. Each look is a single
 * request with no timer behind it: goods that are found are shown, and otherwise a toast leaves
 * the dialog open for another try.
 */
import { OrderHandleCode, OrderStatus, PayResultEnum } from '../../core/enums/orderEnums';
import { UIEnum } from '../../core/enums/UIEnum';
import { type IOrder, IOSOrderCheckResultData } from '../pay/orders';
import { showGoods } from '../pay/showGoods';
import { UnhandledOrder } from './UnhandledOrder';

/** For orders that are paid in the pay mini program. */
export class IOSUnhandleOrderDialog extends UnhandledOrder {
  protected readonly view = UIEnum.IOS_UNHANDLE_ORDER_DIALOG;
  protected readonly behaviour = 'ios_unhandle_order';

  protected lookForGoods({ orderNo }: IOrder): void {
    const { cmd } = appContext.paymentHelper;
    cmd.checkIOSRechargeState(orderNo, PayResultEnum.SUCCESS, this.rechargeCode, ({ data }) => {
      // The answer may come after the dialog has closed, and must then bring neither goods nor a
      // toast.
      if (this.isClosed) return;
      const found = data ? IOSOrderCheckResultData.parse(data) : null;
      // SUCCESS counts even with an empty list, and one waiting prop counts under any status.
      const isThere = found?.status === OrderStatus.SUCCESS || Boolean(found?.unreceivedPropsList?.length);
      if (found && isThere) showGoods(found.unreceivedPropsList, () => this.closeDialog());
      else appContext.uiMgr.showToast('处理订单失败！');
    });
  }

  protected cancel(): void {
    appContext.paymentHelper.handleIOSOrder(OrderHandleCode.CANCEL, this.rechargeCode);
    this.closeDialog();
  }
}

declare global {
  interface Views {
    IOSUnhandleOrderDialog: IOSUnhandleOrderDialog;
  }
}
