/*
 * Answers the client's requests about rewards, which are paid in two steps. GET_BONUS_INFO offers
 * a reward point with its uses left and a one-time code, and ACQ_BONUS_AWARD trades that code for
 * a grant. The goods of a grant are paid when the client takes it through ACQ_UNRECEIVED_PROPS.
 * Points come merged from all features, and offer and claim share the day's counts and codes under
 * one key per point.
 */
import { BonusGetTypeEnum } from '../../src/core/enums/BonusGetTypeEnum';
import { CmdType } from '../../src/net/CmdType';
import { BonusCmd, UnreceivedCmd } from '../../src/net/messages';
import { userRecord } from '../accounts';
import type { Feature } from '../feature';
import { answered, Refusal, type Requests, type Who } from '../requests';
import type { GameServer } from '../server';
import type { Grant } from './grants';
import { rewardPoints } from './points';

/** Rewards and what has been granted, in the hall and at the table alike. */
const requests: Requests = {
  [CmdType.ACQ_UNRECEIVED_PROPS]: answered(
    CmdType.ACQ_UNRECEIVED_PROPS,
    UnreceivedCmd.AcqUnreceivedProps,
    UnreceivedCmd.AcqUnreceivedPropsResult,
    ({ server, account, link }, { id }) => {
      const grant = server.grants.take(account, id);
      const more = server.merged((feature) => feature.takenData?.({ server, account }, grant));
      // The user record is built after the grant is taken, so that the client gets the new
      // balances.
      return { ...more, user: userRecord(account, link.host) };
    },
  ),

  [CmdType.GET_UNRECEIVE_PROPS]: answered(
    CmdType.GET_UNRECEIVE_PROPS,
    UnreceivedCmd.GetUnreceivedProps,
    UnreceivedCmd.GetUnreceivedPropsResult,
    (who) => {
      const { features, grants } = who.server;
      // A grant that some feature presents by itself is left out here, or the player would be
      // shown it twice.
      const isPlain = (grant: Grant) => !features.some((feature) => feature.presents?.(who, grant));
      return { unreceivedProps: grants.waitingFor(who.account).filter(isPlain) };
    },
  ),

  [CmdType.UNRECEIVED_PROPS_EXCHANGE]: answered(
    CmdType.UNRECEIVED_PROPS_EXCHANGE,
    UnreceivedCmd.UnreceivedPropsExchange,
    UnreceivedCmd.UnreceivedPropsExchangeResult,
    ({ server, account }, { id }) => ({ unreceivedProps: server.grants.open(account, id) }),
  ),

  [CmdType.GET_BONUS_INFO]: answered(
    CmdType.GET_BONUS_INFO,
    BonusCmd.GetBonusInfo,
    BonusCmd.GetBonusInfoResult,
    (call, { code: codes }) => {
      // A small frame can hold tens of thousands of codes.
      const points = call.server.merged((feature) => feature.rewardPoints);
      // The set keeps one of each known code, in the order of first appearance, so the work is
      // bounded by the number of points and not by the length of the request.
      const known = new Set(codes.filter((code) => code in points));
      return { bonusInfo: [...known].flatMap((code) => bonusInfo(call, code) ?? []) };
    },
  ),

  [CmdType.ACQ_BONUS_AWARD]: answered(
    CmdType.ACQ_BONUS_AWARD,
    BonusCmd.AcqBonusAward,
    BonusCmd.AcqBonusAwardResult,
    ({ server, account }, { code, nonceCode }) => {
      const point = pointOf(server, code);
      if (!point) throw new Refusal('没有这个奖励');
      const purpose = purposeOf(code);
      // The callback runs only for the code now on offer; a code that was used already returns its
      // stored grant without another count. Limit and condition are checked again here because
      // either may have changed since the offer.
      const unreceivedProps = server.nonces.use(account, purpose, nonceCode, () => {
        if (server.dayCounts.get(account, purpose) >= point.perDay)
          throw new Refusal('今日次数用尽，请明天再来~');
        if (point.isFor?.(account, server) === false) throw new Refusal('暂不符合领取条件');
        // Counted after both checks, so a refusal costs no use.
        server.dayCounts.add(account, purpose);
        return server.grants.give(account, point.award({ server, account }));
      });
      return { unreceivedProps };
    },
  ),
};

export const rewards: Feature = { requests, rewardPoints };

const pointOf = (server: GameServer, code: number) => server.merged((feature) => feature.rewardPoints)[code];

/**
 * The day's count and the one-time code are both filed under this key, so offer and claim must
 * build it alike.
 */
const purposeOf = (code: number) => `bonus ${code}`;

/** How a reward point stands for the player, as the client gets it. What they cannot have has no uses left. */
export function bonusInfo({ server, account }: Who, code: number) {
  const point = pointOf(server, code);
  if (!point) return undefined;
  const isDenied = point.isFor?.(account, server) === false;
  // With 5 uses a day and 2 of them taken, 3 are left.
  const leftCount = isDenied ? 0 : point.perDay - server.dayCounts.get(account, purposeOf(code));
  return {
    code,
    type: leftCount > 0 ? point.type : BonusGetTypeEnum.NONE_COUNTS,
    leftCount,
    totalCount: point.perDay,
    award: point.award({ server, account }),
    nonceCode: server.nonces.present(account, purposeOf(code)),
  };
}

/** Takes one of the day's uses of a point that gives no goods. False when none is left. */
export function usePoint(who: Who, code: number): boolean {
  // An unknown code gives undefined and a denied or used-up point gives 0; both end here, before
  // anything is counted.
  if (!bonusInfo(who, code)?.leftCount) return false;
  who.server.dayCounts.add(who.account, purposeOf(code));
  return true;
}
