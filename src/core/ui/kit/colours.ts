/**
 * The colours of the game: an evening tea house. The drawings in `art/` and the interface share them.
 *
 * Gold-orange means "do this now", jade the second choice, red belongs to the wild dragon, wins and warnings.
 */
export const colours = {
  /** Text on paper. */
  ink: '#3b2a1d',
  inkSoft: '#7d6650',
  /** Text on wood, felt and buttons. */
  cream: '#fff4dc',
  creamSoft: '#d9c6a0',

  paper: '#fbf1dc',
  paperShade: '#f0dfbd',
  paperDeep: '#e2cb9f',

  gold: '#e9b84f',
  goldLight: '#ffe7a3',

  orangeDeep: '#c2560c',

  jade: '#2fa07a',
  jadeLight: '#7fd9b4',
  jadeDeep: '#0f5a45',

  red: '#d63a2b',
  redDeep: '#8f1a17',

  wood: '#5a2f1c',
  woodLight: '#8a4f2d',
  woodDeep: '#2a130c',
} as const;
