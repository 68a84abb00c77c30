/*
 * Ties the five ranking views to their prefabs, each with the picture sheets that it names.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { rankAwardDialog } from './RankAwardDialog.layout';
import { rankingListDialog } from './RankingListDialog.layout';
import { rankingPanel } from './RankingPanel.layout';
import { seasonUpdateAwardDialog, seasonUpdateDialog } from './seasonUpdate.layout';

/**
 * The keys of the two season dialogs carry the prefix `season_update/`, while `Views` lists them
 * under the bare class name.
 */
export default viewBundle({
  RankingPanel: [rankingPanel, { sheets: ['season', 'ranks', 'glow'] }],
  RankingListDialog: [rankingListDialog, { sheets: ['season', 'ranks', 'numbers-more'] }],
  RankAwardDialog: [rankAwardDialog, { sheets: ['ranks'] }],
  'season_update/SeasonUpdateDialog': [seasonUpdateDialog, { sheets: ['new-season', 'glow'] }],
  'season_update/SeasonUpdateAwardDialog': [seasonUpdateAwardDialog, { sheets: ['glow'] }],
});
