/** A tier, and the score that has been won within it. */
export interface Rank {
  level: number;
  score: number;
}

const TOP = 9;
export const TIERS = Array.from({ length: TOP }, (_, i) => i + 1);
export const FIRST_RANK: Rank = { level: 1, score: 0 };

/** The score that completes a tier. */
export const goalOf = (level: number): number => 50 * level;
/** Beans for reaching a tier, and for ending the season in it. */
export const tierAwardOf = (level: number): number => 50_000 * level;
export const seasonAwardOf = (level: number): number => 50_000 * level ** 2;

/** What is left over from one tier counts for the next. A tier that has been reached is never lost. */
export function moved(rank: Rank, points: number): Rank {
  let { level } = rank;
  let score = Math.max(0, rank.score + points);
  while (level < TOP && score >= goalOf(level)) score -= goalOf(level++);
  return { level, score };
}

export const bestFirst = (a: Rank, b: Rank): number => b.level - a.level || b.score - a.score;
