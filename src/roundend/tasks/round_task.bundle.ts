/*
 * Bundles the round task dialog and both forms of its award dialog under their view names, with
 * the sheets they share.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { acqRoundTaskAwardDialog, acqRoundTaskAwardDialogOld } from './award/award.layout';
import { roundTaskDialog } from './RoundTaskDialog.layout';

export default viewBundle(
  {
    RoundTaskDialog: roundTaskDialog,
    AcqRoundTaskAwardDialog: acqRoundTaskAwardDialog,
    AcqRoundTaskAwardDialogOld: acqRoundTaskAwardDialogOld,
  },
  { sheets: ['glow', 'round-tasks'] },
);
