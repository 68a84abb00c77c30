/*
 * Gives relief beans for up to three bankruptcies a day. Settled rounds raise one day count and
 * claims raise another; `entries` compares the two to find the state of an award, so none is
 * stored. The answer, the push to the hall and the unclaimed goods all derive from it.
 */
import { BonusGetTypeEnum } from '../../src/core/enums/BonusGetTypeEnum';
import { HallBankruptcyFeedbackCodeEnum as State } from '../../src/core/enums/HallBankruptcyFeedbackCodeEnum';
import { CmdType } from '../../src/net/CmdType';
import { HallCmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { answered, Refusal, unasked, type Who } from '../requests';
import { beans } from '../rewards/goods';
import { privilegesOf } from '../rewards/privileges';

/** For the first, second and third bankruptcy of a day. */
const AWARDS = [20_000, 40_000, 60_000];
const PURPOSE = 'bankruptcy feedback';
const EARNED = 'feedback earned';
const CLAIMED = 'feedback claimed';

/**
 * `time` sets the moment for which the privileges are asked; the day counts are read without it.
 */
function entries(who: Who, time?: number) {
  const { server, account } = who;
  const { bankruptcyMultiple } = privilegesOf(who, time);
  const statusOf = (count: number) => {
    // With two earned and one claimed, the first award is received, the second can be claimed and
    // the third cannot yet.
    if (count <= server.dayCounts.get(account, CLAIMED)) return State.ALREADY_RECEIVE;
    return count <= server.dayCounts.get(account, EARNED) ? State.CAN_RECEIVE : State.NO_RECEIVE;
  };
  return AWARDS.map((award, i) => ({
    count: i + 1,
    status: statusOf(i + 1),
    props: beans(award * bankruptcyMultiple),
  }));
}

const record = (who: Who) => ({ acqType: BonusGetTypeEnum.VEDIO_AD, reliefAwards: entries(who) });

const due = (who: Who, time?: number) =>
  entries(who, time).flatMap(({ status, props }) => (status === State.CAN_RECEIVE ? props : []));

function claim(who: Who) {
  const { server, account } = who;
  return server.grants.claim(account, PURPOSE, () => {
    const awards = due(who);
    if (awards.length === 0) throw new Refusal('暂无可领取的奖励');
    // `due` yields one item per claimable award, so the count rises by exactly what is handed out,
    // and all open awards go in one claim.
    for (const _ of awards) server.dayCounts.add(account, CLAIMED);
    return awards;
  });
}

/** Beans that wait in the hall for a player who has gone broke at a table. */
export const bankruptcyFeedback: Feature = {
  requests: {
    [CmdType.GET_RELIEF_INFO]: answered(
      CmdType.GET_RELIEF_INFO,
      HallCmd.GetReliefInfo,
      HallCmd.GetReliefInfoResult,
      record,
    ),
    [CmdType.ACQ_RELIEF_AWARDS]: answered(
      CmdType.ACQ_RELIEF_AWARDS,
      HallCmd.AcqReliefAwards,
      HallCmd.AcqReliefAwardsResult,
      (who) => ({ unreceivedProps: claim(who) }),
    ),
  },

  unclaimed: (who, end) => ({ [PURPOSE]: due(who, end) }),

  hallPushes: (who) => [unasked(CmdType.GET_RELIEF_INFO_RESULT, HallCmd.GetReliefInfoResult, record(who))],

  onSettled({ server, account }, { bankruptcies }) {
    // The count may pass three: `entries` has no award for a fourth, so it brings nothing.
    for (let i = 0; i < bankruptcies; i++) server.dayCounts.add(account, EARNED);
  },
};
