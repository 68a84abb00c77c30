import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { ask } from '../../net/ask';
import type { HallCmd } from '../../net/messages';

export function offerFirstRecharge(): void {
  ask<HallCmd.GetFirstRechargeGiftDataResult>(
    appContext.cmdBuilder.createGetFirstRechargeGiftData(),
    DataEnum.GET_FIRST_RECHARGE_GIFT_DATA_RESULT,
    (gift) => open(UIEnum.HALL_FIRST_RECHARGE_GIFT_DIALOG, [gift]),
  );
}
