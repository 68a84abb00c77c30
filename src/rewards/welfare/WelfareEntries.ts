/*
 * Leads from a press to the dialog of a daily activity. Check-in, turntable and wealth god work
 * alike: they report the press, ask the server, and open the dialog with the answer and a bonus
 * code. The piggy bank leaves all after its report to `openPiggyBank`, and the customer award
 * sends no report from here.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { BonusCode } from '../../core/enums/BonusCode';
import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { open } from '../../core/ui/views';
import { ask } from '../../net/ask';
import type { CheckInCmd, HallCmd } from '../../net/messages';
import { openPiggyBank } from '../piggyBank/openPiggyBank';
import { count, sendEvent } from './reports';

/** A press on an entry, by its name in the reports. */
export const countEntry = (entry: string): void => count(`hall_panel_click_${entry}`);

/**
 * Goes out beside `countEntry`, as a click on an icon under the code of the feature.
 */
export const countIcon = (feature: UserBehaviorCodeEnum): void =>
  appContext.statisticsMgr.sendUserBehavior(feature, UserBehaviorTypeEnum.ICON_CLICK);

/** The ways to the daily activities. The hall has them, and so has the dialog that gathers them. */
export class WelfareEntries extends BaseUI {
  /**
   * Layouts bind these methods by name, as in `on(hub, 'clickCheckIn')`, so a new name has to be
   * changed there as well.
   */
  clickCheckIn(): void {
    countEntry('check_in');
    countIcon(UserBehaviorCodeEnum.DAILY_CHECK);
    // The press has been counted by now, whatever becomes of the request.
    ask<CheckInCmd.GetUserCheckinInfoResult>(
      appContext.cmdBuilder.createGetUserCheckinInfo(),
      DataEnum.GET_USER_CHECK_IN_INFO_RESULT,
      (days) => open(UIEnum.CHECK_IN_DIALOG, [days], BonusCode.CHECK_IN),
    );
  }

  /** The reports know the turntable by a misspelt name. */
  clickHallLuckyTurntableDialog(): void {
    // Keep the spelling: another one would start a second count beside
    // `hall_panel_click_lucky_trurntable`.
    countEntry('lucky_trurntable');
    countIcon(UserBehaviorCodeEnum.LUCKY_DRAW);
    ask<HallCmd.GetLuckyTurntableDataResult>(
      appContext.cmdBuilder.createGetLuckyTurntableData(),
      DataEnum.GET_LUCKY_TURNTABLE_DATA_RESULT,
      (prizes) => open(UIEnum.HALL_LUCKY_TURNTABLE_DIALOG, [prizes], BonusCode.HALL_LUCK_TURN_TABLE),
    );
  }

  clickBaiCaiShen(): void {
    countEntry('bai_cai_shen');
    countIcon(UserBehaviorCodeEnum.BAI_CAI_SHEN);
    sendEvent(HallStatisticEnum.BAI_CAI_SHEN_CLICK);
    ask<HallCmd.GetBaiCaiShenInfoResult>(
      appContext.cmdBuilder.createGetBaiCaiShenInfoLevel(),
      DataEnum.GET_BAI_CAI_SHEN_INFO_RESULT,
      (blessings) => open(UIEnum.BAI_CAI_SHEN_DIALOG, [blessings], BonusCode.BAI_CAI_SHEN),
    );
  }

  clickPiggyBank(): void {
    countEntry('piggy_bank');
    openPiggyBank();
  }

  clickCustomerAward(): void {
    const request = appContext.cmdBuilder.createGetCustomerAwardInfo();
    // The answer itself is not handed on: its arrival opens the dialog, without data or a bonus
    // code.
    ask(request, DataEnum.GET_CUSTOMER_AWARD_INFO_RESULT, () => open(UIEnum.CUSTOMER_AWARD_DIALOG));
  }
}
