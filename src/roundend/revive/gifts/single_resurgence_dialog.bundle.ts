/*
 * Makes the single gift dialog loadable by name, along with its sheets.
 */
import { viewBundle } from '../../../core/ui/viewBundle';
import { singleResurgenceDialog } from './SingleResurgenceDialog.layout';

export default viewBundle(
  { SingleResurgenceDialog: singleResurgenceDialog },
  { sheets: ['glow', 'numbers', 'revive'] },
);
