/*
 * Lays out the reward dialog as a shade, a button over the whole screen and the shared grant
 * content. The button confirms like the normal one, but the dialog makes it interactable only when
 * a banner takes that one's room.
 */
import { Shade } from '../../core/ui/kit';
import { wholeScreen } from '../../core/ui/wholeScreen';
import { Button, link, on, prefab } from '../../engine';
import { AcquireUnreceivedPropsDialog } from './AcquireUnreceivedPropsDialog';
import { grantContent } from './grant.layout';

export const acquireUnreceivedPropsDialog = prefab(AcquireUnreceivedPropsDialog, (view) => (
  <node name="AcquireUnreceivedPropsDialog">
    <Shade />
    <Button
      name="Background"
      use={[wholeScreen()]}
      onPress={on(view, 'onButtonConfirm')}
      ref={link(view, 'button')}
    />
    {grantContent(view)}
  </node>
));
