/*
 * Includes the tile sheet, since the dialog shows winning tiles.
 */
import { viewBundle } from '../../../core/ui/viewBundle';
import { reviveGiveUpDialog } from './ReviveGiveUpDialog.layout';

export default viewBundle({ ReviveGiveUpDialog: reviveGiveUpDialog }, { sheets: ['tiles', 'revive'] });
