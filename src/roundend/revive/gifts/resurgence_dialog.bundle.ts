/*
 * Makes the dialog loadable by name, along with its sheets.
 */
import { viewBundle } from '../../../core/ui/viewBundle';
import { resurgenceDialog } from './ResurgenceDialog.layout';

export default viewBundle({ ResurgenceDialog: resurgenceDialog }, { sheets: ['glow', 'numbers', 'revive'] });
