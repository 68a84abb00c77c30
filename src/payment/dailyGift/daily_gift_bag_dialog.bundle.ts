/*
 * Pairs the daily gift's prefab with the three sheets it names.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { dailyGiftBagDialog } from './DailyGiftBagDialog.layout';

export default viewBundle(
  { DailyGiftBagDialog: dailyGiftBagDialog },
  { sheets: ['glow', 'wares', 'offers'] },
);
