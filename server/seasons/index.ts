import type { Feature } from '../feature';
import { isWon, type SettledRound } from '../room/outcomes';
import { presentSeason } from './presentSeason';
import { rankOf, recordOf, setRank } from './record';
import { requests } from './requests';
import { moved } from './tiers';

const WON = 10;
const LOST = -5;

function pointsFor(round: SettledRound): number {
  if (isWon(round)) return WON;
  return round.gaveUp || round.gain < 0 ? LOST : 0;
}

/** Ranked play: every round for beans counts for the month's season. */
export const seasons: Feature = {
  requests,

  /** A season's end is told once. An award that is not taken then comes with the next login, as any other. */
  hallData(who) {
    const { server, account } = who;
    recordOf(account).announcedGrantId = '';
    if (!server.settings.qOnline) return {};
    const record = presentSeason(who);
    if (!record.news) return {};
    const { season, place, grantId = '' } = record.news;
    record.news = null;
    record.announcedGrantId = grantId;
    const unreceivedProps = server.grants.waiting(account, grantId);
    return {
      rankingListAward: { qNumber: season, qRankingList: unreceivedProps ? place : 0, unreceivedProps },
    };
  },

  presents: ({ account }, grant) => grant.id === recordOf(account).announcedGrantId,

  onSettled(who, round) {
    const { server, account } = who;
    if (!server.settings.qOnline || !round.isForBeans) return;
    const record = presentSeason(who);
    record.hasPlayed = true;
    record.scoreBeforeRound = account.qScore;
    setRank(account, moved(rankOf(account), pointsFor(round)));
  },
};
