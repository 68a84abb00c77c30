/*
 * Shows one revive gift with a countdown, in a usual or an activity panel, and reports how the
 * player deals with it. Binding an offer does all the work in order: it stores the recharge and
 * price, takes over the activity, switches the panels, fills the item of the visible one, and then
 * starts the countdown and reports the display. Whether the offer is the first revive gift decides
 * the title, the note and which events are sent.
 */
import { QuibEventEnum, QuibRechargeGiftEnum } from '../../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { UserBehaviorTypeEnum } from '../../../core/analytics/UserBehaviorTypeEnum';
import { RechargeType } from '../../../core/enums/RechargeType';
import { UIEnum } from '../../../core/enums/UIEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import type { Label, Node, Sprite, SpriteFrame } from '../../../engine';
import type { RechargeCmd, RoomCmd } from '../../../net/messages';
import { reportRevive, reportReviveBehaviour, yuanOf } from '../reviveReports';
import { ReviveGiftDialog } from './ReviveGiftDialog';
import type { SingleResurgenceItem } from './SingleResurgenceItem';

/** The places in `titleSpriteFrame`. */
const Title = { FIRST: 0, NORMAL: 1 } as const;

/** One gift. It may be an offer that a player gets only once in life. */
export class SingleResurgenceDialog extends ReviveGiftDialog {
  protected readonly view = UIEnum.SINGLE_RESURGENCE_DIALOG;

  // Linked by the prefab; of most things there is one for usual days and one for activities.
  timeLimit!: Label;
  newYearTimeLimit!: Label;
  originalNode!: Node;
  newYearNode!: Node;
  resurgenceItem!: SingleResurgenceItem;
  newYearResurgenceItem!: SingleResurgenceItem;
  /**
   * Holds the activity's bonus, or the note that the offer comes once in a lifetime.
   */
  percentLabel!: Label;
  titleSprite!: Sprite;
  titleSpriteFrame: Array<SpriteFrame | null> = [];

  /** In yuan. */
  price = 0;
  recharge: RechargeCmd.Recharge | null = null;
  /**
   * Copied into the item when it is bound, so that both choose the same family of events.
   */
  isFirstRevive = false;

  /**
   * Returns the labels of both panels, whichever one is visible.
   */
  protected get timeLabels(): Label[] {
    return [this.timeLimit, this.newYearTimeLimit];
  }

  protected override get offered(): RechargeCmd.Recharge | null {
    return this.recharge;
  }

  override onShow(): void {
    super.onShow();
    appContext.statisticsMgr.addQuibIndividualBehavior('singleResurgence_dialog_show');
  }

  /**
   * Uses the price of the last bound gift, or 0 if none was bound.
   */
  override onDisable(): void {
    reportReviveBehaviour(UserBehaviorTypeEnum.HIDE, this.price);
  }

  bindData(offer: RoomCmd.PushSingleGiftReviveGiftData | null | undefined, seconds: number): void {
    // Without a gift the method leaves before it changes anything: no panel is switched, no
    // countdown starts and no display is reported.
    const gift = offer?.reviveGiftData;
    if (!gift) {
      LogUtil.log('no revive gift');
      return;
    }
    this.recharge = gift.recharge ?? null;
    // A gift without a recharge compares undefined with the type and so counts as a normal offer.
    this.isFirstRevive = gift.recharge?.rechargeType === RechargeType.FIRST_REVIVE_GIFT;
    this.price = yuanOf(this.recharge);
    // Has to precede the reads of `isNewYear` and `newYearPercent` below, so that panel and bonus
    // follow this offer.
    this.bindActivity(offer);
    if (this.isNewYear) this.#showActivity();
    // The two flags are opposites, so exactly one panel is visible.
    this.originalNode.active = !this.isNewYear;
    this.newYearNode.active = this.isNewYear;
    // Only the visible panel's item is bound; the other keeps its earlier state.
    const item = this.isNewYear ? this.newYearResurgenceItem : this.resurgenceItem;
    item.bindData(gift, this.isNewYear, this.newYearPercent, this.isFirstRevive);
    this.startCountdown(seconds);
    this.#reportDisplay();
  }

  protected reportClose(): void {
    const { SINGLE_REVIVE_FIRST_CLICK_CLOSE, ROOM_RESURGENCE_DIALOG_CLICK_CLOSE } = RoundStatisticsEnum;
    appContext.statisticsMgr.sendEvent(
      this.isFirstRevive ? SINGLE_REVIVE_FIRST_CLICK_CLOSE : ROOM_RESURGENCE_DIALOG_CLICK_CLOSE,
    );
  }

  protected override reportGiveUp(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('singleResurgence_dialog_close');
  }

  #showActivity(): void {
    const note = `额外赠送${this.newYearPercent}%金豆`;
    // A bonus of 50 reads `额外赠送50%金豆`, but a first revive gift shows its lifetime limit instead.
    this.percentLabel.string = this.isFirstRevive ? '终身限购 只此一次' : note;
    this.titleSprite.frame = this.titleSpriteFrame[this.isFirstRevive ? Title.FIRST : Title.NORMAL];
  }

  #reportDisplay(): void {
    const { statisticsMgr } = appContext;
    // The two recharge reports need a recharge; the events after them are sent for any gift that
    // was bound.
    if (this.recharge) {
      reportRevive(QuibEventEnum.RECHARGE_DISPLAY, this.recharge);
      const { REVIVE, DISPLAY } = QuibRechargeGiftEnum;
      statisticsMgr.addRechargeGiftEventData(REVIVE, DISPLAY, this.price);
    }
    const { SINGLE_REVIVE_FIRST_SHOW_SUCCESS, ROOM_RESURGENCE_DIALOG_SHOW_SUCCESS } = RoundStatisticsEnum;
    statisticsMgr.sendEvent(
      this.isFirstRevive ? SINGLE_REVIVE_FIRST_SHOW_SUCCESS : ROOM_RESURGENCE_DIALOG_SHOW_SUCCESS,
    );
    reportReviveBehaviour(UserBehaviorTypeEnum.SHOW, this.price);
  }
}

declare global {
  // Merges the dialog into the global `Views` map under its name, which gives the name its type.
  interface Views {
    SingleResurgenceDialog: SingleResurgenceDialog;
  }
}
