/*
 * Joins the wheel dialog and its rule dialog in one bundle that names three sheets for both.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { turntableDialog } from './HallLuckyTurntableDialog.layout';
import { turntableRuleDialog } from './HallLuckyTurntableRuleDialog.layout';

export default viewBundle(
  { HallLuckyTurntableDialog: turntableDialog, HallLuckyTurntableRuleDialog: turntableRuleDialog },
  { sheets: ['welfare', 'turntable', 'glow'] },
);
