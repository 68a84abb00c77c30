import { viewBundle } from '../../core/ui/viewBundle';
import { rankSettlementDialog, settlementDialog } from './SettlementDialog.layout';

export default viewBundle(
  { SettlementDialog: settlementDialog, RankSettlementDialog: [rankSettlementDialog, { sheets: ['ranks'] }] },
  { sheets: ['glow', 'table', 'tiles', 'numbers', 'settlement'], brush: true },
);
