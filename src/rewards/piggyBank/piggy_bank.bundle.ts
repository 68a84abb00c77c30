/*
 * Bundles the two piggy bank prefabs under their view names, with the picture sheets they need.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { piggyBankDialog } from './PiggyBankDialog.layout';
import { piggyBankRuleDialog } from './PiggyBankRuleDialog.layout';

export default viewBundle(
  { PiggyBankDialog: piggyBankDialog, PiggyBankRuleDialog: piggyBankRuleDialog },
  { sheets: ['welfare', 'piggy-bank'] },
);
