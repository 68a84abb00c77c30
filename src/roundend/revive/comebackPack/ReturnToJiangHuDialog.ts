/*
 * Shows the pack, takes the player's choice and gives up the round when it is turned down or the
 * time runs out. bindData stores the pack first, because the price, the goods and the reports are
 * all read from those fields. clickBuy then goes to diamonds or money, both carried out by the
 * parent class, which comes back through endOffer. clickClose either opens the question before
 * giving up, handing it the same pack and the remaining time, or gives up at once. On giving up,
 * the settlement is shown before the dialog is hidden.
 */
import {
  QuibEventEnum,
  QuibNewUserEventCodeEnum,
  QuibRechargeGiftEnum,
  TableEventDataEnum,
} from '../../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { UserBehaviorTypeEnum } from '../../../core/analytics/UserBehaviorTypeEnum';
import { DataEnum } from '../../../core/enums/DataEnum';
import { PropCodeEnum } from '../../../core/enums/PropCodeEnum';
import { ReviveTypeCode } from '../../../core/enums/ReviveTypeCode';
import { UIEnum } from '../../../core/enums/UIEnum';
import { RoomUtil } from '../../../core/room/RoomUtil';
import { prefetchView } from '../../../core/ui/prefetchView';
import { showVipExperience } from '../../../core/ui/showVipExperience';
import type { PropsCardItem } from '../../../core/ui/widget/PropsCardItem';
import { StringExtension } from '../../../core/util/StringExtension';
import type { Label, Node, Sprite, SpriteFrame } from '../../../engine';
import type { RoomCmd, UserCmd } from '../../../net/messages';
import { fillCells } from '../../../rewards/claim/fillCells';
import { countRound } from '../../settlement/countRound';
import { reportGivenUp, showSmallSettlement } from '../giveUp/giveUp';
import { offerOpener } from '../ReviveOffer';
import { reportRevive, reportReviveBehaviour } from '../reviveReports';
import { ComebackPackDialog, reportSituation } from './ComebackPackDialog';

/** The places in `bgSpriteFrameList`. */
const Background = { NORMAL: 0, FIRST: 1 } as const;

/** How high the price stands on its button, alone and above the original one. */
const PRICE_Y = { alone: 5, above: 18 };

/** The comeback pack, for a player who has lost all beans in a round: beans now, more on the next two days, and cards. */
export class ReturnToJiangHuDialog extends ComebackPackDialog {
  // Linked by the prefab.
  timeLimit!: Label;
  currentMoneyLabel!: Label;
  extraMoneyLabel!: Label;
  secondLoginLabel!: Label;
  thirdLoginLabel!: Label;
  buyButtonLabel!: Label;
  orginLabel!: Label;
  bgSprite!: Sprite;
  bgSpriteFrameList: Array<SpriteFrame | null> = [];
  propCards: PropsCardItem[] = [];
  vipExpNode!: Node;
  vipExpLabel!: Label;

  /** The player pays in diamonds. Decided when the pack is shown. */
  isCanChange = false;
  needDiamonds = 0;

  override onShow(): void {
    appContext.paymentHelper.payUserRouteExperienceEvent(undefined, ReviveTypeCode.RESURGENCE_GOOD_SHOW);
    reportSituation(TableEventDataEnum.BROKEN);
    countRound(QuibNewUserEventCodeEnum.BROKEN_DISPLAY_ROUND_);
    // The question is the likely next view after a close, so it is fetched ahead, but put off so
    // as not to compete with this dialog's own opening.
    this.scheduleOnce(() => prefetchView(UIEnum.RETURN_TO_JIANG_HU_GIVE_UP_DIALOG), 1);
  }

  /**
   * Reads the price from recharge, which therefore has to stay set until the dialog is disabled.
   */
  override onDisable(): void {
    reportReviveBehaviour(UserBehaviorTypeEnum.HIDE, this.price);
  }

  /**
   * Without a pack nothing is filled in and no countdown starts. Otherwise the order matters: the
   * fields come first, then what is drawn from them, and the display report last.
   */
  bindData(pack: RoomCmd.PushChongChuJiangHuInfo | null | undefined, seconds: number): void {
    if (!pack) {
      LogUtil.log('[ReturnToJiangHuDialog] PushChongChuJiangHuInfo of null');
      return;
    }
    this.recharge = pack.rechargeInfo ?? null;
    this.isFirstPreferentialRecharge = pack.isFirstPreferentialRecharge;
    this.needDiamonds = pack.needDiamonds;
    // A balance that just covers the price is enough: 60 held for 60 needed gives true, 59 gives
    // false. A missing balance counts as 0. The result is kept for clickBuy and also handed to the
    // question, so both dialogs take the same way of paying.
    this.isCanChange = (appContext.userHelper.sceondMoney ?? 0) >= this.needDiamonds;
    this.startCountdown(seconds);
    this.#showGoods(pack);
    this.#showPrice();
    const look = this.isFirstPreferentialRecharge ? Background.FIRST : Background.NORMAL;
    // If the list has no frame at that place, the sprite keeps the one it has.
    this.bgSprite.frame = this.bgSpriteFrameList[look] ?? this.bgSprite.frame;
    prefetchView(UIEnum.BENEFIT_DIALOG);
    this.#reportDisplay();
  }

  /**
   * Tells the reports which pack it was: the room text, then the recharge's name, price and
   * variant. A recharge named A at 6 yuan, bought for the first time, ends in "A_6元_首充". Without a
   * recharge it is empty.
   */
  get payDetail(): string {
    if (!this.recharge) return '';
    return `${RoomUtil.getCurrentRoomStr()}${this.recharge.name}_${this.price}元_${this.variant}`;
  }

  /**
   * After hide the button may still be pressed, and the guard keeps that from starting another
   * purchase.
   */
  clickBuy(): void {
    if (this.isClosing) return;
    if (this.isCanChange) this.exchange();
    else this.buy();
  }

  /**
   * The click is reported before payMoney, the success inside its callback. So a payment that is
   * not completed leaves a click without a success.
   */
  buy(): void {
    if (!this.recharge) return;
    this.uploadQuibPayCallback();
    this.payMoney(({ name }) => {
      this.uploadQuibPaySuccessCallback();
      const { gameDataHelper } = gameContext;
      // The name is kept only if the flag was not set before this payment. payMoney sets it right
      // after this callback.
      if (!gameDataHelper.isFirstRecharge) gameDataHelper.rechargeName = name;
      // Drops the stored answer about the limited props gift, so that it is not used again after
      // this recharge.
      appContext.dataRep.clearContainer(DataEnum.PUSH_LIMIT_PROPS_GIFT_INFO_RESULT);
    });
  }

  exchange(): void {
    this.payDiamonds(this.rewardCallback);
  }

  /**
   * The close is reported in both cases, before the switch decides between asking and giving up
   * directly.
   */
  clickClose(): void {
    if (this.isClosing) return;
    countRound(QuibNewUserEventCodeEnum.BROKEN_CLICK_CLOSE_ROUND_);
    appContext.statisticsMgr.sendEvent(RoundStatisticsEnum.RETURN_TO_JIANG_HU_CLICK_CLOSE, this.#detail);
    this.#reportStep('close');
    // With the switch on, this dialog stays open below the question and its countdown goes on. The
    // question only gets copies of the values, with waitTime as its starting seconds, so a close
    // there brings the player back to this pack.
    if (gameContext.gameDataHelper.getCurReviveGiveUpSwitch()) {
      offerOpener().showUI(UIEnum.RETURN_TO_JIANG_HU_GIVE_UP_DIALOG, (question) =>
        question.bindData(
          this.isCanChange,
          this.recharge,
          this.waitTime,
          this.isFirstPreferentialRecharge,
          this.needDiamonds,
        ),
      );
      return;
    }
    this.sendGiveUp();
    this.closeDialog();
  }

  /** The dialog goes after that, so that the bright table doesn't come back for a moment before the settlement. */
  sendGiveUp(isTimeUp = false): void {
    appContext.networkManager.send(appContext.cmdBuilder.createGiveUp(isTimeUp));
    this.enterSmallSettlement();
  }

  enterSmallSettlement(): void {
    reportGivenUp();
    showSmallSettlement();
  }

  closeDialog(): void {
    this.hide(UIEnum.RETURN_TO_JIANG_HU_DIALOG);
  }

  /**
   * Used for money only. An exchange for diamonds is reported by payDiamonds.
   */
  uploadQuibPayCallback(): void {
    appContext.statisticsMgr.payEvent(RoundStatisticsEnum.RETURN_TO_JIANG_HU_CLICK_BUY, this.payDetail);
    countRound(QuibNewUserEventCodeEnum.BROKEN_CLICK_ROUND_);
    countRound(QuibNewUserEventCodeEnum.BROKEN_CLICK_RECHARGE_ROUND_);
    appContext.statisticsMgr.addQuibIndividualBehavior('重出江湖礼包点击');
    this.#reportStep('click_buy');
  }

  /**
   * Called from within payMoney's callback, before endOffer hides the dialog.
   */
  uploadQuibPaySuccessCallback(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('重出江湖礼包充值成功');
    countRound(QuibNewUserEventCodeEnum.BROKEN_RECHARGE_SUCCESS_ROUND_);
    reportReviveBehaviour(UserBehaviorTypeEnum.RECEIVE, this.price);
    appContext.statisticsMgr.payEvent(RoundStatisticsEnum.RETURN_TO_JIANG_HU_GET_REWARD, this.payDetail);
  }

  protected endOffer(): void {
    this.closeDialog();
  }

  protected showTime(seconds: number): void {
    this.timeLimit.string = String(seconds);
  }

  /**
   * The question may lie on top at this moment, so it is hidden as well. The true tells the server
   * that the time ran out and the player did not choose.
   */
  protected onTimeUp(): void {
    this.sendGiveUp(true);
    this.closeDialog();
    appContext.uiMgr.hideUI(UIEnum.RETURN_TO_JIANG_HU_GIVE_UP_DIALOG);
  }

  get #detail(): { payDetail: string } {
    return { payDetail: this.payDetail };
  }

  /**
   * Missing recharge info is treated as a pack without cards and without goods, while the four
   * bean sums come from the pack itself.
   */
  #showGoods({ extraAward, lose, secondDay, thirdDay, rechargeInfo }: RoomCmd.PushChongChuJiangHuInfo): void {
    showBeans(this.currentMoneyLabel, extraAward);
    showBeans(this.extraMoneyLabel, lose);
    showBeans(this.secondLoginLabel, secondDay);
    showBeans(this.thirdLoginLabel, thirdDay);
    const { configHelper, spriteManager } = appContext;
    // Pairs the card slots with the extra props of the recharge. A card's picture is looked up
    // through its configuration by code.
    fillCells(this.propCards, rechargeInfo?.extra ?? [], (slot, card) => {
      const image = configHelper.getPropConfigData(card.code)?.image ?? '';
      slot.bindData(spriteManager.getSpriteFrameByName(image), card);
    });
    showVipExperience(this.vipExpNode, this.vipExpLabel, rechargeInfo?.goods ?? []);
  }

  /**
   * The original price is shown only if its tag is a valid string. Then the price moves from 5 up
   * to 18 to make room for the second line, otherwise it stands alone near the middle and the
   * lower label is switched off.
   */
  #showPrice(): void {
    if (!this.recharge) return;
    const original = this.recharge.originalPriceTag;
    const isReduced = StringExtension.validString(original);
    this.buyButtonLabel.string = `${this.needDiamonds}钻石`;
    this.buyButtonLabel.node.y = isReduced ? PRICE_Y.above : PRICE_Y.alone;
    this.orginLabel.string = isReduced ? original : '';
    this.orginLabel.node.active = isReduced;
  }

  /**
   * Has to follow the assignment of recharge in bindData, because price and payDetail are read
   * here.
   */
  #reportDisplay(): void {
    const { statisticsMgr } = appContext;
    reportRevive(QuibEventEnum.RECHARGE_DISPLAY, this.recharge);
    statisticsMgr.addRechargeGiftEventData(
      QuibRechargeGiftEnum.REVIVE,
      QuibRechargeGiftEnum.DISPLAY,
      this.price,
    );
    reportReviveBehaviour(UserBehaviorTypeEnum.SHOW, this.price);
    statisticsMgr.sendEvent(RoundStatisticsEnum.RETURN_TO_JIANG_HU_SHOW_SUCCESS, this.#detail);
    this.#reportStep('show');
  }

  /**
   * The price is part of the name: the step "show" at 6 yuan becomes
   * "returnTo_jianghu_dialog_show_6".
   */
  #reportStep(step: string): void {
    appContext.statisticsMgr.addQuibIndividualBehavior(`returnTo_jianghu_dialog_${step}_${this.price}`);
  }
}

/**
 * Writes golden eggs only. For a missing prop or one with another code the label keeps its text.
 */
function showBeans(label: Label, prop: UserCmd.Props | undefined): void {
  if (prop?.code === PropCodeEnum.GOLDEN_EGG) label.string = StringExtension.getCnSimpleNumber(prop.count);
}

/**
 * Interface merging adds this entry to those that other dialogs declare.
 */
declare global {
  interface Views {
    ReturnToJiangHuDialog: ReturnToJiangHuDialog;
  }
}
