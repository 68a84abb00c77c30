/*
 * Offers the next round, plain or with a dragon, and keeps the buttons in step with what the
 * server says about dragons. start asks for that information again and again, and update applies
 * each newer answer to the flags for cards and earned dragons. The private getters #isFree,
 * #hasDragon and #mustEarn are derived from those flags and steer both the look and the clicks. A
 * click first passes leaveSettlement, then the checks for room and beans, and ends in a request
 * for a round or in another dialog.
 */
import { QuibNewUserEventCodeEnum, QuibVideoDataEnum } from '../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../core/analytics/RoundStatisticsEnum';
import type { IDataContainer } from '../../core/data/IDataContainer';
import { BonusCode } from '../../core/enums/BonusCode';
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { MagicCardStatusEnum } from '../../core/enums/MagicCardStatusEnum';
import { OneMoreRoundTypeEnum } from '../../core/enums/OneMoreRoundTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import { uiHelper } from '../../core/ui/uiHelper';
import { open } from '../../core/ui/views';
import { host, input, type Label, type Node, type Sprite, type SpriteFrame } from '../../engine';
import { BonusCmd, type RoomCmd } from '../../net/messages';
import { isLoggedIn } from '../../rewards/claim/RewardCmdHelper';
import {
  countEarnedStart,
  DragonSign,
  magicCardDays,
  monthCardStarts,
  offerMagicCard,
  showBadge,
  showEarnedCard,
  signOfEarning,
} from '../dragonStart/dragonStart';
import { askForRelief } from '../nextround/relief';
import {
  askForRound,
  isBroke,
  misfitOf,
  playOrChangeRoom,
  type RoomChoice,
  roomChoice,
} from '../nextround/roomFit';
import { leaveSettlement } from '../popUps/leaveSettlement';
import { countRound } from '../settlement/countRound';

type StartInfo = RoomCmd.GetStartWithLaiZiInfoResult;

const { NEXT_SCENE, HONG_ZHONG } = OneMoreRoundTypeEnum;

/** The ways from the small settlement into the next round: plain, or with a red dragon in hand. */
export class SmallSettlementMagicCard extends BaseUI {
  // Linked by the prefab.
  magicCardNode!: Node;
  hongZhongNode!: Node;
  godCardLeftDaysNode!: Node;
  godCardLeftDays!: Label;
  /** On the button for the dragon: how it is earned. */
  confirmBtn!: Sprite;
  /**
   * Indexed by the sign that refreshVideoAndShare works out, so the order of the frames in the
   * prefab must agree with DragonSign.
   */
  confirmBtnFrame: Array<SpriteFrame | null> = [];

  /** The player owns a magic card. */
  hasHongZhongKa = false;
  /** The month card has a free start left. */
  hasMonthCard = false;
  /** A dragon can still be earned today, as far as is known. */
  hasHongZhongVideoCount = true;
  hongZhongAcqType: BonusGetTypeEnum = BonusGetTypeEnum.VEDIO_AD;
  magicCardInfo: RoomCmd.MagicCardInfo | null = null;
  playMode: GameModeEnum | null = null;
  /**
   * Time of the last answer applied; update skips whatever is not newer.
   */
  getStartWithLaiZiInfoTimestamp = 0;

  /** None in the mode without dragons. */
  #infos: IDataContainer<StartInfo> | null = null;

  override start(): void {
    super.start();
    this.playMode = gameContext.gameDataHelper.getPlayMode();
    // An unset play mode is treated like the mode without dragons. As #infos stays null, update
    // does nothing from then on, and with the count set to false no reminder of a dragon comes up
    // before a plain start.
    if (!this.playMode || this.playMode === GameModeEnum.WU_HONG_ZHONG) {
      this.magicCardNode.active = false;
      this.hongZhongNode.active = false;
      this.hasHongZhongVideoCount = false;
      return;
    }
    this.#infos = appContext.dataRep.getContainer(DataEnum.GET_START_WITH_LAI_ZI_INFO_RESULT);
    const ask = () => appContext.networkManager.send(appContext.cmdBuilder.createGetStartWithLaiZiInfo());
    ask();
    // The answer may be lost with the link, and midnight brings new dragons.
    this.schedule(ask, 10);
  }

  override update(): void {
    if (!this.#infos || this.#infos.timestamp <= this.getStartWithLaiZiInfoTimestamp) return;
    // Noted before the read, so a container that turns out empty is not read again until its
    // timestamp moves on.
    this.getStartWithLaiZiInfoTimestamp = this.#infos.timestamp;
    const info = this.#infos.read();
    if (!info) return;
    const point = info.laiZiCardBonus;
    // An answer without a bonus counts as no dragons left. The way of earning then keeps its last
    // value, which does no harm while there is nothing to earn.
    this.hasHongZhongVideoCount = (point?.leftCount ?? 0) > 0;
    if (point) this.hongZhongAcqType = point.type as BonusGetTypeEnum;
    // The order matters. Both cards write to the same badge, so the month card's text replaces the
    // magic card's, and refreshVideoAndShare needs the flags of both to tell whether the start is
    // free.
    this.refreshMagicCardInfo(info.magicCardInfo ?? null);
    this.refreshMonthCard(info);
    this.refreshVideoAndShare();
    // Compared with the node itself, so the pause for presses below begins only when the button
    // really comes or goes, not with every answer.
    if (this.hongZhongNode.active === this.#hasDragon) return;
    this.hongZhongNode.active = this.#hasDragon;
    // The other buttons move: for half a second, a finger that is on its way to one must not press its neighbour.
    input.quietSpot = { covers: () => true, until: host.elapsed() + 500 };
  }

  refreshMagicCardInfo(card: RoomCmd.MagicCardInfo | null): void {
    this.magicCardInfo = card;
    // A permanent card counts as owned here, while the next line hides the offer, since there is
    // nothing more to buy.
    this.hasHongZhongKa = card !== null && card.status !== MagicCardStatusEnum.NOT_BUY;
    this.magicCardNode.active = card !== null && card.status !== MagicCardStatusEnum.BUY_PERMANENT;
    showBadge(this.godCardLeftDaysNode, this.godCardLeftDays, magicCardDays(card, '剩余无限天'));
  }

  refreshMonthCard(info: StartInfo): void {
    const starts = monthCardStarts(info);
    this.hasMonthCard = starts !== null && starts.left > 0;
    // Without a month card the badge keeps what refreshMagicCardInfo has just put there.
    if (starts) showBadge(this.godCardLeftDaysNode, this.godCardLeftDays, starts.text);
  }

  refreshVideoAndShare(): void {
    const sign = this.#isFree ? DragonSign.FREE : signOfEarning(this.hongZhongAcqType);
    this.confirmBtn.frame = this.confirmBtnFrame[sign];
  }

  clickOneMoreRound(): void {
    const { sdk, statisticsMgr, configHelper } = appContext;
    // Stored at the click, before any check, so the choice stays noted even if no round follows.
    // The start with a dragon stores 1 in the same place.
    sdk.setStorageSync(LocalStorageEnum.USE_HONG_ZHONG_START, 0);
    statisticsMgr.sendEvent('结算_点击普通开局');
    statisticsMgr.sendEvent(RoundStatisticsEnum.SMALL_SETTLEMENT_DIALOG_CLICK_AGAIN);
    countRound('normal_start_small_settlement_click_round_');
    statisticsMgr.addQuibIndividualBehavior('smallSettlement_dialog_click_oneMoreRound');
    leaveSettlement(() => {
      const choice = roomOrLog();
      if (!choice) return;
      const goOn = () => play(choice, NEXT_SCENE);
      // Lack of beans is dealt with first. The relief gets `goOn` to carry on with, so a player
      // who takes this path goes on without the reminder of the dragon.
      if (isBroke()) this.notEnoughBeans(goOn);
      else if (configHelper.getWarmTipSwitch() && this.#hasDragon) this.adjustWarmTip(goOn);
      else goOn();
    });
  }

  clickHongZhongStart(): void {
    const { sdk, statisticsMgr } = appContext;
    sdk.setStorageSync(LocalStorageEnum.USE_HONG_ZHONG_START, 1);
    statisticsMgr.sendEvent('结算_点击红中开局');
    statisticsMgr.sendEvent(RoundStatisticsEnum.SMALL_SETTLEMENT_DIALOG_CLICK_HONG_ZHONG);
    statisticsMgr.addQuibVideoDataEvent(QuibVideoDataEnum.SETTLEMENT_HZMJ_START_ROUND_CLICK);
    countRound('hzmj_start_small_settlement_click_round_');
    leaveSettlement(() => this.#startWithDragon());
  }

  #startWithDragon(): void {
    const { statisticsMgr } = appContext;
    const choice = roomOrLog();
    if (!choice) return;
    if (isBroke()) {
      // Unlike the plain start, this hands over nothing to run once the player has beans.
      this.notEnoughBeans();
      return;
    }
    const misfit = misfitOf(choice);
    // Read before the dragon is fetched, because update may change the flags while the player is
    // earning it. If the last one is used up, leftCount goes from 1 to 0 and #mustEarn turns
    // false, though this dragon was earned.
    const isEarned = this.#mustEarn;
    this.#getDragon(() => {
      if (isEarned)
        statisticsMgr.addQuibVideoDataEvent(QuibVideoDataEnum.SETTLEMENT_HZMJ_START_ROUND_SUCCESS);
      // A misfit leads to the offer of another room; otherwise the round is asked for right here.
      // In both cases an earned dragon is shown first.
      if (misfit) this.popEnoughJinDouAcquireProps(misfit, isEarned);
      else this.popAcquireProps(isEarned);
    });
    if (isEarned) countEarnedStart();
  }

  clickMagicCard(): void {
    offerMagicCard(this.magicCardInfo, () => {
      appContext.statisticsMgr.sendEvent('结算_点击神卡');
      countRound(QuibNewUserEventCodeEnum.CLICK_KAI_JU_SHEN_KA_ROUND_);
    });
  }

  /** `goOn` runs after the player has got beans. */
  notEnoughBeans(goOn: (() => void) | null = null): void {
    askForRelief(goOn);
  }

  /** Experienced players are reminded of the dragon before they begin without it. */
  adjustWarmTip(without: () => void): void {
    // The tip learns how the dragon would be got: FREE when a card covers it, else the way the
    // server named last.
    const earnedBy = this.#mustEarn ? this.hongZhongAcqType : BonusGetTypeEnum.FREE;
    // The dragon may still have to be earned from the tip, so hzStart looks up the room only after
    // that.
    const withDragon = () => this.#getDragon(() => this.hzStart());
    appContext.uiMgr.showUI(UIEnum.WARM_TIP_DIALOG, (tip) =>
      tip.bindSettlementData(withDragon, without, earnedBy),
    );
  }

  hzStart(): void {
    const choice = roomOrLog();
    if (choice) play(choice, HONG_ZHONG);
  }

  /** The way to another room, for a player whose beans do not fit this one. */
  popEnoughJinDouAcquireProps(message: string, isEarned: boolean): void {
    // The current room stands in when there is no next one.
    const roomId = RoomUtil.getNextRoom() ?? RoomUtil.getRoomId();
    const offer = () => open(UIEnum.QUICK_START_TIP, [message, roomId, HONG_ZHONG]);
    if (isEarned) showEarnedCard(offer);
    else offer();
  }

  popAcquireProps(isEarned: boolean): void {
    if (isEarned) showEarnedCard(() => leaveForRound(HONG_ZHONG));
    else leaveForRound(HONG_ZHONG);
  }

  get #isFree(): boolean {
    return this.hasHongZhongKa || this.hasMonthCard;
  }

  get #hasDragon(): boolean {
    return this.#isFree || this.hasHongZhongVideoCount;
  }

  get #mustEarn(): boolean {
    // A card goes before earning: with a free start left and leftCount 5 this is false, and the
    // five stay untouched.
    return !this.#isFree && this.hasHongZhongVideoCount;
  }

  /**
   * Runs `onGot` at once if a card covers the dragon, or after the player has earned it. With
   * neither, a toast says that today's chances are used up, and `onGot` never runs.
   */
  #getDragon(onGot: () => void): void {
    const point = BonusCmd.BonusInfo.create({ type: this.hongZhongAcqType, code: BonusCode.HONG_ZHONG_CARD });
    if (this.#isFree) onGot();
    else if (this.hasHongZhongVideoCount) {
      // WeChat cuts the link while the player shares, and no answer would tell that the request for a round was lost.
      const onEarned = () => appContext.taskManager.executeTask(isLoggedIn, onGot, 60);
      appContext.shareAdHelper.acquire(point, onEarned);
    } else appContext.uiMgr.showToast('今日次数已用尽');
  }
}

/**
 * Callers stop on null, so the log entry is the only trace of a click that led nowhere for want of
 * a room.
 */
function roomOrLog(): RoomChoice | null {
  const choice = roomChoice();
  if (!choice) LogUtil.log('small settlement room config of null');
  return choice;
}

const play = (choice: RoomChoice, type: OneMoreRoundTypeEnum): void =>
  playOrChangeRoom(choice, type, leaveForRound);

/**
 * The default type makes this usable as a callback that is called without an argument.
 */
function leaveForRound(type: OneMoreRoundTypeEnum = NEXT_SCENE): void {
  askForRound(type);
  appContext.uiMgr.hideUI(uiHelper.smallSettlement);
}
