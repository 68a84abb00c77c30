import { type Account, AVATARS } from '../accounts';
import { Random } from '../random';
import type { Who } from '../requests';
import { botName } from '../room/botNames';
import type { GameServer } from '../server';
import { shareOf } from './calendar';
import { rankIn } from './record';
import { bestFirst, FIRST_RANK, moved, type Rank } from './tiers';

export const LISTED = 200;
/** One less than are listed, so that a lone player is on the list from the first round. */
const RIVALS = LISTED - 1;
/** What the best bot has won at the season's end; every thirty places further down it is about a third. */
const BEST_POINTS = 2400;
const FALL = 30;

interface Entry extends Rank {
  nickname: string;
  headIcon: string;
  account?: Account;
}

/** The bots who keep the players company. They are the same all season, and climb as it goes on. */
function rivals(season: number, now: number): Entry[] {
  const random = new Random(season);
  return Array.from({ length: RIVALS }, (_, i) => {
    const points = BEST_POINTS * Math.exp(-(i + random.next()) / FALL) * shareOf(season, now);
    return {
      ...moved(FIRST_RANK, Math.round(points / 5) * 5),
      nickname: botName(random),
      headIcon: `/avatars/${random.between(1, AVATARS)}.jpg`,
    };
  });
}

/** Everybody who has played in the season, the best first. Among equals a player stands before a bot. */
export function leaderboard({ accounts, clock }: GameServer, season: number): Entry[] {
  const players = accounts.all.flatMap((account) => {
    const rank = rankIn(account, season);
    return rank ? [{ ...rank, nickname: account.nickname, headIcon: account.headIcon, account }] : [];
  });
  return [...players, ...rivals(season, clock.now())].sort(bestFirst);
}

/** 0 for a player without a round in the season. */
export const placeIn = ({ server, account }: Who, season: number): number =>
  leaderboard(server, season).findIndex((entry) => entry.account === account) + 1;
