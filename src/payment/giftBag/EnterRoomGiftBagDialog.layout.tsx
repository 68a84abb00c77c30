/*
 * Lays out the gift bag for entering a room from a poster and the shared offer, which links its
 * labels and its button to the view.
 */
import { Dialog } from '../../core/ui/kit';
import { on, prefab } from '../../engine';
import { Poster } from '../offers/poster';
import { EnterRoomGiftBagDialog } from './EnterRoomGiftBagDialog';
import { goodsAndPrice } from './giftBag.layout';

export const enterRoomGiftBagDialog = prefab(EnterRoomGiftBagDialog, (view) => (
  <Dialog name="EnterRoomGiftBagDialog" title="进房礼包" onClose={on(view, 'clickClose')}>
    <Poster theme="red" picture="gift/enter-room" motto="财源广进" />
    {goodsAndPrice(view, '带足金豆，马上入座！', '购买后直接进入所选场次')}
  </Dialog>
));
