import { DataEnum } from '../../core/enums/DataEnum';
import { Component, type Node } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { openNewcomerWeek } from '../../rewards/newcomer/newcomerViews';

/** Newcomers have a check-in of their own for seven days; everybody else the ordinary one. */
export class HallCheckInButton extends Component {
  newCheckIn: Node | null = null;
  checkIn: Node | null = null;

  override start(): void {
    const extra = stored<HallCmd.HallLoginExtraData>(DataEnum.HALL_LOGIN_EXTRA_DATA);
    const isNewcomer = extra?.hasNewcomersLimitLuxuryGift ?? false;
    if (this.newCheckIn) this.newCheckIn.active = isNewcomer;
    if (this.checkIn) this.checkIn.active = !isNewcomer;
  }

  clickBtn(): void {
    openNewcomerWeek();
  }
}
