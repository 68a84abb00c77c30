/*
 * Fills in what the shared gift bag leaves open for a player without beans for any room: the
 * report names, the tip about paying with money, and what follows a purchase or an exchange. Both
 * endings run the reward callback, report, drop the pushed gift and close the dialog, though in a
 * different order.
 */
import { QuibGiftTypeEnum, QuibRechargeGiftEnum } from '../../core/analytics/QuibEventEnum';
import { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { StringExtension } from '../../core/util/StringExtension';
import type { Label, Node } from '../../engine';
import type { BonusCmd } from '../../net/messages';
import { yuanOf } from '../offers/yuanOf';
import { GiftBagDialog } from './GiftBagDialog';

/** For a player who wants another round and cannot pay for any room. */
export class BankruptcyGiftBagDialog extends GiftBagDialog {
  protected readonly view = UIEnum.BANKRUPTCY_GIFT_BAG_DIALOG;
  /**
   * The last two are beginnings of longer names: at a price of 6 yuan the base class makes
   * bankruptcy_giftbag_show_6 from the steps.
   */
  protected readonly names = {
    purchase: PayRechargeTypeEnum.BANKRPUTCY_GIFT,
    behaviour: UserBehaviorCodeEnum.BANKRUPTCY,
    gift: QuibGiftTypeEnum.BANKRUPT,
    kind: QuibRechargeGiftEnum.BROKEN,
    events: '破产礼包',
    steps: 'bankruptcy_giftbag',
  };

  // Linked by the prefab: the line that says what money buys.
  tipNode!: Node;
  tipMoneyLabel!: Label;
  tipDiamondLabel!: Label;
  tipJinDouLabel!: Label;

  clickClose(): void {
    this.reportClose();
    this.decline();
  }

  /** It begins with "not enough diamonds", which is only true for those who pay with money. */
  protected override showTip(gift: BonusCmd.LimitPropsGiftRechargeInfo, beans: number): void {
    // bindData sets isCanChange before it calls this. The labels are filled even while the tip is
    // hidden.
    this.tipNode.active = !this.isCanChange;
    this.tipMoneyLabel.string = `¥${yuanOf(gift.recharge)}`;
    this.tipDiamondLabel.string = String(gift.rechargeNeedDiamonds);
    // The beans here already include what a running activity adds.
    this.tipJinDouLabel.string = StringExtension.getCnSimpleNumber(beans);
  }

  protected override onExchanged(): void {
    // The receipt is reported as soon as the server has answered, because reportExchange does not
    // include it.
    this.reportBehaviour(UserBehaviorTypeEnum.RECEIVE);
  }

  protected finishPurchase(): void {
    this.reportPurchase();
    this.#withdraw();
    // Runs last, when the gift is already cleared and the dialog told to close.
    this.rewardCallback?.();
  }

  protected finishExchange(): void {
    this.rewardCallback?.();
    this.reportExchange();
    this.#withdraw();
  }

  /**
   * Shared by the two endings of a successful deal. It clears the pushed gift, so that one already
   * bought is not left in the store. clickClose does not come through here.
   */
  #withdraw(): void {
    appContext.dataRep.clearContainer(DataEnum.PUSH_LIMIT_PROPS_GIFT_INFO_RESULT);
    this.closeDialog();
  }
}

declare global {
  interface Views {
    BankruptcyGiftBagDialog: BankruptcyGiftBagDialog;
  }
}
