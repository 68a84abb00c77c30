/** What a win is worth. */
export interface FanInfo {
  /** The largest pattern code, which says nothing of its worth; 0 without patterns. */
  maxFan: number;
  /** The pattern codes, largest first. */
  fanArr: number[];
  /** The product of the patterns' counts. Not a number when one of them has no count. */
  sum: number;
}

/** The configured count of a pattern; nothing for a pattern that has none. */
export type CountOfPattern = (code: number) => number | undefined;

export function priceOf(patterns: readonly number[], countOf: CountOfPattern): FanInfo {
  const fanArr = [...patterns].sort((a, b) => b - a);
  const sum = fanArr.reduce((product, code) => product * (countOf(code) ?? Number.NaN), 1);
  return { maxFan: fanArr[0] ?? 0, fanArr, sum };
}
