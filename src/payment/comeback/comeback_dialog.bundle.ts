/*
 * Pairs the comeback prefab with the two sheets it names.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { comebackDialog } from './ComebackDialog.layout';

export default viewBundle({ ComebackDialog: comebackDialog }, { sheets: ['posters', 'comeback'] });
