/*
 * Chooses between the two check-in buttons of the hall and keeps the red dot on the newcomers'
 * one. start decides by the login data; update then follows a chain, in which the result of a
 * claim makes it request the week's data, and that data sets the dot.
 */
import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { NewcomersLimitLuxuryRoundStatusEnum } from '../../core/enums/NewcomersLimitLuxuryRoundStatusEnum';
import { Component, type Node } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { openNewcomerWeek } from '../../rewards/newcomer/newcomerViews';

/** Newcomers have a check-in of their own for seven days; everybody else the ordinary one. */
export class HallCheckInButton extends Component {
  newCheckIn: Node | null = null;
  checkIn: Node | null = null;
  /** The prize for today's rounds waits in the newcomers' week. */
  redDot: Node | null = null;

  readonly #week = new News<HallCmd.GetNewcomersLimitLuxuryGiftDataResult>(
    DataEnum.GET_NEW_COMERS_LIMIT_LUXURY_GIFT_DATA_RESULT,
  );
  /** The first look is news too. */
  readonly #claim = new News(DataEnum.NEW_COMERS_ACQ_ACCUMULATED_GAMES_AWARD_RESULT, -1);

  override start(): void {
    const extra = stored<HallCmd.HallLoginExtraData>(DataEnum.HALL_LOGIN_EXTRA_DATA);
    // Without login data the player gets the ordinary check-in.
    const isNewcomer = extra?.hasNewcomersLimitLuxuryGift ?? false;
    if (this.newCheckIn) this.newCheckIn.active = isNewcomer;
    if (this.checkIn) this.checkIn.active = !isNewcomer;
  }

  override update(): void {
    // Sends no requests where the newcomers' button is missing or hidden, since nobody would see
    // the dot.
    if (!this.redDot || !this.newCheckIn?.active) return;
    const { networkManager, cmdBuilder } = appContext;
    // Runs on the first update too, so the dot does not have to wait for a claim.
    if (this.#claim.arrived()) networkManager.send(cmdBuilder.createGetNewcomersLimitLuxuryGiftData());
    // The answer comes later than the request; until then the dot stays as it is.
    if (this.#week.arrived())
      this.redDot.active = this.#week.value?.acqStatus === NewcomersLimitLuxuryRoundStatusEnum.CAN_GAIN;
  }

  clickBtn(): void {
    openNewcomerWeek();
  }
}
