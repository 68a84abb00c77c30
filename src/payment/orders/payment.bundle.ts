/*
 * Registers the payment views by name, pairing dialog classes with layouts. Both layout functions
 * take the name first and the view later, so one layout serves the iOS dialog and its counterpart,
 * and only the class behind the buttons differs. IOSRechargeTip comes ready-made from its layout
 * module.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { prefab } from '../../engine';
import { CheckOrderDialog } from './CheckOrderDialog';
import { IOSCheckOrderDialog } from './IOSCheckOrderDialog';
import { iosRechargeTip } from './IOSRechargeTip.layout';
import { IOSUnhandleOrderDialog } from './IOSUnhandleOrderDialog';
import { orderCheck } from './orderCheck.layout';
import { UnhandleOrderDialog } from './UnhandleOrderDialog';
import { unhandledOrder } from './unhandledOrder.layout';

export default viewBundle({
  CheckOrderDialog: prefab(CheckOrderDialog, orderCheck('CheckOrderDialog')),
  IOSCheckOrderDialog: prefab(IOSCheckOrderDialog, orderCheck('IOSCheckOrderDialog')),
  UnhandleOrderDialog: prefab(UnhandleOrderDialog, unhandledOrder('UnhandleOrderDialog')),
  IOSUnhandleOrderDialog: prefab(IOSUnhandleOrderDialog, unhandledOrder('IOSUnhandleOrderDialog')),
  IOSRechargeTip: iosRechargeTip,
});
