/*
 * Sells one gift of a revive dialog, either for diamonds the player holds or through a payment. A
 * subclass first binds the price, which stores the recharge, the code and the diamond cost and
 * settles how a press will pay. A payment does its reports and closes the dialog in its callback;
 * an exchange waits for the answer, shows the reward, and closes once that is confirmed. Both ways
 * record the purchase for the round, and the abstract hooks let a subclass add its own events.
 */
import { QuibEventEnum } from '../../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { DataEnum } from '../../../core/enums/DataEnum';
import { JinDanFlowEventType } from '../../../core/enums/JinDanFlowEventType';
import type { PayRechargeTypeEnum } from '../../../core/enums/PayRechargeTypeEnum';
import { ReviveTypeCode } from '../../../core/enums/ReviveTypeCode';
import { UIEnum } from '../../../core/enums/UIEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import { RoomUtil } from '../../../core/room/RoomUtil';
import { Component, isValid, type Label } from '../../../engine';
import { askPaid } from '../../../net/ask';
import type { RechargeCmd, RoomCmd, UnreceivedCmd } from '../../../net/messages';
import { beansIn } from '../../../rewards/claim/beansIn';
import { reportRevive, yuanOf } from '../reviveReports';
import type { ReviveGiftDialog } from './ReviveGiftDialog';

/** One gift with its price. Players with enough diamonds pay with them, the others with money. */
export abstract class ReviveGiftItem extends Component {
  /** The purchase and the reports name the dialog by these. */
  protected abstract readonly purchase: PayRechargeTypeEnum;
  /**
   * Prefix of the behaviour strings: with the value `x` and a price of 6, a purchase reports
   * `x_click_buy_6`.
   */
  protected abstract readonly behaviour: string;

  zuanShiCount!: Label;
  dialog!: ReviveGiftDialog;

  /**
   * Stays null for a gift without a recharge; buying then does nothing, while an exchange still
   * works, since it needs only the code.
   */
  recharge: RechargeCmd.Recharge | null = null;
  /** Decided when the gift is shown. */
  isCanChange = false;
  exchangeCode = 0;
  exchangeDiamond = 0;

  protected abstract reportClick(): void;
  protected abstract reportPaid(): void;
  /**
   * Empty by default, so a subclass overrides it only if it has something to report after an
   * exchange.
   */
  protected reportExchanged(): void {}

  protected bindPrice({ code, needDiamonds, recharge }: RoomCmd.ReviveGiftData): void {
    this.zuanShiCount.string = `x${needDiamonds}钻`;
    this.recharge = recharge ?? null;
    this.exchangeCode = code;
    this.exchangeDiamond = needDiamonds;
    // Equality is enough: 180 diamonds pay for a gift of 180, 179 do not. A missing balance counts
    // as 0. The result is kept until the next binding, so a balance that changes while the gift is
    // shown does not alter what a press does.
    this.isCanChange = (appContext.userHelper.sceondMoney ?? 0) >= needDiamonds;
  }

  clickBuyOrExchange(): void {
    if (this.isCanChange) this.exchange();
    else this.buy();
  }

  buy(): void {
    const { recharge } = this;
    if (!recharge) return;
    // Read at the press and kept by the callback, so the report names the video of that moment
    // even if the payment ends later.
    const videoId = gameContext.gameDataHelper.getVideoID() ?? '';
    this.reportClick();
    appContext.statisticsMgr.addQuibIndividualBehavior(`${this.behaviour}_click_buy_${this.price}`);
    // What counts as a completed purchase belongs in this callback; the lines above it only report
    // the click.
    appContext.paymentHelper.pay(recharge, this.purchase, () => {
      this.reportPaid();
      const { gameDataHelper } = gameContext;
      // Custom recharge games send this query when the player gives up, in `reportGivenUp`, using
      // the name that `#notePurchase` stores.
      if (!gameDataHelper.isCustomRechargeGame()) {
        appContext.statisticsMgr.addVideoIdQueryData(recharge.name, videoId);
      }
      this.#notePurchase();
      appContext.paymentHelper.payUserRouteExperienceEvent(undefined, ReviveTypeCode.RESURGENCE_GOOD_BUY);
      this.closeDialog();
    });
  }

  exchange(): void {
    const videoId = gameContext.gameDataHelper.getVideoID() ?? '';
    const { cmdBuilder, statisticsMgr } = appContext;
    statisticsMgr.sendEvent(RoundStatisticsEnum.ROOM_RESURGENCE_DIALOG_CLICK_RECEIVE, this.diamondDetail);
    statisticsMgr.addQuibIndividualBehavior(`${this.behaviour}_click_exchange_${this.price}`);
    // Comes before the request, and `endBuying` follows in the answer, so the dialog knows of the
    // exchange while it is pending.
    this.dialog.startBuying();
    askPaid<RoomCmd.ExchangeReviveGiftInfoResult>(
      cmdBuilder.createExchangeReviveGiftInfo(this.exchangeCode),
      DataEnum.EXCHANGE_REVIVE_GIFT_INFO_RESULT,
      ({ unreceivedProps }) => {
        // Runs before the props are looked at, so an answer without props is reported as well.
        this.reportExchanged();
        // The dialog learns whether a reward is about to be shown. With props it gets true and
        // closes only after the player confirms them.
        this.dialog.endBuying(Boolean(unreceivedProps));
        if (unreceivedProps) this.#showReward(unreceivedProps, videoId);
        else LogUtil.log('no props in the exchange');
      },
      () => isValid(this) && this.closeDialog(),
    );
  }

  /**
   * Shared end of a payment, a confirmed reward and the other callback of `askPaid`. Besides
   * closing, it reports the price and clears the stored limited gift offer.
   */
  closeDialog(): void {
    this.dialog.closeDialog();
    appContext.statisticsMgr.addQuibIndividualBehavior(`${this.behaviour}_close_${this.price}`);
    appContext.dataRep.clearContainer(DataEnum.PUSH_LIMIT_PROPS_GIFT_INFO_RESULT);
  }

  /** In yuan. */
  protected get price(): number {
    return yuanOf(this.recharge);
  }

  /** Goes along with the reports of a payment … */
  protected get payDetail(): string {
    // A price of 6 gives the room string, then the recharge name, then `_6元`. Without a recharge
    // the detail is empty.
    return this.recharge ? `${RoomUtil.getCurrentRoomStr()}${this.recharge.name}_${this.price}元` : '';
  }

  /** … and of an exchange. */
  protected get diamondDetail(): { diamond: string } {
    // The cost follows the room string directly, with no separator, and is in diamonds, unlike the
    // yuan in `payDetail`.
    return { diamond: `${RoomUtil.getCurrentRoomStr()}${this.exchangeDiamond}` };
  }

  /**
   * Hands the reward to its own dialog. The award reports wait in `onConfirm`, so they go out when
   * that dialog calls it and not when the answer arrives.
   */
  #showReward(grant: UnreceivedCmd.UnreceivedProps, videoId: string): void {
    const { statisticsMgr, uiMgr } = appContext;
    const onConfirm = () => {
      reportRevive(QuibEventEnum.RECHARGE_EXCHANGE, this.recharge);
      statisticsMgr.sendEvent(RoundStatisticsEnum.ROOM_RESURGENCE_DIALOG_GET_AWARD, this.diamondDetail);
      statisticsMgr.addVideoIdQueryData(this.recharge?.name ?? null, videoId);
      this.#notePurchase();
      // Only a missing code becomes the empty string; a code of 0 is kept as `0`, which `||` would
      // have lost.
      const code = String(this.recharge?.code ?? '');
      const beans = beansIn(grant.props);
      statisticsMgr.addGoldEggEventDataToList(code, JinDanFlowEventType.ZUAN_SHI_EXCHANGE, beans);
      // The gift's dialog may be gone by the time the reward is confirmed. The reports above still
      // go out, but closing needs a living component.
      if (isValid(this)) this.closeDialog();
    };
    uiMgr.showUI(UIEnum.ACQUIRE_UNRECEIVED_PROPS_DIALOG, (dialog) => dialog.bindData(grant, onConfirm));
  }

  /** The round remembers its first purchase. */
  #notePurchase(): void {
    const { gameDataHelper } = gameContext;
    // `isFirstRecharge` is true once a purchase has been made. Buying A and then B leaves A's name
    // in place, so the name must be written before the flag is set.
    if (!gameDataHelper.isFirstRecharge) gameDataHelper.rechargeName = this.recharge?.name ?? null;
    gameDataHelper.isFirstRecharge = true;
  }
}
