/*
 * Offers the layout of the phone login under the view name UserEnterDialog.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { userEnterDialog } from './UserEnterDialog.layout';

export default viewBundle({ UserEnterDialog: userEnterDialog });
