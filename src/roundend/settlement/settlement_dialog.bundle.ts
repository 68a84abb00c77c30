/*
 * Bundles the three settlement dialogs with the picture sheets and the brush they share; the
 * ranked one alone adds the sheet with the ranks.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { friendSettlementDialog } from '../friends/FriendSettlementDialog.layout';
import { rankSettlementDialog, settlementDialog } from './SettlementDialog.layout';

export default viewBundle(
  {
    SettlementDialog: settlementDialog,
    FriendSettlementDialog: friendSettlementDialog,
    RankSettlementDialog: [rankSettlementDialog, { sheets: ['ranks'] }],
  },
  { sheets: ['glow', 'table', 'tiles', 'numbers', 'settlement', 'results'], brush: true },
);
