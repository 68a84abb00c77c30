/*
 * Ties the two card views to their prefabs and names the sheet 'social'.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { personalInfoDialog, rankPersonalInfoDialog } from './PersonalInfoDialog.layout';

export default viewBundle(
  { PersonalInfoDialog: personalInfoDialog, RankPersonalInfoDialog: rankPersonalInfoDialog },
  { sheets: ['social'] },
);
