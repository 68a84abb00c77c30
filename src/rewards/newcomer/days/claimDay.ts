/*
 * Sends the claim for a day and shows what it brought. Plain claims use claimDay with their own
 * callbacks. Multiplied and missed days call reportEarning at the press and claimEarnedDay once
 * the player has earned them, which adds the reward dialog, its report and an error log on
 * failure.
 */
import { DataEnum } from '../../../core/enums/DataEnum';
import type { NewComerCheckInType } from '../../../core/enums/NewComerCheckInType';
import { LogUtil } from '../../../core/log/LogUtil';
import type { CheckInCmd } from '../../../net/messages';
import { count, newUserEvent } from '../../welfare/reports';

export type Answer = CheckInCmd.NewcomersAcqCheckinAwardResult;

/**
 * Names the container for the claim's answer and also for the News that the section watches, so
 * the two must stay the same.
 */
export const ANSWERS = DataEnum.ACQ_NEW_COMER_CHECK_IN_AWARD_RESULT;

/**
 * What a request needs; `type` tells a plain, a multiplied and a made-up claim apart.
 */
interface Claim {
  type: NewComerCheckInType;
  nonceCode: string;
  dayNo: number;
}

/** The days that the answer brings reach the screen through its container. */
export function claimDay(claim: Claim, onOk: (answer: Answer) => void, onFailure?: () => void): void {
  const request = appContext.cmdBuilder.createAcqNewComerCheckinAward(
    claim.type,
    claim.nonceCode,
    claim.dayNo,
  );
  appContext.rewardCmdHelper.claim(request, ANSWERS, onOk, onFailure);
}

/** The player wants a multiplied or a missed day, and will earn it first. */
export function reportEarning(): void {
  newUserEvent('新手七日签到_视频领取');
  count('checkIn_dialog_limit_check');
}

export function claimEarnedDay(claim: Claim, onFailure?: () => void): void {
  claimDay(
    claim,
    ({ unreceivedProps }) =>
      appContext.queueDialogHelper.showAcqUnreceivedDialog(unreceivedProps, () =>
        newUserEvent('新手七日签到_视频领取_获得奖励'),
      ),
    () => {
      LogUtil.error('[CheckInDialog] AcqCheckinAwardResult null!');
      onFailure?.();
    },
  );
}
