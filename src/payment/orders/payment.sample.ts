import { PayResultEnum } from '../../core/enums/orderEnums';
import { UIEnum } from '../../core/enums/UIEnum';
import type { Samples } from '../../gallery/samples';

const check = (result: PayResultEnum) => () =>
  appContext.uiMgr.showUI(UIEnum.CHECK_ORDER_DIALOG, (dialog) => {
    dialog.checkOrder = () => {};
    dialog.bind('1', 101, null, result);
  });

export default {
  CheckOrderDialog: check(PayResultEnum.SUCCESS),
  'CheckOrderDialog-failed': check(PayResultEnum.FAIL),
  UnhandleOrderDialog: () => appContext.uiMgr.showUI(UIEnum.UNHANDLE_ORDER_DIALOG),
  IOSRechargeTip: () => appContext.uiMgr.showUI(UIEnum.IOS_RECHARGE_TIP),
} satisfies Samples;
