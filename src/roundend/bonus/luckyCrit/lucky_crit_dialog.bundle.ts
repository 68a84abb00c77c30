/*
 * Bundles both looks of the lucky crit with the poster and `round-bonus` sheets; only the new look
 * adds `numbers-more`.
 */
import { viewBundle } from '../../../core/ui/viewBundle';
import { POSTER_SHEETS } from '../../../payment/offers/poster';
import { luckyCritDialog, newLuckyCritDialog } from './LuckyCritDialog.layout';

export default viewBundle(
  {
    LuckyCritDialog: luckyCritDialog,
    NewLuckyCritDialog: [newLuckyCritDialog, { sheets: ['numbers-more'] }],
  },
  { sheets: [...POSTER_SHEETS, 'round-bonus'] },
);
