/** Fixed figures of the game. */
export const GameConfig = {
  /** The top tier of the ranked mode. */
  MAX_RANK: 9,
};
