/*
 * Bundles the warm tip dialog with the tiles sheet.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { warmTipDialog } from './WarmTipDialog.layout';

export default viewBundle({ WarmTipDialog: warmTipDialog }, { sheets: ['tiles'] });
