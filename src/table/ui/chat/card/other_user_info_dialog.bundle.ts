/*
 * Joins the other player's dialog to the sheets social and throws.
 */
import { viewBundle } from '../../../../core/ui/viewBundle';
import { otherUserInfoDialog } from './OtherUserInfoDialog.layout';

export default viewBundle({ OtherUserInfoDialog: otherUserInfoDialog }, { sheets: ['social', 'throws'] });
