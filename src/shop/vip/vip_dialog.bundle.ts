/*
 * Bundles the VIP dialog, with its own sheets, and the rules dialog.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { vipDialog } from './VipDialog.layout';
import { vipRuleDialog } from './VipRuleDialog.layout';

export default viewBundle({
  VipDialog: [vipDialog, { sheets: ['vip', 'wares'] }],
  VipRuleDialog: vipRuleDialog,
});
