/*
 * Bundles the question before giving up with its two sheets.
 */
import { viewBundle } from '../../../core/ui/viewBundle';
import { returnToJiangHuGiveUpDialog } from './ReturnToJiangHuGiveUpDialog.layout';

export default viewBundle(
  { ReturnToJiangHuGiveUpDialog: returnToJiangHuGiveUpDialog },
  { sheets: ['tiles', 'revive'] },
);
