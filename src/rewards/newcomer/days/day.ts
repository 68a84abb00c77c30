/*
 * Turns the status of a day into yes-or-no questions. For a missing day each answers false, so the
 * list can ask about a day it has not shown before.
 */
import { NewComerCheckStateEnum } from '../../../core/enums/NewComerCheckStateEnum';
import type { CheckInCmd } from '../../../net/messages';

export type Day = CheckInCmd.NewcomersOneDayCheckinInfo;

const is =
  (state: NewComerCheckStateEnum) =>
  (day: Day | undefined): boolean =>
    day?.checkinStatus === state;

export const isDue = is(NewComerCheckStateEnum.NO_CHECK);
export const isClaimed = is(NewComerCheckStateEnum.CHECKED);
export const isMissed = is(NewComerCheckStateEnum.NO_CHECK_CAN_RESIGIN);
export const isLater = is(NewComerCheckStateEnum.CAN_NOT_CHECKIN);
