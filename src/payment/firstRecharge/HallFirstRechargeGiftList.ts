import { Component } from '../../engine';
import type { RechargeCmd } from '../../net/messages';
import type { HallFirstRechargeGiftItem } from './HallFirstRechargeGiftItem';

/** The gifts side by side, by their codes. */
export class HallFirstRechargeGiftList extends Component {
  itemList: HallFirstRechargeGiftItem[] = [];

  /** Sorts the caller's own list. */
  bindData(gifts: RechargeCmd.Recharge[]): void {
    gifts.sort((a, b) => a.code - b.code);
    for (const [i, gift] of gifts.entries()) this.itemList[i]?.bindData(gift);
  }
}
