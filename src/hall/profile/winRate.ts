import type { UserCmd } from '../../net/messages';

/** "33.33%"; null for a player who has played no round yet. */
export const winRateOf = ({ winCount, roundCount }: UserCmd.User): string | null =>
  roundCount ? `${((winCount / roundCount) * 100).toFixed(2)}%` : null;
