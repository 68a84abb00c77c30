/*
 * Shows one day of the row and starts the claim for one that was missed. The list binds it with a
 * day and a nonce, and both are kept because a later press builds its requests from them. While a
 * claimed day is celebrated, the list calls startGainAnim to clear the veil and the tick, and
 * endGainAnim to bring both back.
 */
import { BonusCode } from '../../../core/enums/BonusCode';
import { NewComerCheckInType } from '../../../core/enums/NewComerCheckInType';
import { Component, type Node, type Sprite } from '../../../engine';
import { BonusCmd } from '../../../net/messages';
import { fillCells } from '../../claim/fillCells';
import { showHowEarned, type VideoAndShare } from '../../earn/OfferedPoint';
import { claimEarnedDay, reportEarning } from './claimDay';
import { type Day, isClaimed, isDue, isMissed } from './day';
import type { NewComercheckitemAward } from './NewComercheckitemAward';

/** One day of the week. One that was missed can be made up for. */
export class NewComerCheckItem extends Component {
  awards: NewComercheckitemAward[] = [];
  /** Dims a day that is over. */
  notToday!: Node;
  received!: Node;
  resignButton!: Node;
  resignSprite!: Sprite;
  resignFrames: VideoAndShare = [];

  day: Day | null = null;
  nonceCode = '';

  bindData(day: Day, isMultiplied: boolean, nonceCode: string): void {
    this.day = day;
    this.nonceCode = nonceCode;
    // A claimed day gets veil and tick, a missed one veil and button, a due or later one none of
    // the three.
    this.notToday.active = isClaimed(day) || isMissed(day);
    this.received.active = isClaimed(day);
    this.resignButton.active = isMissed(day);
    fillCells(this.awards, isMultiplied ? day.limitProps : day.normalProps, (cell, prop) =>
      cell.bindData(day.dayNo, prop, isDue(day), isClaimed(day)),
    );
    showHowEarned(this.resignSprite, this.resignFrames, day.acqType);
  }

  clickResign(): void {
    const { day, nonceCode } = this;
    if (!day) return;
    reportEarning();
    const point = BonusCmd.BonusInfo.create({
      code: BonusCode.NEW_COMER_CHECK_IN,
      type: day.acqType,
      nonceCode,
    });
    // The callback holds the day and nonce of the press, so a bindData in the meantime cannot turn
    // the claim to another day.
    appContext.shareAdHelper.acquire(point, () =>
      claimEarnedDay({ type: NewComerCheckInType.RESIGN_TYPE, nonceCode, dayNo: day.dayNo }),
    );
  }

  startGainAnim(): void {
    this.notToday.active = this.received.active = false;
  }

  endGainAnim(): void {
    this.notToday.active = this.received.active = true;
  }
}
