/*
 * Bundles the customer award dialog with the two sheets named beside it.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { customerAwardDialog } from './CustomerAwardDialog.layout';

export default viewBundle(
  { CustomerAwardDialog: customerAwardDialog },
  { sheets: ['welfare', 'welfare-hub'] },
);
