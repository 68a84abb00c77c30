/*
 * Bundles the room gift bag's layout with the poster's sheets and the gift-bags sheet.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { POSTER_SHEETS } from '../offers/poster';
import { enterRoomGiftBagDialog } from './EnterRoomGiftBagDialog.layout';

export default viewBundle(
  { EnterRoomGiftBagDialog: enterRoomGiftBagDialog },
  { sheets: [...POSTER_SHEETS, 'gift-bags'] },
);
