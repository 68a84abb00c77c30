/*
 * Offers the phrase dialog's layout as a bundle under ChatDialog.
 */
import { viewBundle } from '../../../../core/ui/viewBundle';
import { chatDialog } from './ChatDialog.layout';

export default viewBundle({ ChatDialog: chatDialog });
