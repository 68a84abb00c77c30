/*
 * Asks the server for the current record on each click and starts the claim only when that answer
 * has some left. The same answer also registers the point with `bonusInfoHelper`, where the claim
 * looks it up.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { BonusCode } from '../../core/enums/BonusCode';
import { DataEnum } from '../../core/enums/DataEnum';
import { Component } from '../../engine';
import { ask } from '../../net/ask';
import type { BonusCmd } from '../../net/messages';
import { newUserEvent } from '../welfare/reports';

/** The button that gives the free beans of the day, for as long as there are any. */
export class FreeJinDou extends Component {
  freeJinDouBonuesCode: number = BonusCode.FREE_JIN_DOU;

  clickFreeJinDou(): void {
    newUserEvent(HallStatisticEnum.HALL_FREE_JIN_DOU_CLICK);
    const code = this.freeJinDouBonuesCode;
    const request = appContext.cmdBuilder.createGetBonusInfo([code]);
    ask<BonusCmd.GetBonusInfoResult>(request, DataEnum.GET_BONUS_INFO_RESULT, ({ bonusInfo }) => {
      // Checked here, a used-up reward ends the click quietly; `acquireBonusInfoAaward` would show
      // a toast for a `leftCount` of 0.
      const hasAnyLeft = bonusInfo.some((point) => point.code === code && point.leftCount > 0);
      if (hasAnyLeft) appContext.bonusInfoHelper.acquireBonusInfoAaward(code, onClaimed);
    });
  }
}

function onClaimed({ unreceivedProps }: BonusCmd.AcqBonusAwardResult): void {
  if (unreceivedProps) newUserEvent(HallStatisticEnum.HALL_FREE_JIN_DOU_GET_AWARD);
  else appContext.uiMgr.showToast('缺少奖励数据~');
}
