/*
 * Exports the benefit dialog's prefab together with its sprite sheets.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { benefitDialog } from './BenefitDialog.layout';

export default viewBundle({ BenefitDialog: benefitDialog }, { sheets: ['glow', 'numbers', 'revive'] });
