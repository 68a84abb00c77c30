/*
 * Registers both looks of the week's dialog on the welfare sheet; the second look also lists the
 * festive one.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { festiveWeekDialog, weekDialog } from './NewComersLimitLuxuryGiftDialog.layout';

export default viewBundle(
  {
    NewcomersLimitLuxuryGiftDialog: weekDialog,
    NewNewcomersLimitLuxuryGiftDialog: [festiveWeekDialog, { sheets: ['festive'] }],
  },
  { sheets: ['welfare'] },
);
