import type { UserCmd } from '../../net/messages';

/** "33.33%"; null for a player who has played no round yet. */
export const winRateOf = ({ winCount, roundCount, ratedCount }: UserCmd.User): string | null =>
  roundCount ? `${((winCount / (ratedCount || roundCount)) * 100).toFixed(2)}%` : null;
