/*
 * Bundles the round task clear dialog with the glow sheet.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { roundTaskClearDialog } from './RoundTaskClearDialog.layout';

export default viewBundle({ RoundTaskClearDialog: roundTaskClearDialog }, { sheets: ['glow'] });
