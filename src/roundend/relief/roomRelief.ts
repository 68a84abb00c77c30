import type { BonusCode } from '../../core/enums/BonusCode';
import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { ask } from '../../net/ask';
import type { BonusCmd } from '../../net/messages';
import type { Opener } from '../revive/ReviveOffer';

/** Asks for a reward point. `onFailure` is for an answer that says no, or doesn't come. */
export function askForPoint(
  code: BonusCode,
  onOk: (points: BonusCmd.BonusInfo[]) => void,
  onFailure?: () => void,
): void {
  ask<BonusCmd.GetBonusInfoResult>(
    appContext.cmdBuilder.createGetBonusInfo([code]),
    DataEnum.GET_BONUS_INFO_RESULT,
    ({ bonusInfo }) => onOk(bonusInfo),
    onFailure,
  );
}

/** Offers free beans. `onReward` is for players who have taken them, `onClose` for the others. */
export function offerRelief(
  point: BonusCmd.BonusInfo,
  onClose: () => void,
  onReward: (() => void) | null,
  opener: Opener,
): void {
  opener.showUI(UIEnum.ROOM_RELIEF_DIALOG, (dialog) => {
    dialog.bindData(point);
    dialog.bindCloseCallback(onClose);
    dialog.bindRewardCallback(onReward);
  });
}
