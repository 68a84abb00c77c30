/*
 * Pairs the props dialog's layout, under its own name, with the poster sheets and 'first-gifts'.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { POSTER_SHEETS } from '../offers/poster';
import { firstRechargePropsDialog } from './FirstRechargePropsDialog.layout';

export default viewBundle(
  { FirstRechargePropsDialog: firstRechargePropsDialog },
  { sheets: [...POSTER_SHEETS, 'first-gifts'] },
);
