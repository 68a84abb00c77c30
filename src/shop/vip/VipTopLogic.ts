/*
 * Fills one variant of the progress band from the server's record and the config of the player's
 * level. Below the top it tells how much must still be paid for the next level; at level 0 and at
 * the top it tells only what each yuan brings, and the rate line is emptied.
 */
import { Component, type Label, type RichText, type Sprite } from '../../engine';
import type { GameCmd } from '../../net/messages';

/** `needExp` of the highest level. */
const TOP = -1;

const words = (text: string): string => `<color=#ffffff>${text}</color>`;
const amount = (text: string): string => `<color=#ffdd6e>${text}</color>`;

/** How far it is to the next level. */
export class VipTopLogic extends Component {
  progressSprite!: Sprite;
  progressLabel!: Label;
  richText!: RichText;
  rateLabel!: Label;
  /** On the button for a video, where there is one. */
  videoLabel: Label | null = null;

  /** `own` is the player's level. */
  bindData({ videoExp, rechargeExp }: GameCmd.GetVipInfoResult, own: GameCmd.VipConfigData): void {
    const { level, needExp } = own;
    const experience = appContext.userHelper.getCurVipExp();
    const isTop = needExp === TOP;
    if (this.videoLabel) this.videoLabel.string = `经验+${videoExp}`;
    // At the top `needExp` is a marker, not an amount, so dividing by it would give a negative
    // fill.
    this.progressSprite.fill = isTop ? 0 : experience / needExp;
    this.progressLabel.string = isTop ? String(experience) : `${experience}/${needExp}`;
    if (level === 0 || isTop) {
      this.richText.string =
        words('每消费') + amount('1元') + words('可以获得') + amount(`${rechargeExp}VIP`) + words('经验');
      this.rateLabel.string = '';
      return;
    }
    // Rounded up, as a smaller sum would fall short: with 250 of 1000 points and 100 per yuan, 7.5
    // becomes 8.
    const yuan = Math.ceil((needExp - experience) / rechargeExp);
    this.richText.string =
      words('再充值') + amount(`${yuan}元`) + words(',即可升级到') + amount(`VIP${level + 1}`);
    this.rateLabel.string = `1元=${rechargeExp}VIP经验`;
  }
}
