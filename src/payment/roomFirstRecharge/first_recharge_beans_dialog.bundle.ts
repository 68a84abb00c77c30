/*
 * Pairs the beans dialog's layout, keyed `FirstRechargeBransDialog`, with the poster sheets and
 * 'first-gifts'.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { POSTER_SHEETS } from '../offers/poster';
import { firstRechargeBeansDialog } from './FirstRechargeBeansDialog.layout';

export default viewBundle(
  { FirstRechargeBransDialog: firstRechargeBeansDialog },
  { sheets: [...POSTER_SHEETS, 'first-gifts'] },
);
