import { BonusCode } from '../../core/enums/BonusCode';
import { DataEnum } from '../../core/enums/DataEnum';
import { GiftBagTypeEnum } from '../../core/enums/GiftBagTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import { preloadRoom } from '../friendRoom';
import type { BonusCmd, HallCmd } from '../messages';
import { NetTaskHelper } from '../NetTaskHelper';
import { ResultCode } from '../ResultCode';
import { stored } from '../store';
import { BaseCmdHandler } from './BaseCmdHandler';

/** Enters the chosen room, or offers what helps when the player's beans do not fit it. */
export class ChooseRoomResultHandler extends BaseCmdHandler<HallCmd.ChooseRoomResult> {
  handle(message: HallCmd.ChooseRoomResult | null): void {
    const code = message?.result?.code;
    if (code === ResultCode.OK) {
      const launch = appContext.sdk.getPlatformTempData();
      // An invitation that is still waiting would lead this login to the friend's table.
      launch?.clearInviteCode();
      // The round begins soon after the login, and waits for no table that is still being fetched.
      preloadRoom({ loadCount: 0, totalPreloadCount: 2 }, () => {
        // A friend's link that the player has opened meanwhile is followed instead.
        if (!launch?.inviteCode) appContext.loginManager.startRoomLogin();
      });
    } else if (code === ResultCode.NO_MONEY_TO_PLAY) this.#offerRelief(message?.roomId ?? 0);
    else if (code === ResultCode.TOO_MUCH_MONEY_STOP_ENTER) offerHigherRoom();
  }

  /** Only players who are too poor for every room get free beans; others can go to a lower one. */
  #offerRelief(roomId: number): void {
    const relief = stored<HallCmd.PushHousingReliefFundInfo>(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO);
    if (!relief || relief.leftCount <= 0 || RoomUtil.accessToTheLowestRoomWithChooseRoomResult()) {
      this.#offerGift(roomId);
      return;
    }
    appContext.uiMgr.showUI(
      UIEnum.BENEFIT_DIALOG,
      (dialog) => {
        dialog.bindData(relief);
        dialog.bindRewardCallback(() => this.#chooseAgain(roomId));
      },
      BonusCode.BENEFIT,
    );
  }

  /** The gift is made for the room that was refused with it, and is not shown for another one. */
  #offerGift(roomId: number): void {
    const { dataRep, uiMgr } = appContext;
    const gift = stored<BonusCmd.PushLimitPropsGiftInfo>(DataEnum.PUSH_LIMIT_PROPS_GIFT_INFO_RESULT);
    if (gift?.giftType !== GiftBagTypeEnum.ENTER_ROOM) {
      uiMgr.showToast('您的金豆不足，请在大厅获取足够金豆后再进行游戏');
      return;
    }
    dataRep.clearContainer(DataEnum.PUSH_LIMIT_PROPS_GIFT_INFO_RESULT);
    uiMgr.showUI(UIEnum.ENTER_ROOM_GIFT_BAG_DIALOG, (dialog) => {
      dialog.bindData(gift);
      dialog.bindRewardCallback(() => this.#chooseAgain(roomId));
    });
  }

  /** The answer comes back to this handler. */
  #chooseAgain(roomId: number): void {
    appContext.networkManager.send(appContext.cmdBuilder.createChooseRoom(roomId));
    NetTaskHelper.executeNetTask(DataEnum.CHOOSE_ROOM_RESULT, null, null, false);
  }
}

function offerHigherRoom(): void {
  const room = RoomUtil.getTargetRoom();
  appContext.uiMgr.showUI(UIEnum.QUICK_START_TIP, (tip) =>
    tip.bindData('<color=#64686f>您的金豆过多，高倍场才适合您~</color>', room),
  );
}
