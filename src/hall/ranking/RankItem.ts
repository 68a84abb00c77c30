/*
 * Fills a leaderboard row for a listed player or for the player's own place. bindData sets the
 * look and the award, then leaves the cells that both kinds of row have to bindMineData. The own
 * row is filled through bindMineData alone, so it needs no look arrays and no award parts.
 */
import { BaseReuseItem } from '../../core/ui/list/BaseReuseItem';
import { type Face, showFace } from '../../core/ui/showFace';
import { showTier } from '../../core/ui/showTier';
import { StringExtension } from '../../core/util/StringExtension';
import { StringUtil } from '../../core/util/StringUtil';
import type { Label, Sprite, SpriteFrame } from '../../engine';
import type { HallCmd } from '../../net/messages';

/**
 * The last place shown as a number: 200 reads "200", while 201 reads 未上榜.
 */
const LAST_LISTED = 200;
const LAST_ON_TOP = 3;

/** One player on the leaderboard. */
export class RankItem extends BaseReuseItem<HallCmd.RankingListData> implements Face {
  // Linked by the prefab.
  background!: Sprite;
  orderLabel!: Label;
  avatar!: Sprite;
  nameLabel!: Label;
  rankIcon!: Sprite;
  scoreLabel!: Label;
  awardIcon!: Sprite;
  awardLabel!: Label;
  /** Each for the first three places, and for the others. */
  awardFrames: Array<SpriteFrame | null> = [];
  orderFonts: string[] = [];
  backgroundFrames: Array<SpriteFrame | null> = [];

  defaultAvatar = null;
  avatarUrl: string | null = null;

  override bindData(row: HallCmd.RankingListData): void {
    super.bindData(row);
    // Picks the entry in the three look arrays: place 3 gives 0, place 4 gives 1. Each array needs
    // both entries.
    const look = row.order <= LAST_ON_TOP ? 0 : 1;
    // Set on every bind, since a reused row may have held a place with the other look.
    this.awardIcon.frame = this.awardFrames[look];
    this.orderLabel.font = this.orderFonts[look];
    this.background.frame = this.backgroundFrames[look];
    this.awardLabel.string = StringExtension.getCnSimpleNumber(row.levelAwardMoney);
    this.bindMineData(row.order, row.level, row.nickname, row.headIcon, row.levelScore);
  }

  /** The player's own row keeps its look and names no award. */
  bindMineData(order: number, level: number, nickname: string, headIcon: string, score: number): void {
    this.orderLabel.string = order > LAST_LISTED ? '未上榜' : String(order);
    this.scoreLabel.string = String(score);
    this.nameLabel.string = StringUtil.formatNickname(nickname);
    showTier(this.rankIcon, level, 'row');
    showFace(this, headIcon);
  }
}
