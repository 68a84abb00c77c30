/*
 * Ties the names of the two green views to their layouts, with the sheets and brush they share.
 */
import { viewBundle } from '../core/ui/viewBundle';
import { greenGamePanel } from './panel/GreenGamePanel.layout';
import { greenSettlementDialog } from './settlement/GreenSettlementDialog.layout';

export default viewBundle(
  { GreenGamePanel: greenGamePanel, GreenSettlementDialog: greenSettlementDialog },
  { sheets: ['table', 'tiles', 'glow', 'swap', 'numbers-more'], brush: true },
);
