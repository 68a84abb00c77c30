/*
 * Offers the layout of the age notice under the view name AgeAppropriateDialog.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { ageAppropriateDialog } from './AgeAppropriateDialog.layout';

export default viewBundle({ AgeAppropriateDialog: ageAppropriateDialog });
