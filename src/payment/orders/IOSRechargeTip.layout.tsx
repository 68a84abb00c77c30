/*
 * Draws a shade and a small panel that asks the player to confirm; no nodes are linked to the
 * class.
 */
import { Panel, PopIn, Shade, type } from '../../core/ui/kit';
import { Label, prefab } from '../../engine';
import { IOSRechargeTip } from './IOSRechargeTip';

export const iosRechargeTip = prefab(IOSRechargeTip, () => (
  <node name="IOSRechargeTip">
    <Shade />
    <Panel width={520} height={190} use={[new PopIn()]}>
      <Label {...type.head} string="点击确认，立即充值" />
    </Panel>
  </node>
));
