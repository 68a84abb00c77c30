/*
 * Bundles the dialog's prefab under its view name, together with the `welfare` sheet.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { feedbackDialog } from './HallBankruptcyFeedbackDialog.layout';

export default viewBundle({ HallBankruptcyFeedbackDialog: feedbackDialog }, { sheets: ['welfare'] });
