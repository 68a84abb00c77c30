/*
 * Opens the payment dialogs for the gallery, with made-up order data for those that check an
 * order. Entries are functions, so nothing is shown until one is called.
 */
import { PayResultEnum } from '../../core/enums/orderEnums';
import { UIEnum } from '../../core/enums/UIEnum';
import type { Samples } from '../../gallery/samples';

type OrderCheck = typeof UIEnum.CHECK_ORDER_DIALOG | typeof UIEnum.IOS_CHECK_ORDER_DIALOG;

const check = (view: OrderCheck, result: PayResultEnum) => () =>
  appContext.uiMgr.showUI(view, (dialog) => {
    // Emptied before bind, so that a check started from there on does nothing.
    dialog.checkOrder = () => {};
    dialog.bind('1', 101, null, result);
  });

export default {
  CheckOrderDialog: check(UIEnum.CHECK_ORDER_DIALOG, PayResultEnum.SUCCESS),
  'CheckOrderDialog-failed': check(UIEnum.CHECK_ORDER_DIALOG, PayResultEnum.FAIL),
  IOSCheckOrderDialog: check(UIEnum.IOS_CHECK_ORDER_DIALOG, PayResultEnum.SUCCESS),
  // Without bind the order stays null: both buttons report the click and log, but send no request.
  UnhandleOrderDialog: () => appContext.uiMgr.showUI(UIEnum.UNHANDLE_ORDER_DIALOG),
  IOSUnhandleOrderDialog: () => appContext.uiMgr.showUI(UIEnum.IOS_UNHANDLE_ORDER_DIALOG),
  IOSRechargeTip: () => appContext.uiMgr.showUI(UIEnum.IOS_RECHARGE_TIP),
} satisfies Samples;
