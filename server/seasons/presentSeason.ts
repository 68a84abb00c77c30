import type { Who } from '../requests';
import { beans } from '../rewards/goods';
import { seasonAt } from './calendar';
import { placeIn } from './leaderboard';
import { rankOf, recordOf, setRank } from './record';
import { FIRST_RANK, seasonAwardOf, TIERS, tierAwardOf } from './tiers';

/** The player's record in the season that is running. A season ends for a player when they first come after it. */
export function presentSeason(who: Who) {
  const { server, account } = who;
  const record = recordOf(account);
  const season = seasonAt(server.clock.now());
  if (season <= record.season) return record;
  if (record.season > 0) endSeason(who, season - 1);
  else account.qLevel ||= FIRST_RANK.level;
  return Object.assign(record, { season, hasPlayed: false, scoreBeforeRound: account.qScore, claimed: 0 });
}

/** The client names the new season after the one it is told of, so the award of an older one comes as any other. */
function endSeason(who: Who, lastSeason: number): void {
  const { server, account } = who;
  const record = recordOf(account);
  const { season, hasPlayed } = record;
  const unclaimed = TIERS.filter((level) => level > record.claimed && level <= account.qLevel);
  const seasonAward = hasPlayed ? seasonAwardOf(account.qLevel) : 0;
  const award = unclaimed.reduce((sum, level) => sum + tierAwardOf(level), seasonAward);
  const grant = award > 0 ? server.grants.give(account, [beans(award)]) : undefined;
  record.news = { season: lastSeason, place: 0 };
  if (hasPlayed) {
    if (season === lastSeason) record.news = { season, place: placeIn(who, season), grantId: grant?.id };
    record.past.push({ season, ...rankOf(account) });
  }
  setRank(account, FIRST_RANK);
}
