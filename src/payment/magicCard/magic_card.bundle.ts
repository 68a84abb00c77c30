/*
 * Bundles the magic card dialog's layout with its two sheets.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { magicCardDialog } from './MagicCardDialog.layout';

export default viewBundle({ MagicCardDialog: magicCardDialog }, { sheets: ['wares', 'offers'] });
