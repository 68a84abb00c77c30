/*
 * Bundles the check-in prefab under its view name, together with the `welfare` sheet.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { checkInDialog } from './CheckInDialog.layout';

export default viewBundle({ CheckInDialog: checkInDialog }, { sheets: ['welfare'] });
