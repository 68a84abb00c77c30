/*
 * Bundles the dialog for deleting an account under its view name.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { deleteAccountConfirmDialog } from './DeleteAccountConfirmDialog.layout';

export default viewBundle({ DeleteAccountConfirmDialog: deleteAccountConfirmDialog });
