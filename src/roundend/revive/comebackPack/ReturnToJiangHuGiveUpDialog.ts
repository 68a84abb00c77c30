/*
 * Asks before the round is given up and offers the same pack again. The pack dialog opens it and
 * passes everything through bindData, so nothing is requested from the server to show it. Buying
 * runs through the parent's payMoney or payDiamonds and ends in endOffer, which hides both
 * dialogs. Giving up, by the button or by the time, goes through sendGiveUp, and a plain close
 * hides only this dialog.
 */
import { QuibNewUserEventCodeEnum } from '../../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { UIEnum } from '../../../core/enums/UIEnum';
import type { Label, Node } from '../../../engine';
import type { RechargeCmd } from '../../../net/messages';
import { countRound } from '../../settlement/countRound';
import { reportGivenUp, showSmallSettlement } from '../giveUp/giveUp';
import { ReviveGiveUpUI } from '../giveUp/ReviveGiveUpUI';
import { ComebackPackDialog } from './ComebackPackDialog';

/** What a hand that waits for a win could still bring. */
export class ReturnToJiangHuGiveUpUI extends ReviveGiveUpUI {}

/** Asks a player who turns down the comeback pack whether to give up the round, and sells the pack once more. */
export class ReturnToJiangHuGiveUpDialog extends ComebackPackDialog {
  // Linked by the prefab: for a hand that waits for a win, and for any other.
  giveUpUI!: ReturnToJiangHuGiveUpUI;
  timeLimit!: Label;
  noTingUI!: Node;
  noTingTimeLimit!: Label;
  buyButtonLabel!: Label;

  canExchange = false;
  isTing = false;

  override onShow(): void {
    countRound(QuibNewUserEventCodeEnum.BROKEN_WAIVE_NOTARIZE_DISPLAY_ROUND_);
  }

  /**
   * The recharge has to be stored before the button text, which reads the price from it, and
   * isTing before the reports, whose detail names the hand.
   */
  bindData(
    canExchange: boolean,
    recharge: RechargeCmd.Recharge | null,
    seconds: number,
    isFirst: boolean,
    diamonds: number,
  ): void {
    this.canExchange = canExchange;
    this.recharge = recharge;
    this.isFirstPreferentialRecharge = isFirst;
    // With 60 diamonds to pay it reads "60钻石购买", with a recharge of 6 yuan "¥6购买".
    this.buyButtonLabel.string = canExchange ? `${diamonds}钻石购买` : `¥${this.price}购买`;
    const seat = gameContext.gameDataHelper.getMineSeatData();
    // A missing seat and an empty list both give false.
    this.isTing = Boolean(seat?.tingList.length);
    this.giveUpUI.node.active = this.isTing;
    // With a seat exactly one of the two panels is on. Without one both are off, and nothing is
    // left to fill in.
    this.noTingUI.active = Boolean(seat) && !this.isTing;
    if (!seat) return;
    this.giveUpUI.bindData(seat.tingList);
    this.startCountdown(seconds);
    this.#report(RoundStatisticsEnum.RETURN_TO_JIANG_HU_GIVE_UP_SHOW_SUCCESS);
    this.#reportStep('show');
  }

  /** Which pack was turned down, and with which hand. */
  get reviveGiveUpDetail(): string {
    return this.recharge ? `${this.price}元_${this.isTing ? '已听牌' : '未听牌'}_${this.variant}` : '';
  }

  /**
   * The click is reported for both ways of paying. The money way adds its own reports in
   * uploadQuibPayCallback.
   */
  clickRecharge(): void {
    if (this.isClosing) return;
    this.#report(RoundStatisticsEnum.RETURN_TO_JIANG_HU_GIVE_UP_CLICK_BUY);
    if (this.canExchange) this.exchange();
    else this.pay();
  }

  pay(): void {
    if (!this.recharge) return;
    this.uploadQuibPayCallback();
    this.payMoney(() => this.uploadQuibPaySuccessCallback());
  }

  /**
   * The callback runs when the player confirms the props, so the reward is not reported for an
   * exchange that brought none.
   */
  exchange(): void {
    this.payDiamonds(() => this.#report(RoundStatisticsEnum.RETURN_TO_JIANG_HU_GIVE_UP_GET_REWARD));
  }

  /**
   * sendGiveUp ends in hide, so the guard stops a second press from sending a second message to
   * the server.
   */
  clickGiveUp(): void {
    if (this.isClosing) return;
    this.#report(RoundStatisticsEnum.RETURN_TO_JIANG_HU_GIVE_UP_CLICK_GIVE_UP);
    this.#reportStep('click_giveUp');
    this.sendGiveUp();
    this.uploadGiveUpStatistics();
  }

  /** The pack is still there below. */
  clickClose(): void {
    countRound(QuibNewUserEventCodeEnum.BROKEN_WAIVE_NOTARIZE_CLICK_CLOSE_ROUND_);
    this.#report(RoundStatisticsEnum.RETURN_TO_JIANG_HU_GIVE_UP_CLICK_CLOSE);
    this.#reportStep('close');
    this.hide(UIEnum.RETURN_TO_JIANG_HU_GIVE_UP_DIALOG);
  }

  /**
   * The message goes out first, then the offers disappear, then the settlement comes up, and this
   * dialog is hidden at the very end. Until then it covers the table.
   */
  sendGiveUp(isTimeUp = false): void {
    const { networkManager, cmdBuilder, uiMgr } = appContext;
    networkManager.send(cmdBuilder.createGiveUp(isTimeUp));
    // The gift dialogs are hidden along with the pack, so that no offer stays open under the
    // settlement.
    uiMgr.hideUI(UIEnum.RETURN_TO_JIANG_HU_DIALOG);
    uiMgr.hideUI(UIEnum.SINGLE_RESURGENCE_DIALOG);
    uiMgr.hideUI(UIEnum.RESURGENCE_DIALOG);
    // Last, so that the bright table doesn't come back for a moment.
    this.displaySmallSettlement();
    this.endOffer();
  }

  displaySmallSettlement(): void {
    showSmallSettlement();
  }

  uploadGiveUpStatistics(): void {
    reportGivenUp();
  }

  /**
   * These payEvent names are also sent by ResurgenceItem. The detail differs, so keep it when
   * changing either.
   */
  uploadQuibPayCallback(): void {
    appContext.statisticsMgr.payEvent(
      RoundStatisticsEnum.ROOM_RESURGENCE_DIALOG_CLICK_RECEIVE,
      this.reviveGiveUpDetail,
    );
    this.#reportStep('click_buy');
    countRound(QuibNewUserEventCodeEnum.BROKEN_WAIVE_NOTARIZE_CLICK_RECHARGE_ROUND_);
  }

  uploadQuibPaySuccessCallback(): void {
    appContext.statisticsMgr.payEvent(
      RoundStatisticsEnum.ROOM_RESURGENCE_DIALOG_GET_AWARD,
      this.reviveGiveUpDetail,
    );
    this.#report(RoundStatisticsEnum.RETURN_TO_JIANG_HU_GIVE_UP_GET_REWARD);
  }

  /** The pack below goes first: it must not be free to be pressed, not even for a frame. */
  protected endOffer(): void {
    appContext.uiMgr.hideUI(UIEnum.RETURN_TO_JIANG_HU_DIALOG);
    this.hide(UIEnum.RETURN_TO_JIANG_HU_GIVE_UP_DIALOG);
  }

  /**
   * Writes both labels without asking which panel is on, so the order of bindData and the
   * countdown doesn't matter here.
   */
  protected showTime(seconds: number): void {
    for (const label of [this.timeLimit, this.noTingTimeLimit]) label.string = String(seconds);
  }

  /**
   * The true marks the giving up as caused by the time. The pack below needs no call of its own,
   * since sendGiveUp hides it.
   */
  protected onTimeUp(): void {
    this.sendGiveUp(true);
  }

  #report(event: string): void {
    appContext.statisticsMgr.sendEvent(event, { reviveGiveUp: this.reviveGiveUpDetail });
  }

  /**
   * Named apart from the pack's steps by "giveUp": a close at 6 yuan is
   * "returnTo_jianghu_giveUp_close_6".
   */
  #reportStep(step: string): void {
    appContext.statisticsMgr.addQuibIndividualBehavior(`returnTo_jianghu_giveUp_${step}_${this.price}`);
  }
}

declare global {
  interface Views {
    ReturnToJiangHuGiveUpDialog: ReturnToJiangHuGiveUpDialog;
  }
}
