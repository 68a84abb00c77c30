/*
 * Answers the client's questions about ranked play and hands out tier awards. Apart from the fixed
 * table of season awards, each answer first calls seasonOf, which refuses while ranked play is
 * switched off and otherwise brings the player's record up to the running season. That step can
 * pay old awards and reset tier and score, so the account's level and score must be read after it.
 */
import { CmdType } from '../../src/net/CmdType';
import { HallCmd, RoomCmd } from '../../src/net/messages';
import { pictureAddress } from '../accounts';
import { answered, Refusal, type Requests, type Who } from '../requests';
import { beans } from '../rewards/goods';
import { periodOf } from './calendar';
import { leaderboard } from './leaderboard';
import { presentSeason } from './presentSeason';
import { goalOf, seasonAwardOf, TIERS, tierAwardOf } from './tiers';

/**
 * Also sets the place sent for a player who is not on the list: findIndex gives -1, the sum is 0,
 * and the fallback is 200 + 1 = 201.
 */
const LISTED = 200;

/**
 * This is more than a read: on the first call in a new month, presentSeason closes the old season
 * for the player.
 */
function seasonOf(who: Who) {
  if (!who.server.settings.qOnline) throw new Refusal('排位赛暂未开启');
  return presentSeason(who);
}

export const requests: Requests = {
  [CmdType.GET_QUALIFYING_INFO]: answered(
    CmdType.GET_QUALIFYING_INFO,
    HallCmd.GetQualifyingInfo,
    HallCmd.GetQualifyingInfoResult,
    (who) => {
      const { season, claimed } = seasonOf(who);
      const { qLevel, qScore } = who.account;
      return {
        qNumber: season,
        qTime: periodOf(season),
        currentLevel: qLevel,
        currentLevelScore: qScore,
        nextLevelScore: goalOf(qLevel),
        qLevelAwardData: TIERS.map((level) => ({ level, levelAward: beans(tierAwardOf(level)) })),
        acqAwardLevel: claimed,
      };
    },
  ),

  [CmdType.ACQ_QUALIFYING_LEVEL_AWARD]: answered(
    CmdType.ACQ_QUALIFYING_LEVEL_AWARD,
    HallCmd.AcqQualifyingLevelAward,
    HallCmd.AcqQualifyingLevelAwardResult,
    (who) => {
      const { server, account } = who;
      const record = seasonOf(who);
      const unreceivedProps = server.grants.claim(account, `tier award of season ${record.season}`, () => {
        if (record.claimed >= account.qLevel) throw new Refusal('奖励已领取');
        // Each claim pays one tier, from the lowest up. With 2 claimed at level 5, it raises
        // claimed to 3 and pays tier 3, and two more claims can follow.
        return [beans(tierAwardOf(++record.claimed))];
      });
      // claimed is read after the claim, so the client sees the raised value.
      return { acqAwardLevel: record.claimed, unreceivedProps };
    },
  ),

  [CmdType.GET_RANKING_LIST_INFO]: answered(
    CmdType.GET_RANKING_LIST_INFO,
    HallCmd.GetRankingListInfo,
    HallCmd.GetRankingListInfoResult,
    (call) => {
      // seasonOf runs before the leaderboard is built, so the caller is ranked by the record of
      // the running season and not by last month's score.
      const listed = leaderboard(call.server, seasonOf(call).season).slice(0, LISTED);
      return {
        // The client says "not listed" for any place beyond the list.
        mineOrder: listed.findIndex(({ account }) => account === call.account) + 1 || LISTED + 1,
        rankingListData: listed.map(({ level, score, account: { nickname, headIcon } }, i) => ({
          order: i + 1,
          level,
          levelScore: score,
          nickname,
          headIcon: pictureAddress(headIcon, call.link.host),
          levelAwardMoney: seasonAwardOf(level),
        })),
      };
    },
  ),

  [CmdType.GET_HISTORY_LEVEL_INFO]: answered(
    CmdType.GET_HISTORY_LEVEL_INFO,
    HallCmd.GetHistoryLevelInfo,
    HallCmd.GetHistoryLevelInfoResult,
    (who) => ({
      historyLevelData: seasonOf(who).past.map(({ season, level }) => ({ qNumber: season, level })),
    }),
  ),

  [CmdType.GET_QUALIFYING_AWARD_INFO]: answered(
    CmdType.GET_QUALIFYING_AWARD_INFO,
    HallCmd.GetQualifyingAwardInfo,
    HallCmd.GetQualifyingAwardInfoResult,
    () => ({ qAward: TIERS.map((level) => ({ level, awardMoney: seasonAwardOf(level) })) }),
  ),

  [CmdType.GET_QUALIFYING_LEVEL_INFO]: answered(
    CmdType.GET_QUALIFYING_LEVEL_INFO,
    // It has no content, and so no message of its own.
    HallCmd.GetQualifyingInfo,
    RoomCmd.GetQualifyingLevelInfoResult,
    (who) => {
      // Settlement stores this score just before it moves the rank, so the two scores sent show
      // the effect of the last ranked round. At the start of a season both are the same.
      const { scoreBeforeRound } = seasonOf(who);
      const { qLevel, qScore } = who.account;
      return {
        currentLevel: qLevel,
        nextLevelScore: goalOf(qLevel),
        levelScoreBeforeSettlement: scoreBeforeRound,
        levelScoreAfterSettlement: qScore,
      };
    },
  ),
};
