/** Letters, notices, a player's card, and the keys for a friend's room number. */
import { gold, jade, wood } from './metal';
import { type Drawings, drawing, stretchy } from './sheet';
import { circle, clip, ellipse, group, linear, path, place, radial, rect, shadow, word } from './svg';
import { sparkle } from './treasure';

/**
 * Draws letters, a parcel, a gong and card art as strings of SVG and hands them out by name in one
 * record. The constants are built while the module loads, so whatever one of them uses must stand
 * above it. The letters and the parcel are drawn around an origin of their own and moved into
 * their canvas in the record, whereas the gong, the landscape and the key already use canvas
 * coordinates.
 */
const lifted = (svg: string) => group(svg, { filter: shadow(2, 2, '#1a0d06', 0.35) });
/**
 * The fill has to be switched off, because SVG fills even an open path with black by default.
 */
const line = (d: string, stroke: string, strokeWidth: number) =>
  path(d, { fill: 'none', stroke, strokeWidth, strokeLinecap: 'round', strokeLinejoin: 'round' });
/**
 * One reference serves the letter's flap, the parcel and the gong's beam. The gradient is measured
 * against the box of the shape it fills, so each runs through all three colours, at 0, 0.5 and 1.
 */
const red = linear('#f2684a', '#cf2f22', '#9c1a16');

/** Around its middle, 84 × 58. */
const sealedLetter = lifted(
  rect(-42, -29, 84, 58, 6, { fill: linear('#fffaf0', '#f3dfb4'), stroke: '#c9963f', strokeWidth: 1.5 }) +
    line('M-40 27 L-10 0 M40 27 L10 0', '#dcc08a', 1.5) +
    path('M-41 -26 Q-41 -29 -36 -29 H36 Q41 -29 41 -26 L4 7 Q0 10 -4 7Z', { fill: red }) +
    circle(0, 6, 13, { fill: gold }) +
    word('信', 0, 6, 18, 'brush', { fill: '#7a1c10' }),
);

/**
 * The sheet is painted after the back and before the front pocket, so the pocket hides its lower
 * end. It must use the envelope's coordinates; an empty string leaves the envelope empty.
 */
const openLetter = (sheet: string) =>
  lifted(
    path('M-42 -12 L0 -42 L42 -12 V20 H-42Z', { fill: linear('#c9ab78', '#a98a58') }) +
      sheet +
      path('M-42 -12 L0 14 L42 -12 V31 Q42 37 36 37 H-36 Q-42 37 -42 31Z', {
        fill: linear('#f7ebcf', '#e4cd9e'),
        stroke: '#bf9f68',
        strokeWidth: 1.2,
      }) +
      line('M-40 35 L-9 9 M40 35 L9 9', '#cdb27f', 1.2),
  );

/**
 * The paper reaches down to y = 23, behind the pocket, whose notch lies at y = 14. The last line
 * of writing, at y = -4, clears the pocket's sloping edge, which is near y = 2 at x = -19.
 */
const writtenSheet =
  rect(-30, -33, 60, 56, 3, { fill: '#fffdf6' }) +
  line('M-19 -22 H19 M-19 -13 H19 M-19 -4 H8', '#c4b08c', 2.5);

const parcel = lifted(
  rect(-26, -10, 52, 38, 4, { fill: red }) +
    rect(-30, -18, 60, 14, 4, { fill: linear('#ff8a66', '#d63a2b') }) +
    rect(-6, -18, 12, 46, 0, { fill: gold }) +
    line('M0 -19 C-26 -44 -28 -14 0 -19 C26 -44 28 -14 0 -19', '#f3c455', 5),
);

/** An empty envelope, and a blossom that has drifted by. */
const noMail =
  ellipse(130, 190, 96, 10, { fill: '#8a6a3a', opacity: 0.18 }) +
  place(openLetter(''), 130, 108, 2, -5) +
  line('M176 46 q22 -26 40 -8 q10 14 -8 14 q-12 -4 4 -26', '#c9ab78', 2.5) +
  [[226, 20, 1], [38, 44, 0.8], [240, 132, 0.7]] // biome-ignore format: three petals
    .map(([x, y, size]) =>
      place(path('M0 -11 C12 -6 9 9 0 11 C-9 9 -12 -6 0 -11Z', { fill: '#f2a3ad' }), x, y, size, x),
    )
    .join('');

/** The town crier's gong on its stand. */
const gong = lifted(
  rect(28, 34, 11, 140, 4, { fill: wood }) +
    rect(161, 34, 11, 140, 4, { fill: wood }) +
    rect(22, 28, 156, 16, 6, { fill: red }) +
    circle(33, 27, 10, { fill: gold }) +
    circle(167, 27, 10, { fill: gold }) +
    rect(14, 166, 172, 13, 6, { fill: wood }) +
    line('M78 44 L84 60 M122 44 L116 60', '#b3221b', 4) +
    circle(100, 106, 52, { fill: gold }) +
    circle(100, 106, 43, { fill: radial([0.4, 0.35, 0.7], '#ffe9a8', '#e2a638', '#a86a17') }) +
    circle(100, 106, 27, { fill: 'none', stroke: '#a86a17', strokeWidth: 1.5 }) +
    word('告', 100, 106, 42, 'brush', { fill: '#8f1a17' }) +
    sparkle(66, 74, 11, '#fffbe9'),
);

/** Hills below the moon, dark enough on the left for a name to stand on. */
function landscape(): string {
  // Takes just the ridge, which must run from x = 0 to x = 760: the added part drops down the
  // right edge to y = 200 and returns along the bottom.
  const hills = (d: string, top: string) => path(`${d} V200 H0Z`, { fill: linear(top, '#0b3a30') });
  return (
    rect(0, 0, 760, 200, 22, { fill: gold }) +
    group(
      rect(0, 0, 760, 200, 0, { fill: linear('#123c44', '#1c6b5c') }) +
        circle(650, 66, 90, { fill: radial([0.5, 0.5, 0.5], ['#ffe7a3', 0, 0.55], ['#ffe7a3', 1, 0]) }) +
        circle(650, 66, 34, { fill: linear('#fff6dc', '#ffdf8c') }) +
        hills('M0 190 Q300 186 440 140 Q490 70 540 122 Q570 96 604 128 Q700 70 760 104', '#3f9c82') +
        hills('M0 168 Q120 140 260 176 Q420 196 560 158 Q640 122 700 156 Q730 140 760 146', '#17614d') +
        line('M520 52 q8 -9 14 0 q6 -9 14 0 M556 32 q6 -7 11 0 q5 -7 11 0', '#f7e3b4', 2),
      { clipPath: clip(rect(3, 3, 754, 194, 19, {})) },
    )
  );
}

/**
 * Ring and stroke have to meet. For the male sign the stroke starts about 7.1 from the ring's
 * centre, inside the painted band from 5 to 8.
 */
const sign = (light: string, dark: string, d: string, x: number, y: number) =>
  drawing(
    48,
    48,
    lifted(circle(24, 23, 20, { fill: '#fff6dc' }) + circle(24, 23, 17.5, { fill: linear(light, dark) })) +
      circle(x, y, 6.5, { fill: 'none', stroke: '#ffffff', strokeWidth: 3 }) +
      line(d, '#ffffff', 3),
  );

/** Ivory on jade, as a tile. */
const key = lifted(
  rect(4, 14, 88, 76, 16, { fill: jade }) +
    rect(4, 3, 88, 77, 16, { fill: linear('#fffef8', '#f1e4c2'), stroke: '#d9c49a', strokeWidth: 1.5 }),
);

export const social: Drawings = {
  'sex/male': sign('#6db8f2', '#1f5c9e', 'M26 21 L32 15 M26 15 H32 V21', 21, 26),
  'sex/female': sign('#ff9ab0', '#d23a66', 'M24 26 V35 M19.500 31 H28.500', 24, 19),
  'card/landscape': drawing(760, 200, landscape()),
  'mail/unread': drawing(96, 96, place(sealedLetter, 48, 47)),
  'mail/read': drawing(96, 96, place(openLetter(writtenSheet), 48, 49, 0.94)),
  'mail/gift': drawing(80, 80, place(parcel, 40, 43) + sparkle(70, 14, 8)),
  'mail/none': drawing(260, 210, noMail),
  'notice/gong': drawing(200, 190, gong),
  'pad/key': stretchy(96, 96, 32, key),
};
