import type { Account } from '../accounts';
import type { Who } from '../requests';
import type { GameServer } from '../server';
import { rankIn } from './record';
import { bestFirst, type Rank } from './tiers';

interface Entry extends Rank {
  account: Account;
}

/** Everybody who has played in the season, the best first. */
export function leaderboard({ accounts }: GameServer, season: number): Entry[] {
  const entries = accounts.all.flatMap((account) => {
    const rank = rankIn(account, season);
    return rank ? [{ ...rank, account }] : [];
  });
  return entries.sort(bestFirst);
}

/** 0 for a player without a round in the season. */
export const placeIn = ({ server, account }: Who, season: number): number =>
  leaderboard(server, season).findIndex((entry) => entry.account === account) + 1;
