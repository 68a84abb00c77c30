/*
 * Asks for the leaderboard whenever it is shown and fills it when the answer arrives. The reply
 * brings the rows and the player's own place; the rest of the own row comes from the stored user.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { BaseReuseList } from '../../core/ui/list/BaseReuseList';
import type { Node } from '../../engine';
import type { HallCmd, UserCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { Inquiry } from './Inquiry';
import type { RankItem } from './RankItem';

/** The leaderboard of the season, with the player's own row below it. */
export class RankItemList extends BaseReuseList<HallCmd.RankingListData> {
  /** Shows with the first answer, which brings its place. */
  mineRank!: RankItem;
  noPlayers!: Node;
  #inquiry: Inquiry<HallCmd.GetRankingListInfoResult> | null = null;

  show(): void {
    this.node.active = true;
    const request = appContext.cmdBuilder.createGetRankingListInfo();
    this.#inquiry = new Inquiry(request, DataEnum.GET_RANKING_LIST_INFO_RESULT);
  }

  hide(): void {
    this.node.active = false;
  }

  bindMine(order: number): void {
    const user = stored<UserCmd.User>(DataEnum.USER);
    // Without a stored user the own row isn't switched on.
    if (!user) return;
    this.mineRank.node.active = true;
    this.mineRank.bindMineData(order, user.qLevel, user.nickname, user.headIcon, user.qScore);
  }

  override onUpdate(): void {
    const reply = this.#inquiry?.takeReply();
    // Ends most frames here, as takeReply gives each answer only once.
    if (!reply) return;
    this.bindMine(reply.mineOrder);
    // An empty leaderboard is still an answer: the own row is bound and the notice takes the place
    // of the rows.
    this.noPlayers.active = reply.rankingListData.length === 0;
    // Sorted by place on a copy, the first place on top.
    this.initData([...reply.rankingListData].sort((a, b) => a.order - b.order));
  }
}
