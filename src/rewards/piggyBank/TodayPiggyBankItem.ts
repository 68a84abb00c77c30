/*
 * Runs one slot of today's row, from showing its amount to claiming it. bindData picks one of
 * three nodes to show and remembers the slot's number, which clickGain sends to the server. The
 * answer switches the slot to its claimed mark.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { PiggyBankStatusEnum } from '../../core/enums/PiggyBankStatusEnum';
import { SubscribeEnum } from '../../core/enums/SubscribeEnum';
import { isValid, type Node } from '../../engine';
import { ask } from '../../net/ask';
import type { HallCmd } from '../../net/messages';
import { sendEvent } from '../welfare/reports';
import { PiggyBankItem } from './PiggyBankItem';

/** What was saved yesterday, and can be taken. */
export class TodayPiggyBankItem extends PiggyBankItem {
  gainBtn!: Node;
  gainedBtn!: Node;

  /** The number of the slot, from 1. */
  type = 0;
  /**
   * Set by the dialog for the first slot only, and only if the reminder was not offered on
   * opening.
   */
  asksToSubscribe = false;

  bindData(entry: HallCmd.TodayPiggyBankInfo | null | undefined, asksToSubscribe = false): void {
    const holdsBeans = this.showAmount(entry?.reward);
    // The status goes before the amount: a slot already taken shows its mark even if the entry
    // still names beans.
    if (entry?.status === PiggyBankStatusEnum.GAINED) this.#showOnly(this.gainedBtn);
    else this.#showOnly(holdsBeans ? this.gainBtn : this.noneRewardBtn);
    // A missing entry has been shown as empty by now, and the number and the flag keep their
    // former values.
    if (!entry) return;
    this.type = entry.type;
    this.asksToSubscribe = asksToSubscribe;
  }

  clickGain(): void {
    sendEvent('存钱罐_点击领取');
    // Comes before the request, while the tap is still being handled; the answer arrives too late
    // for the host to allow it.
    if (this.asksToSubscribe) appContext.subscribeMgr.requestSubscribe(SubscribeEnum.PIGGY_BANK);
    ask<HallCmd.AcqPiggyBankRewardResult>(
      appContext.cmdBuilder.createAcqPiggyBankReward(this.type),
      DataEnum.ACQ_PIGGY_BANK_REWARD_RESULT,
      ({ unreceivedProps }) => {
        if (unreceivedProps) {
          sendEvent('存钱罐_获得奖励');
          appContext.queueDialogHelper.showAcqUnreceivedDialog(unreceivedProps);
        }
        // The player may have closed the dialog before the answer came.
        if (isValid(this)) this.#showOnly(this.gainedBtn);
      },
    );
  }

  #showOnly(shown: Node): void {
    for (const node of [this.noneRewardBtn, this.gainBtn, this.gainedBtn]) node.active = node === shown;
  }
}
