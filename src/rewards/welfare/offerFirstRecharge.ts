import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { ask } from '../../net/ask';
import type { HallCmd } from '../../net/messages';

/** The dialog that offers it may have more to show once this one has gone. */
export function offerFirstRecharge(onHidden: () => void): void {
  ask<HallCmd.GetFirstRechargeGiftDataResult>(
    appContext.cmdBuilder.createGetFirstRechargeGiftData(),
    DataEnum.GET_FIRST_RECHARGE_GIFT_DATA_RESULT,
    (gift) =>
      appContext.uiMgr.showUI(UIEnum.HALL_FIRST_RECHARGE_GIFT_DIALOG, (dialog) => {
        dialog.bindData(gift);
        dialog.hiddenCallback = onHidden;
      }),
  );
}
