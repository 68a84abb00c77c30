/*
 * Specialises the shared gift bag for a player who lacks the beans for the chosen room. A purchase
 * or an exchange runs the reward callback and closes the dialog, while a refusal first looks for
 * another way to play. The stored relief fund links these paths: the refusal reads it, and
 * closeDialog clears it however the dialog is closed.
 */
import { QuibGiftTypeEnum, QuibRechargeGiftEnum } from '../../core/analytics/QuibEventEnum';
import { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { BonusCode } from '../../core/enums/BonusCode';
import { DataEnum } from '../../core/enums/DataEnum';
import { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import { open } from '../../core/ui/views';
import { isValid } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { TOO_POOR } from '../../roundend/nextround/roomFit';
import { GiftBagDialog } from './GiftBagDialog';

/** For a player who cannot pay for the chosen room. Whoever leaves it is shown the relief fund, or a cheaper room. */
export class EnterRoomGiftBagDialog extends GiftBagDialog {
  protected readonly view = UIEnum.ENTER_ROOM_GIFT_BAG_DIALOG;
  protected readonly names = {
    purchase: PayRechargeTypeEnum.ENTER_ROOM_GIFT,
    behaviour: UserBehaviorCodeEnum.ENTER_ROOM,
    gift: QuibGiftTypeEnum.ENTER_ROOM,
    kind: QuibRechargeGiftEnum.ENTER_ROOM,
    events: '进房礼包',
    steps: 'enterRoomGiftbag_dialog',
  };

  clickClose(): void {
    // Keeps a second tap during the closing from reporting again and opening a second offer.
    if (this.isClosing) return;
    this.reportClose();
    // Must come before closeDialog, which clears the relief fund that this reads.
    this.#offerAnotherWay();
    this.closeDialog();
  }

  override closeDialog(): void {
    appContext.dataRep.clearContainer(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO);
    super.closeDialog();
  }

  protected finishPurchase(): void {
    this.rewardCallback?.();
    this.reportPurchase();
    this.closeDialog();
  }

  protected finishExchange(): void {
    // Reported here because this class leaves onExchanged empty and reportExchange does not send
    // it.
    this.reportBehaviour(UserBehaviorTypeEnum.RECEIVE);
    this.reportExchange();
    this.rewardCallback?.();
    // The callback may already have destroyed this dialog, and then there is nothing left to
    // close.
    if (isValid(this)) this.closeDialog();
  }

  #offerAnotherWay(): void {
    // A room that the player can still enter goes before the relief fund. If there is none, and
    // the fund is missing or has a leftCount of 0, nothing more is shown.
    if (RoomUtil.accessToTheLowestRoomWithChooseRoomResult()) {
      open(UIEnum.QUICK_START_TIP, [TOO_POOR, RoomUtil.getTargetRoom()]);
      return;
    }
    const relief = stored<HallCmd.PushHousingReliefFundInfo>(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO);
    if (!relief || relief.leftCount <= 0) return;
    // Holds on to relief itself, since the store is cleared as soon as clickClose goes on. The
    // reward callback is passed along, so that what was to follow a purchase can follow the relief
    // as well.
    const bind = (dialog: Views['BenefitDialog']) => {
      dialog.bindData(relief);
      dialog.bindRewardCallback(this.rewardCallback);
    };
    appContext.uiMgr.showUI(UIEnum.BENEFIT_DIALOG, bind, BonusCode.BENEFIT);
  }
}

declare global {
  interface Views {
    EnterRoomGiftBagDialog: EnterRoomGiftBagDialog;
  }
}
