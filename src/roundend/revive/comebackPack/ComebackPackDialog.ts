/*
 * Sells the pack for money or for diamonds on behalf of the dialogs that extend it. payMoney
 * reports the click, hands the recharge to the payment helper and, once paid, reports again and
 * calls endOffer. payDiamonds asks the server for an exchange and leaves it to the confirmation in
 * the props dialog to end the offer. A subclass must fill recharge first, because the price in the
 * reports is derived from it. The static #buyer is shared by the dialogs, so an exchange begun in
 * one pauses the other too.
 */
import {
  QuibEventEnum,
  QuibGiftTypeEnum,
  QuibNewUserEventCodeEnum,
  QuibRechargeGiftEnum,
  TableEventDataEnum,
} from '../../../core/analytics/QuibEventEnum';
import { UserBehaviorTypeEnum } from '../../../core/analytics/UserBehaviorTypeEnum';
import { DataEnum } from '../../../core/enums/DataEnum';
import { PayRechargeTypeEnum } from '../../../core/enums/PayRechargeTypeEnum';
import { ReviveTypeCode } from '../../../core/enums/ReviveTypeCode';
import { UIEnum } from '../../../core/enums/UIEnum';
import { open } from '../../../core/ui/views';
import { isValid } from '../../../engine';
import { askPaid } from '../../../net/ask';
import type { RechargeCmd, RoomCmd } from '../../../net/messages';
import { countOffer } from '../../../payment/offers/offerReports';
import { countRound } from '../../settlement/countRound';
import { OfferDialog } from '../OfferDialog';
import { reportRevive, reportReviveBehaviour, yuanOf } from '../reviveReports';

/**
 * The comeback pack is sold by two dialogs, of which one may lie on the other: the offer, and the question before
 * giving up. They count down the same time.
 */
export abstract class ComebackPackDialog extends OfferDialog {
  /** The one in which the player is paying in diamonds, or has done so: time stands still for both. */
  static #buyer: ComebackPackDialog | null = null;

  recharge: RechargeCmd.Recharge | null = null;
  isFirstPreferentialRecharge = false;

  #isClosing = false;

  /** The player has the pack, or cannot have it. */
  protected abstract endOffer(): void;

  override get isBusy(): boolean {
    return this.isPaused || super.isBusy;
  }

  /**
   * Asked by isValid and not by a null check alone, because #buyer is not cleared after a
   * successful exchange.
   */
  protected override get isPaused(): boolean {
    return isValid(ComebackPackDialog.#buyer);
  }

  /** In yuan. */
  get price(): number {
    return yuanOf(this.recharge);
  }

  /** Its buttons still feel a finger for some frames. */
  protected get isClosing(): boolean {
    return this.#isClosing;
  }

  protected get variant(): string {
    return this.isFirstPreferentialRecharge ? '首充' : '非首充';
  }

  /**
   * The one place that sets the flag, and nothing sets it back. Button handlers that ask isClosing
   * therefore do nothing from here on.
   */
  protected hide(name: UIEnum): void {
    this.#isClosing = true;
    this.stopCountdown();
    appContext.uiMgr.hideUI(name, this);
  }

  protected payMoney(onPaid: (recharge: RechargeCmd.Recharge) => void): void {
    const { recharge } = this;
    if (!recharge) return;
    const { paymentHelper, statisticsMgr } = appContext;
    // Read at the click, so that the purchase is filed under the video of that moment, whatever is
    // current when the payment ends.
    const videoId = gameContext.gameDataHelper.getVideoID() ?? '';
    reportRevive(QuibEventEnum.RECHARGE_CLICK, recharge);
    statisticsMgr.addRechargeGiftEventData(
      QuibRechargeGiftEnum.REVIVE,
      QuibRechargeGiftEnum.CLICK,
      this.price,
    );
    paymentHelper.pay(recharge, PayRechargeTypeEnum.RETURN_JIANG_HU, () => {
      countRound(QuibNewUserEventCodeEnum.BROKEN_RECEIVE_ROUND_);
      reportRevive(QuibEventEnum.RECHARGE_RECEIVE, recharge);
      reportSituation(TableEventDataEnum.RECHARGE);
      statisticsMgr.addVideoIdQueryData(recharge.name, videoId);
      // Must run before isFirstRecharge is set below: the pack's handler still reads the old value
      // to decide whether to keep the recharge's name.
      onPaid(recharge);
      gameContext.gameDataHelper.isFirstRecharge = true;
      paymentHelper.payUserRouteExperienceEvent(undefined, ReviveTypeCode.RESURGENCE_GOOD_BUY);
      this.endOffer();
    });
  }

  protected payDiamonds(onTaken: (() => void) | null): void {
    countOffer(QuibGiftTypeEnum.REVIVE, this.price, QuibEventEnum.RECHARGE_CLICK);
    // Set before the request goes out, so that the time cannot run out while the answer is on its
    // way.
    ComebackPackDialog.#buyer = this;
    // The pack counts as received only when the props dialog calls this, not when the server
    // answers.
    const onConfirm = () => {
      reportReviveBehaviour(UserBehaviorTypeEnum.RECEIVE, this.price);
      countOffer(QuibGiftTypeEnum.REVIVE, this.price, QuibEventEnum.RECHARGE_EXCHANGE);
      reportSituation(TableEventDataEnum.EXCHANGE);
      onTaken?.();
      if (isValid(this)) this.endOffer();
    };
    askPaid<RoomCmd.ChongChuJiangHuDiamondsExchangeInfoResult>(
      appContext.cmdBuilder.createChongChuJiangHuDiamondsExchangeInfo(),
      DataEnum.CHONG_CHU_JIANG_HU_DIAMONDS_EXCHANGE_INFO_RESULT,
      ({ unreceivedProps }) => {
        if (unreceivedProps) open(UIEnum.ACQUIRE_UNRECEIVED_PROPS_DIALOG, [unreceivedProps, onConfirm]);
        else {
          LogUtil.log('no props in the exchange');
          // Nothing was handed over, so both dialogs stop being paused.
          ComebackPackDialog.#buyer = null;
        }
      },
      () => isValid(this) && this.endOffer(),
    );
  }
}

export function reportSituation(what: TableEventDataEnum): void {
  // Without a situation code nothing is uploaded.
  const situation = gameContext.gameDataHelper.getBrokenSituationCode();
  if (situation) appContext.statisticsMgr.uploadBrokenSituation(situation, what);
}
