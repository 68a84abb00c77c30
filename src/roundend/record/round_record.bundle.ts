/*
 * Registers the round record under its two names and lists the tile sheet for them.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { roundRecordDialog, roundRecordInSettleDialog } from './RoundRecordDialog.layout';

export default viewBundle(
  { RoundRecordDialog: roundRecordDialog, RoundRecordInSettleDialog: roundRecordInSettleDialog },
  { sheets: ['tiles'] },
);
