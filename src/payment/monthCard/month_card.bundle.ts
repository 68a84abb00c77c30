/*
 * Bundles both month card dialogs with shared sheets and names two further sheets for
 * `MonthCardDialog`.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { monthCardBuyDialog } from './MonthCardBuyDialog.layout';
import { monthCardDialog } from './MonthCardDialog.layout';

export default viewBundle(
  {
    MonthCardDialog: [monthCardDialog, { sheets: ['vip', 'decorations'] }],
    MonthCardBuyDialog: monthCardBuyDialog,
  },
  { sheets: ['wares', 'offers'] },
);
