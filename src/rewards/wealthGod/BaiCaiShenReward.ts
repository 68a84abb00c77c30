import { Component, type Label } from '../../engine';
import type { BonusCmd } from '../../net/messages';

/** What the god gives at one level. */
export class BaiCaiShenReward extends Component {
  multipleLabel: Label | null = null;
  propOneLabel!: Label;
  /** The multiplied amount. An entry without it shows only the plain one. */
  multipleAwards: Label | null = null;

  bindData(point: BonusCmd.BonusInfo | null | undefined, multiple: number): void {
    const prop = point?.award[0];
    if (!prop) {
      this.propOneLabel.string = '';
      return;
    }
    if (this.multipleLabel) this.multipleLabel.string = String(multiple);
    this.propOneLabel.string = this.multipleAwards ? `${prop.count}金豆x${multiple}` : String(prop.count);
    if (this.multipleAwards) this.multipleAwards.string = String(prop.count * multiple);
  }
}
