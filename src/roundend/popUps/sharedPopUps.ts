/** The entries that the hall's queues and the settlements' have in common. */
import { BonusCode } from '../../core/enums/BonusCode';
import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { RoomUtil } from '../../core/room/RoomUtil';
import { type GoOn, popUp } from '../../core/ui/popUp';
import type { BonusCmd, HallCmd } from '../../net/messages';
import { stored } from '../../net/store';

export function popComeback(goOn: GoOn): void {
  const gift = stored<BonusCmd.PushComeBackGiftInfo>(DataEnum.PUSH_COME_BACK_GIFT_INFO);
  if (gift?.giftInfo.length) popUp(UIEnum.COMEBACK_DIALOG, [gift.directMoney, gift.giftInfo], goOn);
  else goOn();
}

export function popBenefit(goOn: GoOn): void {
  const fund = stored<HallCmd.PushHousingReliefFundInfo>(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO);
  // Before the first table only the fund knows the limit, and an earlier entry of the queue may have brought beans.
  const limit = RoomUtil.getXinShouRoomConfig()?.lower ?? (fund?.moneyLowerLimit || Infinity);
  const canPlay = (appContext.userHelper.money ?? 0) >= limit;
  if (!canPlay && fund && fund.leftCount > 0) {
    popUp(UIEnum.BENEFIT_DIALOG, [fund], goOn, { point: BonusCode.BENEFIT, rewards: true });
    return;
  }
  if (!canPlay && fund) LogUtil.log('救济金弹出，剩余次数不足，跳过。', fund);
  else if (!canPlay) LogUtil.log('救济金弹出，没有配置数据，跳过。');
  goOn();
}
