/*
 * Exports the bankruptcy subsidy prefab under its view name, with its sprite sheets.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { bankruptcySubsidyDialog } from './BankruptcySubsidyDialog.layout';

export default viewBundle(
  { BankruptcySubsidyDialog: bankruptcySubsidyDialog },
  { sheets: ['glow', 'numbers', 'revive'] },
);
