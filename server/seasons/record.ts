import { accountState } from '../accountState';
import type { Account } from '../accounts';
import type { Rank } from './tiers';

/** What is kept of a player's seasons. The present tier and score are in the account, where the client looks. */
export const recordOf = accountState('seasons', () => ({
  /** The season that the account's tier belongs to; 0 before the first. */
  season: 0,
  hasPlayed: false,
  scoreBeforeRound: 0,
  /** The highest tier whose award has been given. */
  claimed: 0,
  /** The seasons in which the player has played. */
  past: [] as Array<Rank & { season: number }>,
  /** A season's end that the player has not been told of. */
  news: null as { season: number; place: number; grantId?: string } | null,
  /** The award that the present hall login has brought along. */
  announcedGrantId: '',
}));

export const rankOf = (account: Account): Rank => ({ level: account.qLevel, score: account.qScore });

export function setRank(account: Account, { level, score }: Rank): void {
  account.qLevel = level;
  account.qScore = score;
}

/** Where the player stands in a season, or stood at its end. Undefined without a round in it. */
export function rankIn(account: Account, season: number): Rank | undefined {
  const record = recordOf(account);
  if (record.season === season) return record.hasPlayed ? rankOf(account) : undefined;
  return record.past.find((entry) => entry.season === season);
}
