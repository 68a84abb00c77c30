import { Component, type Label } from '../../engine';
import type { UserCmd } from '../../net/messages';
import { type HallFirstRechargeGiftAward, showAwards } from './HallFirstRechargeGiftAward';

/** What the treasure box holds: the rewards of the cheaper gifts, on top of the one that it comes with. */
export class HallFirstRechargeGiftBox extends Component {
  awards: HallFirstRechargeGiftAward[] = [];
  priceLabels: Label[] = [];

  /** The prices are in yuan. */
  bindData(props: UserCmd.Props[], prices: number[]): void {
    showAwards(this.awards, props);
    this.priceLabels.forEach((label, i) => {
      label.string = String(prices[i] ?? '');
    });
  }

  clickClose(): void {
    this.node.active = false;
  }
}
