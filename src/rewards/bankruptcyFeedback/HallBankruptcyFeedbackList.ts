/*
 * Sorts the relief entries by their count and hands each to the cell at that rank.
 */
import { Component } from '../../engine';
import type { HallCmd } from '../../net/messages';
import type { HallBankruptcyFeedbackItem } from './HallBankruptcyFeedbackItem';

export class HallBankruptcyFeedbackList extends Component {
  itemList: HallBankruptcyFeedbackItem[] = [];

  bindData(entries: readonly HallCmd.ReliefAwards[]): void {
    // Sorts a copy, since `sort` works in place and the caller's array is read-only here.
    const sorted = [...entries].sort((a, b) => a.count - b.count);
    // Entries beyond the last cell are skipped, and cells beyond the last entry are left
    // untouched.
    for (const [i, entry] of sorted.entries()) this.itemList[i]?.bindData(entry);
  }
}
