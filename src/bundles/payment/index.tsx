/*
 * Maps five payment views to their asset names. Both order checks share one layout, `orderCheck`,
 * and both unhandled-order dialogs share `unhandledOrder`; the component class and the name passed
 * in tell the pair apart. A change to either layout therefore shows in two dialogs. Unlike a
 * bundle that imports its view on request, this one builds its prefabs as the module loads.
 */
import { Panel, PopIn, Shade, type } from '../../core/ui/kit';
import { type BundleContents, Label, prefab } from '../../engine';
import { CheckOrderDialog } from '../../payment/CheckOrderDialog';
import { IOSCheckOrderDialog } from '../../payment/IOSCheckOrderDialog';
import { IOSRechargeTip } from '../../payment/IOSRechargeTip';
import { IOSUnhandleOrderDialog } from '../../payment/IOSUnhandleOrderDialog';
import { UnhandleOrderDialog } from '../../payment/UnhandleOrderDialog';
import { orderCheck } from './orderCheck';
import { unhandledOrder } from './unhandledOrder';

const iosRechargeTip = prefab(IOSRechargeTip, () => (
  <node name="IOSRechargeTip">
    <Shade />
    <Panel width={520} height={190} use={[new PopIn()]}>
      <Label {...type.head} string="点击确认，立即充值" />
    </Panel>
  </node>
));

export default {
  assets: {
    'prefab/CheckOrderDialog': prefab(CheckOrderDialog, orderCheck('CheckOrderDialog')),
    'prefab/IOSCheckOrderDialog': prefab(IOSCheckOrderDialog, orderCheck('IOSCheckOrderDialog')),
    'prefab/UnhandleOrderDialog': prefab(UnhandleOrderDialog, unhandledOrder('UnhandleOrderDialog')),
    'prefab/IOSUnhandleOrderDialog': prefab(IOSUnhandleOrderDialog, unhandledOrder('IOSUnhandleOrderDialog')),
    'prefab/IOSRechargeTip': iosRechargeTip,
  },
} satisfies BundleContents;
