/*
 * Joins both looks of the gift dialog in one bundle; the festive one names two further sheets.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { festiveGiftDialog, giftDialog } from './NewComerGiftDialog.layout';

export default viewBundle(
  {
    NewComerGiftDialog: giftDialog,
    NewNewComerGiftDialog: [festiveGiftDialog, { sheets: ['festive', 'numbers-more'] }],
  },
  { sheets: ['welcome-gift', 'glow'] },
);
