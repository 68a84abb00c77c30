/*
 * Shows one slot of the row that is still filling: either the note that it opens tomorrow or the
 * empty veil, whichever the amount calls for. Nothing can be claimed here.
 */
import type { Node } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { PiggyBankItem } from './PiggyBankItem';

/** What is being saved today. */
export class TomorrowPiggyBankItem extends PiggyBankItem {
  tomorrowBtn!: Node;

  bindData(entry: HallCmd.TomorrowPiggyBankInfo | null | undefined): void {
    const holdsBeans = this.showAmount(entry?.reward);
    this.tomorrowBtn.active = holdsBeans;
    this.noneRewardBtn.active = !holdsBeans;
  }
}
