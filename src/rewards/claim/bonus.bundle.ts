/*
 * Offers the reward dialog under its view name, together with the glow sheet.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { acquireUnreceivedPropsDialog } from './AcquireUnreceivedPropsDialog.layout';

export default viewBundle(
  { AcquireUnreceivedPropsDialog: acquireUnreceivedPropsDialog },
  { sheets: ['glow'] },
);
