/*
 * Bundles the dialog's prefab under its view name with the poster sheets and the sheet
 * 'round-bonus'.
 */
import { viewBundle } from '../../../core/ui/viewBundle';
import { POSTER_SHEETS } from '../../../payment/offers/poster';
import { gameWithoutLosingDialog } from './GameWithoutLosingDialog.layout';

export default viewBundle(
  { GameWithoutLosingDialog: gameWithoutLosingDialog },
  { sheets: [...POSTER_SHEETS, 'round-bonus'] },
);
