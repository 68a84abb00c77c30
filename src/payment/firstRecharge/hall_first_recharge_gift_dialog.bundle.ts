/*
 * Bundles the first-purchase dialog's layout under its view name with three sheets.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { hallFirstRechargeGiftDialog } from './HallFirstRechargeGiftDialog.layout';

export default viewBundle(
  { HallFirstRechargeGiftDialog: hallFirstRechargeGiftDialog },
  { sheets: ['wares', 'shop', 'offers'] },
);
