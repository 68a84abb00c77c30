/*
 * Bundles the dialog's prefab under its view name, with the poster sheets and 'round-bonus' as its
 * sheets.
 */
import { viewBundle } from '../../../core/ui/viewBundle';
import { POSTER_SHEETS } from '../../../payment/offers/poster';
import { completeVictoryDialog } from './CompleteVictoryDialog.layout';

export default viewBundle(
  { CompleteVictoryDialog: completeVictoryDialog },
  { sheets: [...POSTER_SHEETS, 'round-bonus'] },
);
