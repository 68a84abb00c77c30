import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { UIEnum } from '../../../core/enums/UIEnum';
import { BaseUI } from '../../../core/ui/BaseUI';
import type { Node } from '../../../engine';
import type { RechargeCmd } from '../../../net/messages';
import { yuanOf } from '../reviveReports';
import { giveUp } from './giveUp';
import type { ReviveGiveUpUI } from './ReviveGiveUpUI';

/** Asks a player who turns down the gifts whether to give up the round, and shows what it could still bring. */
export class ReviveGiveUpDialog extends BaseUI {
  // Linked by the prefab: for a hand that waits for a win, and for any other.
  giveUpUI!: ReviveGiveUpUI;
  noTingUI!: Node;

  isTing = false;
  recharge: RechargeCmd.Recharge | null = null;

  bindData(recharge: RechargeCmd.Recharge | null = null): void {
    this.recharge = recharge;
    const seat = gameContext.gameDataHelper.getMineSeatData();
    if (!seat) return;
    this.isTing = seat.tingList.length > 0;
    this.giveUpUI.node.active = this.isTing;
    this.noTingUI.active = !this.isTing;
    if (this.isTing) this.giveUpUI.bindData(seat.tingList);
    this.#report(RoundStatisticsEnum.REVIVE_GIVE_UP_DIALOG_SHOW_SUCCESS);
  }

  /** Which gift was turned down, and with which hand. */
  get reviveGiveUpDetail(): string {
    return this.recharge ? `${yuanOf(this.recharge)}元_${this.isTing ? '已听牌' : '未听牌'}` : '';
  }

  /** The gifts are still there below. */
  clickRecharge(): void {
    this.#report(RoundStatisticsEnum.REVIVE_GIVE_UP_DIALOG_CLICK_BUY);
    this.#hide();
  }

  clickGiveUp(): void {
    this.#report(RoundStatisticsEnum.REVIVE_GIVE_UP_DIALOG_CLICK_GIVE_UP);
    // The gifts below go first, and the settlement follows at once: neither they nor the table come back for a moment.
    appContext.uiMgr.hideUI(UIEnum.SINGLE_RESURGENCE_DIALOG);
    appContext.uiMgr.hideUI(UIEnum.RESURGENCE_DIALOG);
    giveUp();
    this.#hide();
  }

  clickClose(): void {
    this.#report(RoundStatisticsEnum.REVIVE_GIVE_UP_DIALOG_CLICK_CLOSE);
    this.#hide();
  }

  #report(event: string): void {
    appContext.statisticsMgr.sendEvent(event, { reviveGiveUp: this.reviveGiveUpDetail });
  }

  #hide(): void {
    appContext.uiMgr.hideUI(UIEnum.REVIVE_GIVE_UP_DIALOG);
  }
}

declare global {
  interface Views {
    ReviveGiveUpDialog: ReviveGiveUpDialog;
  }
}
