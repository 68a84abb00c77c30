/*
 * Switches between the leaderboard and the past seasons. A page is opened from code through
 * bindData or by a tab's check handler; either way one list is shown, which sends its request, and
 * the other hidden.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import type { Toggle, ToggleGroup } from '../../engine';
import type { RankHistoryList } from './RankHistoryList';
import type { RankItemList } from './RankItemList';
import { RankListEnum } from './RankListEnum';

/** The leaderboard and the player's past seasons. Each page asks the server whenever it is turned to. */
export class RankingListDialog extends BaseUI {
  // Linked by the prefab.
  tabs!: ToggleGroup;
  rankList!: RankItemList;
  historyList!: RankHistoryList;

  bindData(page: RankListEnum): void {
    // The page number doubles as the index of its tab.
    const tab = this.tabs.items[page];
    tab.isChecked = true;
    // Called directly, so the page shows whether or not setting isChecked calls the handler.
    if (page === RankListEnum.LIST) this.checkRankList(tab);
    else this.checkRankHistory(tab);
  }

  checkRankList(tab: Toggle): void {
    // A tab that has just lost its check changes nothing.
    if (!tab.isChecked) return;
    this.rankList.show();
    this.historyList.hide();
  }

  checkRankHistory(tab: Toggle): void {
    if (!tab.isChecked) return;
    this.rankList.hide();
    this.historyList.show();
  }

  clickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.RANKING_LIST_DIALOG, this);
  }
}

declare global {
  interface Views {
    RankingListDialog: RankingListDialog;
  }
}
