/*
 * Offers the notice dialog as a view bundle with one sheet.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { noticeDialog } from './NoticeDialog.layout';

export default viewBundle({ NoticeDialog: noticeDialog }, { sheets: ['social'] });
