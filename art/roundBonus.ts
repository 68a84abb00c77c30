/** What follows a round: more beans for a win, some back after a loss, a way back in, a red dragon for the next one. */
import { block } from './block';
import { gold, wood } from './metal';
import { lacquer, strewn, subject } from './posters';
import { type Drawings, drawing } from './sheet';
import { circle, ellipse, linear, mirrored, path, place, radial, rect, word } from './svg';
import { paints, result, silver } from './table';
import { coin, ingot } from './treasure';

/**
 * An open path would be filled black by default in SVG, hence the fill of none. The result is a
 * plain object, so a caller can spread it and add to it, as the highlights do with an opacity.
 */
const line = (stroke: string, strokeWidth: number) => ({
  fill: 'none',
  stroke,
  strokeWidth,
  strokeLinecap: 'round',
});

/** A cup full of beans between two banners. */
function cup(): string {
  // Bowl, stem and rim share these paints, so that three overlapping pieces read as one casting.
  const metal = { fill: gold, stroke: '#8a4f0c', strokeWidth: 3 };
  // The right banner alone; mirrored supplies the left one. The knob comes last to hide the end of
  // the pole at (104, -112).
  const banner =
    path('M30 110 L104 -112', line('#5a2f1c', 6)) +
    path('M103 -108 L150 -62 L128 -58 L142 -22 L116 -26 L118 10 L76 -24Z', {
      fill: linear('#58c79e', '#0f5a45'),
      stroke: gold,
      strokeWidth: 3,
    }) +
    circle(105, -115, 7, { fill: gold });
  // Later pieces cover earlier ones. The ingot and the beans come before the bowl, whose rim at y
  // -68 hides their lower parts, so they seem to rise out of it. The stem starts at y 50 and the
  // bowl reaches down to 58, which leaves no gap between them.
  return (
    mirrored(banner) +
    mirrored(path('M62 -46 C116 -56 108 22 44 26', line('#c9861f', 13))) +
    place(ingot(), 0, -104, 0.66) +
    strewn(0.42, [-48, -74], [48, -74], [-16, -70], [18, -72]) +
    path('M-14 50 H14 C14 80 26 90 44 98 H-44 C-26 90 -14 80 -14 50Z', metal) +
    path('M-72 -62 H72 C72 18 44 58 0 58 C-44 58 -72 18 -72 -62Z', metal) +
    rect(-79, -68, 158, 15, 7, metal) +
    path('M-54 -40 C-54 -8 -46 14 -34 28', { ...line('#fffbe0', 7), opacity: 0.7 }) +
    circle(0, -4, 36, { fill: lacquer, stroke: '#fff0c0', strokeWidth: 3 }) +
    word('胜', 0, -5, 54, 'brush', { fill: '#fff6dc' }) +
    rect(-64, 96, 128, 36, 8, { fill: wood, stroke: gold, strokeWidth: 4 })
  );
}

/** An umbrella of oiled paper keeps the beans dry. */
function umbrella(): string {
  // Each rib bends from the tip to a notch in the hem: x = 92 gives a control point at 64.4 and an
  // end at (92, -22), while x = 0 gives a straight line. These five x values must match the
  // notches in the roof path.
  const ribs = [-92, -46, 0, 46, 92].map((x) =>
    path(`M0 -112 Q${x * 0.7} -84 ${x} -22`, line('#ffd98a', 2.5)),
  );
  // The hem is six arcs, each 46 wide, from 138 back to -138. The ribs end where two arcs meet.
  const roof =
    'M-138 -22 C-112 -84 -56 -110 0 -114 C56 -110 112 -84 138 -22 Q115 -34 92 -22 Q69 -34 46 -22 ' +
    'Q23 -34 0 -22 Q-23 -34 -46 -22 Q-69 -34 -92 -22 Q-115 -34 -138 -22Z';
  // The stick goes first, so that the roof hides all of its upper part but the tip. The small cap
  // goes last and covers the point where the ribs meet. The tilt of -12 applies to the umbrella
  // alone; the beans are added outside it and stay level.
  return (
    place(
      rect(-4, -132, 8, 240, 4, { fill: '#c99548' }) +
        path(roof, { fill: lacquer, stroke: gold, strokeWidth: 4, strokeLinejoin: 'round' }) +
        ribs.join('') +
        path('M-30 -108 Q0 -126 30 -108 Q0 -96 -30 -108Z', { fill: gold }),
      0,
      0,
      1,
      -12,
    ) + strewn(0.62, [-4, 52], [-34, 84], [28, 84], [-66, 116], [-4, 118], [58, 116])
  );
}

/** A golden egg bursts under the hammer. */
function egg(): string {
  // Shared by the lower half and the broken-off top, so that both look like pieces of one egg.
  const shell = {
    fill: radial([0.34, 0.2, 0.95], '#fff8c4', '#ffd84e', '#f19a1c', '#b45f0a'),
    stroke: '#8a4f0c',
    strokeWidth: 3,
    strokeLinejoin: 'round',
  };
  // Drawn upright with the head around the origin and the handle below, so that placing and
  // turning it happens about the head.
  const hammer =
    rect(-6, 0, 12, 104, 6, { fill: wood }) +
    rect(-40, -26, 80, 46, 12, { fill: lacquer, stroke: '#5c0c0c', strokeWidth: 2.5 }) +
    mirrored(rect(26, -28, 12, 50, 4, { fill: gold }));
  // The beans come before the lower shell, whose jagged rim then covers those lying deepest. The
  // hammer comes last and stays in front of everything.
  return (
    ellipse(0, 116, 104, 24, { fill: lacquer, stroke: gold, strokeWidth: 4 }) +
    strewn(0.48, [-44, 4], [42, 2], [0, -6], [-20, -40], [26, -48], [-2, -86]) +
    path('M-84 6 L-56 30 L-30 6 L0 34 L28 6 L56 30 L84 6 C92 78 52 118 0 118 C-52 118 -92 78 -84 6Z', shell) +
    path('M-62 52 C-58 74 -46 88 -30 96', { ...line('#fffbe0', 8), opacity: 0.7 }) +
    place(
      path('M-54 20 C-44 -58 44 -58 54 20 L34 4 L16 22 L0 2 L-18 22 L-36 4Z', shell),
      -84,
      -62,
      0.95,
      -42,
    ) +
    place(hammer, 92, -76, 0.9, -24)
  );
}

/** The cat that waves luck in. */
function luckyCat(): string {
  const fur = {
    fill: linear('#fffefa', '#f1e0c4'),
    stroke: '#8a6238',
    strokeWidth: 3,
    strokeLinejoin: 'round',
  };
  // The right half of the face. Its mouth line starts at x = 0, so that the mirrored half joins it
  // without a gap.
  const side =
    path('M20 -52 C28 -64 42 -64 50 -52', line('#2a1712', 5)) +
    circle(54, -32, 10, { fill: '#f28a72', opacity: 0.6 }) +
    path('M64 -42 L92 -48 M66 -32 L94 -28', line('#8a6238', 2.5)) +
    path('M0 -36 C2 -22 16 -22 20 -30', line('#2a1712', 3.5));
  // The order builds the depth: the head covers the roots of the ears, the collar covers the chin,
  // and the paw at (-56, 62) follows the coin so that it lies on top where they meet. The raised
  // arm is not mirrored, since one paw waves and the other holds.
  return (
    path('M-62 -4 C-104 50 -98 128 -50 128 H50 C98 128 104 50 62 -4Z', fur) +
    path('M66 44 C122 34 132 -20 126 -52 C120 -78 86 -74 86 -48 C86 -24 80 -10 56 0Z', fur) +
    ellipse(106, -48, 10, 12, { fill: '#f5a08c' }) +
    mirrored(
      path('M24 -104 L70 -134 L76 -72Z', fur) + path('M44 -102 L64 -118 L67 -88Z', { fill: '#e2493a' }),
    ) +
    ellipse(0, -50, 82, 64, fur) +
    path('M-20 -112 Q0 -76 22 -112 Q0 -116 -20 -112Z', { fill: '#f5a32b' }) +
    mirrored(side) +
    path('M-7 -42 H7 L0 -34Z', { fill: '#e2493a' }) +
    path('M-56 2 Q0 32 56 2', line('#c22a20', 13)) +
    place(coin(word('发', 0, 0, 54, 'brush', { fill: '#a01a14' })), -4, 74, 1.05) +
    circle(0, 22, 12, { fill: gold, stroke: '#8a4f0c', strokeWidth: 2 }) +
    ellipse(-56, 62, 24, 18, fur) +
    mirrored(ellipse(52, 122, 28, 15, fur))
  );
}

/** The straw hat and the sword of one who takes to the road again. */
function wanderer(): string {
  // Drawn point down. Between the grip, which ends at y -88, and the blade, which begins at -84,
  // there is a gap of 4; the guard is drawn last and closes it.
  const sword =
    path('M-10 -84 H10 V122 L0 146 L-10 122Z', {
      fill: linear('#ffffff', '#a9c2d4'),
      stroke: '#4d6478',
      strokeWidth: 2.5,
    }) +
    rect(-8, -144, 16, 56, 5, { fill: lacquer }) +
    circle(0, -146, 11, { fill: gold }) +
    path('M-34 -98 Q0 -84 34 -98 L28 -80 H-28Z', { fill: gold, stroke: '#8a4f0c', strokeWidth: 2 });
  // The outer straws end higher, to stay inside the curved brim: x = 20 ends at y 41.2, x = 96 at
  // about 30.6.
  const straws = [-96, -58, -20, 20, 58, 96].map((x) =>
    path(`M0 -58 L${x} ${44 - Math.abs(x) * 0.14}`, line('#a8752f', 2)),
  );
  // The cord lies under the hat. Its two mirrored halves meet at (0, 92) and part again into loose
  // ends. The knob at the top hides the point where the straws converge.
  const hat =
    mirrored(path('M52 36 C48 70 24 88 0 92 C14 104 24 112 22 126', line('#e2493a', 6))) +
    path('M0 -60 C30 -30 84 4 128 20 C80 54 -80 54 -128 20 C-84 4 -30 -30 0 -60Z', {
      fill: linear('#fbe7ad', '#d9a64e'),
      stroke: '#7a4a18',
      strokeWidth: 3.5,
      strokeLinejoin: 'round',
    }) +
    straws.join('') +
    path('M-48 -18 Q0 0 48 -18', line('#c22a20', 9)) +
    circle(0, -60, 9, { fill: gold });
  return (
    place(sword, 8, -4, 1.05, 36) +
    place(hat, 0, -6, 1, -10) +
    strewn(0.46, [-116, 116], [70, 122], [110, 108], [96, 78])
  );
}

/**
 * The outer two are posed as mirror images: x, yaw and roll change sign, pitch does not. The
 * larger middle one is drawn last, so it stands in front.
 */
const dragonFirst =
  block(25, { x: -84, y: 34, scale: 0.8, yaw: 22, roll: -14, pitch: 18 }) +
  block(38, { x: 84, y: 34, scale: 0.8, yaw: -22, roll: 14, pitch: 18 }) +
  block(41, { x: 0, y: 0, scale: 1.35, pitch: 18 });

export const roundBonus: Drawings = {
  'bonus/victory': subject(cup()),
  'bonus/refund': subject(umbrella()),
  'bonus/egg': subject(egg()),
  'bonus/cat': subject(luckyCat()),
};

/**
 * The size is stated by hand because drawing takes it as given and does not measure the lettering;
 * a longer text needs a wider frame.
 */
export const givenUp: Drawings = {
  'result/given-up': drawing(460, 140, result('认输', paints.blue, silver)),
};

export const comebackPack: Drawings = { 'comeback/wanderer': subject(wanderer()) };

export const goodStart: Drawings = { 'start/dragon': subject(dragonFirst) };
