/*
 * Offers the recommendation dialog as a view bundle with one sheet.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { backHallNavigateDialog } from './BackHallNavigateDialog.layout';

export default viewBundle({ BackHallNavigateDialog: backHallNavigateDialog }, { sheets: ['glow'] });
