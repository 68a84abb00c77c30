/*
 * Bundles the dialog for logging out under its view name.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { exitLoginConfirmDialog } from './ExitLoginConfirmDialog.layout';

export default viewBundle({ ExitLoginConfirmDialog: exitLoginConfirmDialog });
