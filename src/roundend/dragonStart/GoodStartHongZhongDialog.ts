/*
 * Runs the dialog in which a player takes a start with a red dragon or a plain one. The server's
 * answer lies in a data container; every update compares its timestamp with the last one seen, and
 * a newer record refreshes the earning point, the badge and the sign on the button. Yes leads to
 * startWithLaiZi at once if a card pays for it, or after the reward has been earned; no and close
 * either lead there too or leave the question to the warm tip. The dialog closes when the claim
 * calls back or the table stops waiting.
 */
import { QuibNewUserEventCodeEnum, QuibVideoDataEnum } from '../../core/analytics/QuibEventEnum';
import { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import type { IDataContainer } from '../../core/data/IDataContainer';
import { BonusCode } from '../../core/enums/BonusCode';
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { MagicCardStatusEnum } from '../../core/enums/MagicCardStatusEnum';
import { ServerTableState } from '../../core/enums/ServerGameState';
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { ClosingDialog } from '../../core/ui/ClosingDialog';
import { showVipExperience } from '../../core/ui/showVipExperience';
import type { Label, Node, Sprite, SpriteFrame } from '../../engine';
import { BonusCmd, type RoomCmd, type UserCmd } from '../../net/messages';
import {
  countEarnedStart,
  DragonSign,
  magicCardDays,
  monthCardStarts,
  offerMagicCard,
  showBadge,
  signOfEarning,
} from './dragonStart';

type StartInfo = RoomCmd.GetStartWithLaiZiInfoResult;

/** While the table waits: offers to begin the round with a red dragon in hand. It goes when the waiting ends. */
export class GoodStartHongZhongDialog extends ClosingDialog {
  protected readonly view = UIEnum.GOOD_START_HONG_ZHONG_DIALOG;

  // Linked by the prefab.
  leftDaysInfo!: Node;
  leftDaysLabel!: Label;
  godCard!: Node;
  /** On the button for the dragon: how it is earned. */
  confirmBtn!: Sprite;
  confirmBtnFrame: Array<SpriteFrame | null> = [];
  vipExpNode!: Node;
  vipExpLabel!: Label;

  /**
   * Stands at video until the first record tells how the dragon is earned.
   */
  acqType: number = BonusGetTypeEnum.VEDIO_AD;
  /** Dragons that can still be earned today. */
  leftAdCount = 0;
  /**
   * Timestamp of the last record taken over. Starting at 0, it also lets through an answer that
   * came before the dialog was opened.
   */
  laiZiInfoTimestamp = 0;
  magicCardInfo: RoomCmd.MagicCardInfo | null = null;
  magicCardStatus: MagicCardStatusEnum = MagicCardStatusEnum.NOT_BUY;
  /** The month card has a free start left. */
  hasMonthCard = false;
  bonusInfoAward: UserCmd.Props[] | null = null;

  #infos: IDataContainer<StartInfo> | null = null;

  override onLoad(): void {
    this.#infos = appContext.dataRep.getContainer(DataEnum.GET_START_WITH_LAI_ZI_INFO_RESULT);
  }

  override onShow(): void {
    appContext.statisticsMgr.sendEvent('红中开局_显示成功');
    reportBehaviour(UserBehaviorTypeEnum.SHOW);
    reportStep('show');
    countStart('display');
  }

  override onDisable(): void {
    reportBehaviour(UserBehaviorTypeEnum.HIDE);
  }

  override update(): void {
    this.updateData();
    this.checkAutoClose();
  }

  /**
   * The timestamp is noted before the record is read, so an empty record is passed over once and
   * not tried again on every frame.
   */
  updateData(): void {
    if (!this.#infos || this.#infos.timestamp <= this.laiZiInfoTimestamp) return;
    this.laiZiInfoTimestamp = this.#infos.timestamp;
    const info = this.#infos.read();
    if (info) this.refreshCardInfo(info);
  }

  /**
   * An unknown table state keeps the dialog open; only a known state other than WAITING closes it.
   */
  checkAutoClose(): void {
    const state = gameContext.gameDataHelper.getTableState();
    if (state && state !== ServerTableState.WAITING) this.closeDialog();
  }

  /** Without a reward point, no dragon can be earned. */
  refreshCardInfo(info: StartInfo): void {
    const { bonusInfoHelper } = appContext;
    // The code stands after the spread and so wins over one that the server's bonus may carry.
    const point = BonusCmd.BonusInfo.create({ ...info.laiZiCardBonus, code: BonusCode.HONG_ZHONG_CARD });
    this.leftAdCount = point.leftCount;
    bonusInfoHelper.addBonusInfo(point);
    // The type is read back from the helper, so the point has to be added first. The point's own
    // type serves only where the helper has no entry.
    this.acqType = bonusInfoHelper.bonusInfoByCode(point.code)?.type ?? point.type;
    this.magicCardInfo = info.magicCardInfo ?? null;
    this.magicCardStatus = (this.magicCardInfo?.status ?? MagicCardStatusEnum.NOT_BUY) as MagicCardStatusEnum;
    this.refreshMagicCard();
    // This has to follow refreshMagicCard, as both write to the same badge and sign. With no magic
    // card and 2 of 5 starts left on the month card, the badge is first hidden and then shows
    // '2/5', and the sign turns to free. With 0 of 5 the badge reads '0/5' and the sign for
    // earning stays.
    this.refreshMonthCard(info);
    showVipExperience(this.vipExpNode, this.vipExpLabel, point.award);
    this.bonusInfoAward = [...point.award];
  }

  refreshMagicCard(): void {
    // A card for a limited time keeps the button in place; a permanent one, or no information
    // about the card, hides it.
    this.godCard.active =
      this.magicCardInfo !== null && this.magicCardStatus !== MagicCardStatusEnum.BUY_PERMANENT;
    showBadge(this.leftDaysInfo, this.leftDaysLabel, magicCardDays(this.magicCardInfo, '无限'));
    if (this.magicCardStatus === MagicCardStatusEnum.NOT_BUY) this.refreshVideoAndShareIcon();
    else this.confirmBtn.frame = this.confirmBtnFrame[DragonSign.FREE];
  }

  refreshMonthCard(info: StartInfo): void {
    const starts = monthCardStarts(info);
    this.hasMonthCard = starts !== null && starts.left > 0;
    if (starts) showBadge(this.leftDaysInfo, this.leftDaysLabel, starts.text);
    if (this.hasMonthCard) this.confirmBtn.frame = this.confirmBtnFrame[DragonSign.FREE];
  }

  /**
   * Any type other than video gets the sign for sharing.
   */
  refreshVideoAndShareIcon(): void {
    this.confirmBtn.frame = this.confirmBtnFrame[signOfEarning(this.acqType)];
  }

  /**
   * The wish for a dragon is stored even if none can be had. The count of the day matters only to
   * those without a free start: a month card with a start left gets through with leftAdCount at 0.
   */
  clickYes(): void {
    const { sdk, statisticsMgr, uiMgr } = appContext;
    sdk.setStorageSync(LocalStorageEnum.USE_HONG_ZHONG_START, 1);
    reportBehaviour(UserBehaviorTypeEnum.CLICK);
    reportStep('clickYes');
    countStart('click');
    if (this.#isFree) {
      statisticsMgr.sendEvent('红中开局_点击是_直接进入');
      this.startWithLaiZi(true);
    } else if (this.leftAdCount <= 0) uiMgr.showToast('今日次数已用尽');
    else this.#earnDragon();
  }

  clickNo(): void {
    appContext.sdk.setStorageSync(LocalStorageEnum.USE_HONG_ZHONG_START, 0);
    appContext.statisticsMgr.sendEvent('红中开局_点击否');
    reportStep('clickNo');
    this.adjustWarmTip();
    countStart('close_click');
  }

  /**
   * Unlike clickNo, this leaves the stored choice as it was. Both count as 'close_click' and may
   * bring up the warm tip.
   */
  clickClose(): void {
    appContext.statisticsMgr.sendEvent('红中开局_点击返回');
    this.adjustWarmTip();
    countStart('close_click');
  }

  clickGodCard(): void {
    // The reports go along as a callback: offerMagicCard drops them when it stops at '暂未开启', but
    // runs them before it finds that the card's information is lacking.
    offerMagicCard(this.magicCardInfo, () => {
      countComingRound(QuibNewUserEventCodeEnum.CLICK_KAI_JU_SHEN_KA_ROUND_);
      appContext.statisticsMgr.sendEvent('红中开局_点击神卡');
      reportStep('click_godCard');
    });
  }

  /** The second question goes with the first. */
  override closeDialog(): void {
    // checkAutoClose can call this on many frames in a row, so the tip is not hidden again once
    // closing has begun.
    if (!this.isClosing) appContext.uiMgr.hideUI(UIEnum.WARM_TIP_DIALOG);
    super.closeDialog();
  }

  /** The table waits for nobody who looks at a reward. It deals the dragon at once, and that is seen. */
  popAcquireProps(): void {
    this.startWithLaiZi(true);
  }

  /** Experienced players are asked once more if there is a dragon for them; the tip then tells the table itself. */
  adjustWarmTip(): void {
    // With no card and leftAdCount at 0 there is nothing to ask about, and the plain start is
    // claimed at once.
    const hasDragon = this.#isFree || this.leftAdCount > 0;
    if (!hasDragon || !appContext.configHelper.getWarmTipSwitch()) {
      this.startWithLaiZi(false);
      return;
    }
    const { magicCardStatus, hasMonthCard, leftAdCount, bonusInfoAward } = this;
    // Only the magic card counts here. The month card goes to the tip as an argument of its own,
    // so a player who has just that one still gets the type of earning in `earnedBy`.
    const mustEarn = magicCardStatus === MagicCardStatusEnum.NOT_BUY;
    const earnedBy = mustEarn ? (this.acqType as BonusGetTypeEnum) : BonusGetTypeEnum.FREE;
    appContext.uiMgr.showUI(UIEnum.WARM_TIP_DIALOG, (tip) =>
      tip.bindGoodStartData(magicCardStatus, hasMonthCard, leftAdCount, earnedBy, bonusInfoAward ?? []),
    );
  }

  /**
   * Both answers go to the server through here. The dialog stays until the claim calls back, not
   * just until the click.
   */
  startWithLaiZi(useLaiZi: boolean): void {
    const { cmdBuilder, rewardCmdHelper } = appContext;
    rewardCmdHelper.claim(
      cmdBuilder.createStartWithLaiZi(useLaiZi),
      DataEnum.START_WITH_LAI_ZI_RESULT,
      () => {
        reportStep('close');
        this.closeDialog();
      },
    );
  }

  get #isFree(): boolean {
    // The comparison relies on NOT_BUY being the lowest status: whatever is greater counts as a
    // card that gives the dragon for free.
    return this.magicCardStatus > MagicCardStatusEnum.NOT_BUY || this.hasMonthCard;
  }

  #earnDragon(): void {
    const { bonusInfoHelper, shareAdHelper, statisticsMgr } = appContext;
    shareAdHelper.acquire(bonusInfoHelper.bonusInfoByCode(BonusCode.HONG_ZHONG_CARD), () => {
      this.popAcquireProps();
      countComingRound(QuibNewUserEventCodeEnum.HZMJ_START_ROUND_VIDEO_ROUND_);
      statisticsMgr.addQuibVideoDataEvent(QuibVideoDataEnum.HZMJ_START_ROUND_SUCCESS);
      reportBehaviour(UserBehaviorTypeEnum.RECEIVE);
    });
    // This event and the count are made without waiting for the reward, so they tell of attempts;
    // what belongs to an earned dragon stands in the callback above.
    statisticsMgr.sendEvent('红中开局_点击是_观看视频');
    countEarnedStart();
  }
}

const reportBehaviour = (what: UserBehaviorTypeEnum): void =>
  appContext.statisticsMgr.sendUserBehavior(UserBehaviorCodeEnum.START_HONG_ZHONG, what);

const reportStep = (step: string): void =>
  appContext.statisticsMgr.addQuibIndividualBehavior(`goodStart_hongZhong_dialog_${step}`);

/**
 * Names the round about to begin: after 4 rounds played today the event ends in 5.
 */
const countComingRound = (event: string): void =>
  appContext.statisticsMgr.addQuibNewUserEvent(`${event}${LoadStatics.todayPlayedRound + 1}`);

/**
 * Each step is counted twice: after 4 rounds, 'click' gives 'hzmj_start_round_click_round_5' and,
 * without a number, 'hzmj_start_round_click'.
 */
function countStart(step: 'display' | 'click' | 'close_click'): void {
  countComingRound(`hzmj_start_round_${step}_round_`);
  appContext.statisticsMgr.addQuibVideoDataEvent(`hzmj_start_round_${step}`);
}

declare global {
  interface Views {
    GoodStartHongZhongDialog: GoodStartHongZhongDialog;
  }
}
