/*
 * Spreads one server answer over the check-in, round and gift sections and the two labels. Closing
 * goes back through the check-in section, which may still have a reward to claim before the dialog
 * disappears.
 */
import { BaseUI } from '../../core/ui/BaseUI';
import { showVipExperience } from '../../core/ui/showVipExperience';
import type { Label, Node } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { sendEvent } from '../welfare/reports';
import { isDue } from './days/day';
import type { NewcomersLimitLuxuryCheckIn } from './days/NewcomersLimitLuxuryCheckIn';
import { hideNewcomerWeek } from './newcomerViews';
import type { NewcomersLimitLuxuryGift } from './offers/NewcomersLimitLuxuryGift';
import type { NewcomersLimitLuxuryGiftRound } from './round/NewcomersLimitLuxuryGiftRound';

/**
 * A newcomer's first week, in place of the daily check-in: a reward for each day, one for the day's rounds, and two
 * offers. Closing it takes today's plain reward.
 */
export class NewComersLimitLuxuryGiftDialog extends BaseUI {
  /**
   * The layout links these fields, so they must not be read before the prefab is built.
   */
  leftDayLabel!: Label;
  checkIn!: NewcomersLimitLuxuryCheckIn;
  round!: NewcomersLimitLuxuryGiftRound;
  gift!: NewcomersLimitLuxuryGift;
  vipExpNode!: Node;
  vipExpLabel!: Label;

  override onShow(): void {
    sendEvent('新手七日签到_显示成功');
  }

  bindData(week: HallCmd.GetNewcomersLimitLuxuryGiftDataResult): void {
    const { oneDayCheckinInfo: days, accumulatedGamesCountToday: played, completeGameCount: required } = week;
    this.leftDayLabel.string = `${week.activityLeftDay}天`;
    // The round section also learns whether any day's reward is still due.
    this.round.bindData(played, required, week.award, week.acqStatus, days.some(isDue));
    this.gift.bindData(week.newcomersGifts, week.ableBuyNewcomersFirstGift);
    this.checkIn.bindData(days, week.nonceCode, week.multiple);
    showVipExperience(this.vipExpNode, this.vipExpLabel, week.extra);
  }

  closeDialog(): void {
    sendEvent('新手七日签到_点击关闭');
    // Handed to `clickNormal` when a check-in is possible, so the dialog stays open until that
    // calls it. The close callback runs before the view is hidden.
    const finish = () => {
      this.runCloseCallback();
      hideNewcomerWeek();
    };
    if (this.checkIn.canCheck()) this.checkIn.clickNormal(finish);
    else finish();
  }
}

/**
 * Two view names share this class, one for each prefab of the layout.
 */
declare global {
  interface Views {
    NewcomersLimitLuxuryGiftDialog: NewComersLimitLuxuryGiftDialog;
    NewNewcomersLimitLuxuryGiftDialog: NewComersLimitLuxuryGiftDialog;
  }
}
