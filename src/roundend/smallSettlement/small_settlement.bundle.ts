/*
 * Bundles both small settlement views over shared sheets; the ranked one alone adds 'ranks' to
 * them.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { rankSmallSettlementDialog, smallSettlementDialog } from './SmallSettlementDialog.layout';

export default viewBundle(
  {
    SmallSettlementDialog: smallSettlementDialog,
    RankSmallSettlementDialog: [rankSmallSettlementDialog, { sheets: ['ranks'] }],
  },
  { sheets: ['table', 'tiles', 'numbers', 'settlement', 'given-up'] },
);
