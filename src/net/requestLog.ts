/*
 * Writes a log line for an outgoing request, in one of three forms chosen by its command code. Two
 * fixed sets name the exceptions: one drops the label but keeps the message, the other keeps the
 * label but drops the message. A code found in neither set is logged in full, so a new command
 * needs no entry here unless its line should be shorter.
 */
import { LogUtil } from '../core/log/LogUtil';
import { CmdType } from './CmdType';

/** Logged as code and message, without words. */
const bare: ReadonlySet<number> = new Set([
  CmdType.GET_CHECKIN_SUB_AWARD,
  CmdType.ACQ_CHECKIN_SUB_AWARD,
  CmdType.GET_PIGGY_BANK_INFO,
  CmdType.ACQ_PIGGY_BANK_REWARD,
  CmdType.ACQ_HOUSING_RELIEF_FUND_INFO,
  CmdType.GET_START_WITH_LAI_ZI_INFO,
  CmdType.START_WITH_LAI_ZI,
  CmdType.NEW_USER_ACQ_AWARD_TASK,
  CmdType.GET_MONTH_CARD_PRIVILEGE_INFO,
  CmdType.GET_MONTH_CARD_INFO,
  CmdType.GET_NEW_COMERS_LIMIT_LUXURY_GIFT_DATA,
  CmdType.GET_CUSTOMER_AWARD_INFO,
  CmdType.ACQ_CUSTOMER_AWARD,
  CmdType.GET_ROUND_TASK_INFO,
  CmdType.ACQUIRE_ROUND_TASK_AWARD,
  CmdType.CHONG_CHU_JIANG_HU_DIAMONDS_EXCHANGE_INFO,
  CmdType.GET_SWEEP_BOARD_INFO,
  CmdType.ACQ_GET_SWEEP_BOARD_INFO,
  CmdType.GET_LUCKY_CRITICAL_HIT_INFO,
  CmdType.ACQ_LUCKY_CRITICAL_HIT_INFO,
  CmdType.USE_CRIT_CARD,
  CmdType.USE_REVIVE_CARD,
  CmdType.GET_NOVICE_FIRST_RECHARGE,
  CmdType.SEND_WORTH_READ_EVENT,
  CmdType.GET_VIP_INFO,
  CmdType.ACQ_VIP_AWARD,
  CmdType.ACQ_VIP_VIDEO_AWARD,
  CmdType.KICK_OUT_PLAYER,
  CmdType.JIA_BEI,
  CmdType.FAN_BEI,
  CmdType.GET_QUALIFYING_INFO,
  CmdType.ACQ_QUALIFYING_LEVEL_AWARD,
  CmdType.GET_RANKING_LIST_INFO,
  CmdType.GET_HISTORY_LEVEL_INFO,
  CmdType.GET_QUALIFYING_AWARD_INFO,
  CmdType.GET_BANKRUPTCY_COMPENSATION_BONUS,
  CmdType.GET_GAME_FREE_INFO,
  CmdType.ACQ_GAME_FREE_INFO,
  CmdType.ACQ_BANKRUPTCY_COMPENSATION_BONUS,
]);

/** Logged without their message. */
const brief: ReadonlySet<number> = new Set([CmdType.GET_BAI_CAI_SHEN_INFO, CmdType.BAI_CAI_SHEN]);

/** One line in the log for each request. */
export function logRequest(code: number, message: object): void {
  // The bare set is asked first, so a code listed in both sets would still have its message
  // logged. To keep a message out of the log, its code must be in brief and not in bare.
  if (bare.has(code)) LogUtil.log(code, message);
  else if (brief.has(code)) LogUtil.log('send cmd type:', code);
  else LogUtil.log('send cmd type: ', code, message);
}
