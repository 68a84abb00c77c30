import { changeToday } from '../../core/data/changeToday';
import { DataEnum } from '../../core/enums/DataEnum';
import type { HallCmd } from '../../net/messages';
import { NetTaskHelper } from '../../net/NetTaskHelper';
import { isOk } from '../../net/ResultCode';
import { stored } from '../../net/store';

/**
 * Asks for the gift of the day. Only the server's own "no" takes it off today's offers: a request that was lost or
 * could not be handled says nothing about the gift.
 */
export function askForDailyGift(onOk: (gift: HallCmd.GetDailyGiftResult) => void, onNone?: () => void): void {
  const dataKey = DataEnum.GET_DAILY_GIFT_RESULT;
  appContext.networkManager.send(appContext.cmdBuilder.createGetDailyGift());
  NetTaskHelper.executeNetTask<HallCmd.GetDailyGiftResult>(dataKey, onOk, (reply) => {
    if (isOk(reply)) return;
    // The reply of a failed wait was made by the wait itself and lies in no container.
    const isRefused = reply !== null && reply === stored(dataKey);
    if (isRefused) {
      changeToday((today) => {
        today.hasBuyDailyRechargeGift = true;
      });
    }
    onNone?.();
  });
}
