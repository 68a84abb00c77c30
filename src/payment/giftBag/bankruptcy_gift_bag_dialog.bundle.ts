/*
 * Bundles the bankruptcy gift bag's layout with the poster's sheets and the gift-bags sheet.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { POSTER_SHEETS } from '../offers/poster';
import { bankruptcyGiftBagDialog } from './BankruptcyGiftBagDialog.layout';

export default viewBundle(
  { BankruptcyGiftBagDialog: bankruptcyGiftBagDialog },
  { sheets: [...POSTER_SHEETS, 'gift-bags'] },
);
