/*
 * Puts the mailbox and the mail detail dialog into one view bundle with two sheets.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { mailDetailDialog } from './MailDetailDialog.layout';
import { mailDialog } from './MailDialog.layout';

export default viewBundle(
  { MailDialog: mailDialog, MailDetailDialog: mailDetailDialog },
  { sheets: ['social', 'icons'] },
);
