/*
 * Bundles the revive card dialog with the three sheets it names.
 */
import { viewBundle } from '../../../core/ui/viewBundle';
import { reviveCardDialog } from './ReviveCardDialog.layout';

export default viewBundle({ ReviveCardDialog: reviveCardDialog }, { sheets: ['glow', 'numbers', 'revive'] });
