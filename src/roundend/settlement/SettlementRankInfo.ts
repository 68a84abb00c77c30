import { GameConfig } from '../../core/config/GameConfig';
import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import type { ProgressAnim } from '../../core/ui/effect/ProgressAnim';
import { showTier } from '../../core/ui/showTier';
import type { SetSpriteByFrame } from '../../core/ui/widget/SetSpriteByFrame';
import { Component, type Label, type Sprite } from '../../engine';
import { CmdType } from '../../net/CmdType';
import type { RoomCmd } from '../../net/messages';
import { isOwnSeatState } from '../revive/giveUp/giveUp';

/** Seconds that the old score can be read before the bar moves. */
const LOOK = 0.5;

/** What the round has changed for the player's tier of the ranked season. */
export class SettlementRankInfo extends Component {
  // Linked by the prefab.
  icon!: Sprite;
  /** The tier's name, as a picture. */
  txt!: SetSpriteByFrame;
  progress!: Sprite;
  progressAnim!: ProgressAnim;
  progressLabel!: Label;

  #tiers!: News<RoomCmd.GetQualifyingLevelInfoResult>;

  override start(): void {
    this.#tiers = new News(DataEnum.GET_QUALIFYING_LEVEL_INFO_RESULT);
    // What an earlier round has left there is no news.
    this.#tiers.arrived();
    this.#ask();
  }

  override update(): void {
    const tier = this.#tiers.arrived() && this.#tiers.value;
    if (!tier) return;
    this.icon.frame = null;
    showTier(this.icon, tier.currentLevel, 'large');
    this.txt.bindData(tier.currentLevel);
    this.#showScore(tier);
  }

  /** While the table still waits for the seat, its round has not been counted. */
  #ask(): void {
    if (isOwnSeatState(SeatStateEnum.WAIT_RECHARGE)) this.scheduleOnce(() => this.#ask());
    else appContext.networkManager.send(appContext.cmdBuilder.createCmd(CmdType.GET_QUALIFYING_LEVEL_INFO));
  }

  #showScore(tier: RoomCmd.GetQualifyingLevelInfoResult): void {
    const { levelScoreBeforeSettlement: before, levelScoreAfterSettlement: after } = tier;
    if (tier.currentLevel >= GameConfig.MAX_RANK) {
      this.progressLabel.string = String(after);
      this.progress.fill = 1;
      return;
    }
    this.progressLabel.string = `${after}/${tier.nextLevelScore}`;
    // The server may leave the goal out.
    const share = (score: number) => (tier.nextLevelScore > 0 ? score / tier.nextLevelScore : 0);
    if (share(before) === share(after)) this.progress.fill = share(after);
    else this.progressAnim.bindData(share(before), share(after), LOOK);
  }
}
