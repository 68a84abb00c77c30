import { Shade } from '../../core/ui/kit';
import { attach, Button, link, on, prefab, Widget } from '../../engine';
import { AcquireUnreceivedPropsDialog } from './AcquireUnreceivedPropsDialog';
import { grantContent } from './grant.layout';

export const acquireUnreceivedPropsDialog = prefab(AcquireUnreceivedPropsDialog, (view) => (
  <node name="AcquireUnreceivedPropsDialog">
    <Shade />
    <Button
      name="Background"
      use={[attach(Widget, { top: 0, bottom: 0, left: 0, right: 0 })]}
      onPress={on(view, 'onButtonConfirm')}
      ref={link(view, 'button')}
    />
    {grantContent(view)}
  </node>
));
