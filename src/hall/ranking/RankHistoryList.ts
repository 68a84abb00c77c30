/*
 * Shows the present season from the store at once and the past ones when the server's answer
 * arrives. show sends the request, and onUpdate looks for the answer.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { BaseReuseList } from '../../core/ui/list/BaseReuseList';
import type { Node } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { Inquiry } from './Inquiry';
import type { RankHistoryItem } from './RankHistoryItem';

/** The player's past seasons, with the present one below them. */
export class RankHistoryList extends BaseReuseList<HallCmd.HistoryLevelData> {
  mineRank!: RankHistoryItem;
  noHistory!: Node;
  #inquiry: Inquiry<HallCmd.GetHistoryLevelInfoResult> | null = null;

  show(): void {
    this.node.active = true;
    const request = appContext.cmdBuilder.createGetHistoryLevelInfo();
    this.#inquiry = new Inquiry(request, DataEnum.GET_HISTORY_LEVEL_INFO_RESULT);
    this.bindMine();
  }

  hide(): void {
    this.node.active = false;
  }

  bindMine(): void {
    const season = stored<HallCmd.GetQualifyingInfoResult>(DataEnum.GET_QUALIFYING_INFO_RESULT);
    // Without a stored season the row keeps what it showed before.
    if (season) this.mineRank.bindMineData(season.qNumber, season.currentLevel);
  }

  override onUpdate(): void {
    const seasons = this.#inquiry?.takeReply()?.historyLevelData;
    // Null means no new answer in this frame. An empty array passes, and brings up the noHistory
    // notice.
    if (!seasons) return;
    this.noHistory.active = seasons.length === 0;
    // A sorted copy, the oldest season first, which leaves the reply's own order alone.
    this.initData([...seasons].sort((a, b) => a.qNumber - b.qNumber));
  }
}
