/** The end of a round: the tray in which the winning hand lies, and the marks beside the players. */
import { emoji } from './emoji';
import { gold, notched, wood } from './metal';
import { type Drawings, drawing, stretchy } from './sheet';
import { circle, ellipse, group, linear, path, rect, shadow, word } from './svg';

/** Felt in a low frame of lacquered wood. */
function tray(): string {
  return (
    rect(8, 8, 144, 144, 22, { fill: gold, filter: shadow(5, 6, '#000000', 0.55) }) +
    rect(10.5, 10.5, 139, 139, 19.5, { fill: wood }) +
    rect(19, 19, 122, 122, 12, { fill: gold }) +
    rect(20.5, 20.5, 119, 119, 11, { fill: linear('#123f33', '#1f7359', '#186049') }) +
    // The frame throws its shade on the felt.
    path('M22 34 V32 A10 10 0 0 1 32 22.500 H128 A10 10 0 0 1 138 32 V34', {
      fill: 'none',
      stroke: '#04160f',
      strokeWidth: 5,
      opacity: 0.4,
    }) +
    path(notched(27, 27, 106, 106, 8), {
      fill: 'none',
      stroke: '#e9c877',
      strokeWidth: 1.2,
      opacity: 0.4,
    })
  );
}

/** Who has gained most: laurels would be foreign here, so a crown on a red ribbon. */
function champion(): string {
  const tail = (x: number, flip: number) =>
    `<g transform="translate(${x} 0) scale(${flip} 1)">${path('M2 46 H34 V74 H2 L11 60Z', {
      fill: linear('#a81c18', '#6d1210'),
    })}</g>`;
  return (
    group(
      tail(4, 1) +
        tail(166, -1) +
        rect(22, 36, 126, 34, 9, { fill: gold }) +
        rect(24, 38, 122, 30, 7.5, { fill: linear('#ff8a5e', '#dd3b29', '#b3221b') }) +
        rect(27, 40, 116, 11, 5, { fill: '#ffffff', opacity: 0.2 }),
      { filter: shadow(2.5, 2, '#1a0d06', 0.5) },
    ) +
    emoji('crown', 85, 21, 40) +
    word('大赢家', 85, 53, 27, 'title', {
      fill: linear('#ffffff', '#ffe9a8'),
      stroke: '#6d1210',
      strokeWidth: 4.5,
      strokeLinejoin: 'round',
      paintOrder: 'stroke',
    })
  );
}

/** On the tile that completed the hand. */
function wonTile(): string {
  return (
    circle(22, 22, 18, { fill: gold, filter: shadow(1.5, 1.5, '#000000', 0.5) }) +
    circle(22, 22, 15.5, { fill: linear('#ff7a52', '#cf2f22', '#9c1a16') }) +
    word('胡', 22, 22, 24, 'brush', { fill: '#fff6dc', stroke: '#fff6dc', strokeWidth: 0.6 })
  );
}

/** To see what lies below. */
function eye(): string {
  return (
    path('M4 24 Q24 2 44 24 Q24 46 4 24Z', {
      fill: '#fff8e4',
      stroke: '#ffffff',
      strokeWidth: 3,
      strokeLinejoin: 'round',
    }) +
    circle(24, 24, 9.5, { fill: '#0f5a45' }) +
    ellipse(21, 20.5, 3.2, 2.6, { fill: '#ffffff' })
  );
}

export const settlement: Drawings = {
  'settle/tray': stretchy(160, 160, 44, tray()),
  'settle/champion': drawing(170, 80, champion()),
  'settle/won': drawing(44, 46, wonTile()),
  'settle/eye': drawing(48, 48, eye()),
};
