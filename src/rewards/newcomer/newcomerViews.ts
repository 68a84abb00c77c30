import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { ask } from '../../net/ask';
import type { HallCmd } from '../../net/messages';

/** The week's dialog has two looks. */
export const newcomerView = () =>
  appContext.configMgr.getRemoteGameConfigData()?.newComerCheckInSwitch
    ? UIEnum.NEW_NEW_COMERS_LIMIT_LUXURY_GIFT_DIALOG
    : UIEnum.NEW_COMERS_LIMIT_LUXURY_GIFT_DIALOG;

/** Asks how the week stands and shows it; a dialog that is open shows it in place. */
export function openNewcomerWeek(onFailure?: () => void): void {
  const view = newcomerView();
  ask<HallCmd.GetNewcomersLimitLuxuryGiftDataResult>(
    appContext.cmdBuilder.createGetNewcomersLimitLuxuryGiftData(),
    DataEnum.GET_NEW_COMERS_LIMIT_LUXURY_GIFT_DATA_RESULT,
    (week) => open(view, [week]),
    onFailure,
  );
}

export function hideNewcomerWeek(): void {
  appContext.uiMgr.hideUI(UIEnum.NEW_COMERS_LIMIT_LUXURY_GIFT_DIALOG);
  appContext.uiMgr.hideUI(UIEnum.NEW_NEW_COMERS_LIMIT_LUXURY_GIFT_DIALOG);
}
