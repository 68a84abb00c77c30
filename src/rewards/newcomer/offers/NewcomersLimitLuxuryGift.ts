/*
 * Deals the offers out to two groups of cells by their type, in the order in which they came. An
 * offer of another type is left out.
 */
import { RechargeType } from '../../../core/enums/RechargeType';
import { Component } from '../../../engine';
import type { RechargeCmd } from '../../../net/messages';
import { fillCells } from '../../claim/fillCells';
import type { NewcomersLimitLuxuryGiftItem } from './NewcomersLimitLuxuryGiftItem';

/** What newcomers can buy for less. */
export class NewcomersLimitLuxuryGift extends Component {
  monthCardItems: NewcomersLimitLuxuryGiftItem[] = [];
  firstRechargeItems: NewcomersLimitLuxuryGiftItem[] = [];

  bindData(offers: readonly RechargeCmd.Recharge[] | null | undefined, canBuyFirstGift: boolean): void {
    // Without a list the cells keep what they show. An empty list goes on and reaches fillCells
    // for both groups.
    if (!offers) return;
    const fill = (cells: NewcomersLimitLuxuryGiftItem[], kind: RechargeType) => {
      const ofKind = offers.filter(({ type }) => type === kind);
      fillCells(cells, ofKind, (cell, offer) => cell.bindData(offer, canBuyFirstGift));
    };
    fill(this.monthCardItems, RechargeType.MONTH_CARD);
    fill(this.firstRechargeItems, RechargeType.FIRST_RECHARGE);
  }
}
