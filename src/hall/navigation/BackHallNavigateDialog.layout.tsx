/*
 * Lays out the recommendation as a dialog with rays behind one large game icon and a line of text
 * below. The icon can be missing, since gameIcon returns null where no game can be opened.
 */
import { Dialog, Rays, type } from '../../core/ui/kit';
import { Label, on, prefab } from '../../engine';
import { BackHallNavigateDialog } from './BackHallNavigateDialog';
import { gameIcon } from './gameIcon.layout';

export const backHallNavigateDialog = prefab(BackHallNavigateDialog, (view) => (
  <Dialog
    name="BackHallNavigateDialog"
    title="好玩推荐"
    width={620}
    height={520}
    onClose={on(view, 'clickClose')}
  >
    <Rays y={20} scale={0.8} />
    {gameIcon('back_hall', { y: 20, width: 260 })}
    <Label {...type.body} string="换换手气，点一下就能玩" y={-186} />
  </Dialog>
));
