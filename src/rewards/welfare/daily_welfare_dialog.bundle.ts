/*
 * Bundles the daily welfare dialog with its `welfare-hub` sheet.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { dailyWelfareDialog } from './DailyWelfareDialog.layout';

export default viewBundle({ DailyWelfareDialog: dailyWelfareDialog }, { sheets: ['welfare-hub'] });
