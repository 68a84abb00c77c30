/*
 * Spreads the awards and day states over the check-in cards by index, choosing the plain or the
 * larger reward for all of them at once. It keeps no state besides the cards, so each toggle or
 * claim simply binds it again.
 */
import { CheckStateEnum } from '../../core/enums/CheckStateEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { Component } from '../../engine';
import type { CheckInCmd } from '../../net/messages';
import type { CheckItem } from './CheckItem';

/** The days of the check-in, with their plain rewards or with the larger ones. */
export class CheckList extends Component {
  rewardItemList: CheckItem[] = [];

  bindData(
    awards: readonly CheckInCmd.CheckinAward[],
    days: readonly CheckInCmd.OneDayCheckinInfo[],
    showsLimited: boolean,
  ): void {
    this.rewardItemList.forEach((item, i) => {
      const award = awards[i];
      if (!award) {
        item.node.active = false;
        return;
      }
      // Just the first prop of the day is shown.
      const [prop] = showsLimited ? award.limitProps : award.normalProps;
      // A day without a state gets neither mark.
      const state = days[i]?.checkinStatus;
      const isClaimed = state === CheckStateEnum.NORMAL_CHECKIN || state === CheckStateEnum.LIMIT_CHECKIN;
      const name = prop?.code === PropCodeEnum.GOLDEN_EGG ? '金豆' : '';
      // `CheckItem` returns early on an empty name or a count of 0, so such a card keeps its
      // former text and marks.
      item.bindData(name, prop?.count ?? 0, isClaimed, state === CheckStateEnum.NO_CHECK);
    });
  }
}
