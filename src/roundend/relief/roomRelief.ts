import type { BonusCode } from '../../core/enums/BonusCode';
import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import type { BonusCmd } from '../../net/messages';
import { NetTaskHelper } from '../../net/NetTaskHelper';
import type { Opener } from '../revive/ReviveOffer';

/** Asks for a reward point. `onOk` comes behind `onResult`, and only with an answer that says yes. */
export function askForPoint(
  code: BonusCode,
  onOk: (points: BonusCmd.BonusInfo[]) => void,
  onResult: ((answer: BonusCmd.GetBonusInfoResult | null) => void) | null = null,
): void {
  appContext.networkManager.send(appContext.cmdBuilder.createGetBonusInfo([code]));
  NetTaskHelper.executeNetTask<BonusCmd.GetBonusInfoResult>(
    DataEnum.GET_BONUS_INFO_RESULT,
    ({ bonusInfo }) => onOk(bonusInfo),
    onResult,
  );
}

/** Offers free beans. `onReward` is for players who have taken them, `onClose` for the others. */
export function offerRelief(
  point: BonusCmd.BonusInfo,
  onClose: () => void,
  onReward: (() => void) | null = null,
  opener: Opener = appContext.uiMgr,
): void {
  opener.showUI(UIEnum.ROOM_RELIEF_DIALOG, (dialog) => {
    dialog.bindData(point);
    dialog.bindCloseCallback(onClose);
    dialog.bindRewardCallback(onReward);
  });
}
