/*
 * Joins the dialog of the god of wealth and its rules in one bundle with two sheets.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { baiCaiShenDialog } from './BaiCaiShenDialog.layout';
import { baiCaiShenRuleDialog } from './BaiCaiShenRuleDialog.layout';

export default viewBundle(
  { BaiCaiShenDialog: baiCaiShenDialog, BaiCaiShenRuleDialog: baiCaiShenRuleDialog },
  { sheets: ['welfare', 'wealth-god'] },
);
