import { colours } from './colours';

/** Everything that is read. What the loading panel writes is in the first file, all else in the second. */
const text = 'GameText, GameSigns, Noto Sans SC, sans-serif';

/** Font families, each with the one that steps in for signs it lacks. */
export const fonts = {
  /** Titles and buttons. */
  title: `GameTitle, GameLetters, ${text}`,
  text,
  /** Calls and winning ways at the table. */
  brush: 'GameBrush, GameTitle, serif',
} as const;

/**
 * The looks of labels: `<Label {...type.body} string="…" />`. A size or colour of its own may follow.
 */
export const type = {
  /** On ribbons and at the head of a panel. */
  title: {
    fontFamily: fonts.title,
    fontSize: 40,
    color: '#fff6dc',
    outline: { color: '#0a4033', width: 2.5 },
  },
  /** The head of a part of a panel. */
  head: { fontFamily: fonts.title, fontSize: 30, color: colours.ink },
  /** Text on paper. */
  body: { fontSize: 26, color: colours.ink },
  /** Remarks on paper. */
  note: { fontSize: 22, color: colours.inkSoft },
  /** Text on wood, glass and the table. */
  light: { fontSize: 24, color: colours.cream },
  /** The smallest at the table: on a phone 390 px high, it is as high as iOS asks for. */
  small: { fontSize: 22, color: colours.cream },
  /** Captions over pictures. */
  caption: {
    fontFamily: fonts.title,
    fontSize: 22,
    color: '#fff6dc',
    outline: { color: '#2a130c', width: 2 },
  },
  /** A number to be proud of, on paper. */
  sum: {
    fontFamily: fonts.title,
    fontSize: 34,
    color: '#e0650c',
    outline: { color: '#fff6dc', width: 2 },
  },
} as const;
