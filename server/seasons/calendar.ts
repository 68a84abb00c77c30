/** A season is a month of the server's calendar; the first was November 2023. */
const FIRST = { year: 2023, month: 10 };

export function seasonAt(time: number): number {
  const date = new Date(time);
  return (date.getFullYear() - FIRST.year) * 12 + date.getMonth() - FIRST.month + 1;
}

/** Day 0 is the last one of the season before. */
const dayOf = (season: number, day: number) => new Date(FIRST.year, FIRST.month + season - 1, day);

const written = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((n) => String(n).padStart(2, '0')).join('.');

/** "2024.01.01 - 2024.01.31" */
export const periodOf = (season: number): string =>
  `${written(dayOf(season, 1))} - ${written(dayOf(season + 1, 0))}`;
