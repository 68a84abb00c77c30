/*
 * Lets the player choose how the next round starts and passes the choice on. One of the two bind
 * methods has to run first, because `isSettlement` decides where a click leads: to the callbacks
 * of the opener, or to a start command sent from here. Before the first round a dragon is free
 * with a card, is otherwise earned while some are left, and is refused with a toast when none are.
 * Every click is reported before it takes effect.
 */
import { RoundStatisticsEnum } from '../../core/analytics/RoundStatisticsEnum';
import { BonusCode } from '../../core/enums/BonusCode';
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { MagicCardStatusEnum } from '../../core/enums/MagicCardStatusEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { showVipExperience } from '../../core/ui/showVipExperience';
import type { Label, Node, Sprite, SpriteFrame } from '../../engine';
import type { UserCmd } from '../../net/messages';
import { BannerManager } from '../../rewards/ads/BannerManager';

/** The places in `confirmBtnFrame`. */
const pictures: Partial<Record<BonusGetTypeEnum, number>> = {
  [BonusGetTypeEnum.FREE]: 0,
  [BonusGetTypeEnum.VEDIO_AD]: 1,
  [BonusGetTypeEnum.SHARE]: 2,
};

/**
 * Recommends to begin the next round with a red dragon. Whoever closes it begins without one.
 *
 * After a round the opener says what either choice does; before the first one the dialog tells the table itself.
 */
export class WarmTipDialog extends BaseUI {
  // Linked by the prefab.
  /** On the button for the dragon: how it is earned. */
  confirmBtn!: Sprite;
  confirmBtnFrame: (SpriteFrame | null)[] = [];
  vipExpNode!: Node;
  vipExpLabel!: Label;

  /**
   * Set by both bind methods, so a dialog that is bound again does not follow its former mode.
   */
  isSettlement = false;
  settlementCallback: (() => void) | null = null;
  closeSettlementCallback: (() => void) | null = null;

  magicCardStatus: MagicCardStatusEnum = MagicCardStatusEnum.NOT_BUY;
  hasMonthCard = false;
  /** Dragons that can still be earned today. */
  leftAdCount = 0;

  override onShow(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('warm_tip_dialog_show');
    appContext.statisticsMgr.sendEvent(RoundStatisticsEnum.WARM_TIP_DIALOG_SHOW_SUCCESS);
  }

  override onDisable(): void {
    BannerManager.hideBannerAd();
  }

  /**
   * The first callback starts with a dragon, and the second serves both the plain button and
   * closing.
   */
  bindSettlementData(withDragon: () => void, without: () => void, earnedBy: BonusGetTypeEnum): void {
    this.isSettlement = true;
    this.settlementCallback = withDragon;
    this.closeSettlementCallback = without;
    this.#showEarning(earnedBy);
  }

  bindGoodStartData(
    magicCardStatus: MagicCardStatusEnum,
    hasMonthCard: boolean,
    leftAdCount: number,
    earnedBy: BonusGetTypeEnum,
    awards: readonly UserCmd.Props[],
  ): void {
    // The callbacks of an earlier settlement may remain, but they are not called while this is
    // false.
    this.isSettlement = false;
    this.magicCardStatus = magicCardStatus;
    this.hasMonthCard = hasMonthCard;
    this.leftAdCount = leftAdCount;
    this.#showEarning(earnedBy);
    showVipExperience(this.vipExpNode, this.vipExpLabel, awards);
  }

  clickHZButton(): void {
    report(RoundStatisticsEnum.WARM_TIP_DIALOG_CLICK_HONG_ZHOG, 'warm_tip_dialog_click_hz');
    if (this.isSettlement) this.settlementCallback?.();
    else this.#startWithDragon();
    // Hides at once, without waiting for a video or share to end, so `#start` must not count on
    // the dialog still being open.
    this.#hide();
  }

  clickNormal(): void {
    report(RoundStatisticsEnum.WARM_TIP_DIALOG_CLICK_NORMAL, 'warm_tip_dialog_click_normal');
    this.#hide();
    this.#startWithout();
  }

  clickClose(): void {
    report(RoundStatisticsEnum.WARM_TIP_DIALOG_CLICK_CLOSE, 'warm_tip_dialog_click_close');
    this.#startWithout();
    this.#hide();
  }

  #showEarning(earnedBy: BonusGetTypeEnum): void {
    const picture = pictures[earnedBy];
    // Compared with undefined because 0 is a valid place: a plain truth test would skip the free
    // case and leave an old picture. A way of earning that is not in the table changes nothing.
    if (picture !== undefined) this.confirmBtn.frame = this.confirmBtnFrame[picture];
  }

  #startWithDragon(): void {
    // Statuses are compared by order, so one above `NOT_BUY` counts as having a card. Either card
    // skips the earning, whatever `leftAdCount` says.
    if (this.magicCardStatus > MagicCardStatusEnum.NOT_BUY || this.hasMonthCard) {
      appContext.statisticsMgr.sendEvent('红中开局_点击是_直接进入');
      this.#start(true);
    } else if (this.leftAdCount <= 0) {
      appContext.uiMgr.showToast('今日次数已用尽');
    } else {
      const { bonusInfoHelper, shareAdHelper } = appContext;
      const reward = bonusInfoHelper.bonusInfoByCode(BonusCode.HONG_ZHONG_CARD);
      // The command goes out from the callback, so a dragon that is not earned starts nothing.
      shareAdHelper.acquire(reward, () => this.#start(true));
    }
  }

  /**
   * Shared by the plain button and closing, which differ only in what they report.
   */
  #startWithout(): void {
    if (this.isSettlement) this.closeSettlementCallback?.();
    else this.#start(false);
  }

  #start(hasDragon: boolean): void {
    const { cmdBuilder, rewardCmdHelper } = appContext;
    // The plain choice is sent too, as false, since the table needs an answer either way. The
    // reply hides the dialog again, after the click has already done so.
    rewardCmdHelper.claim(cmdBuilder.createStartWithLaiZi(hasDragon), DataEnum.START_WITH_LAI_ZI_RESULT, () =>
      this.#hide(),
    );
  }

  /**
   * Passes this very dialog along with the view's name.
   */
  #hide(): void {
    appContext.uiMgr.hideUI(UIEnum.WARM_TIP_DIALOG, this);
  }
}

/**
 * Reports a click twice, as an event and as a behaviour. The closing behaviour is added for each
 * of the three buttons, since they all end the dialog.
 */
function report(event: string, behaviour: string): void {
  const { statisticsMgr } = appContext;
  statisticsMgr.sendEvent(event);
  statisticsMgr.addQuibIndividualBehavior(behaviour);
  statisticsMgr.addQuibIndividualBehavior('warm_tip_dialog_close');
}

declare global {
  interface Views {
    WarmTipDialog: WarmTipDialog;
  }
}
