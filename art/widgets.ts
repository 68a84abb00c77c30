/** Small parts of the interface: bars, marks, badges, glows, masks. */

import { emoji } from './emoji';
import { edged, gold } from './metal';
import { PORTRAIT, stranger } from './portraits';
import { bar, type Drawings, drawing, stretchy } from './sheet';
import {
  around,
  circle,
  clip,
  ellipse,
  group,
  linear,
  linearAlong,
  path,
  place,
  radial,
  rect,
  shadow,
  word,
} from './svg';
import { tileCard } from './tiles';
import { sparkle } from './treasure';

/**
 * Gathers small pictures in two tables, `widgets` and `glows`. The functions before them return
 * the markup of one picture or of a family that differs in colours or text, and the tables give
 * that markup its size through `drawing`, `bar` or `stretchy`. The numbers of both places belong
 * together: the track is drawn 92 × 26 from 2,2 and entered as 96 × 30, which leaves an even
 * margin of 2. Whoever changes one has to change the other.
 */
function track(): string {
  return (
    edged(2, 2, 92, 26, 13, linear('#2a130c', '#5a3520'), '#c9953f', 2) +
    path('M12 7 H84', { stroke: '#000', strokeWidth: 3, strokeLinecap: 'round', opacity: 0.3 })
  );
}

/**
 * The corner radius 9 is half of the height 18, so the ends are half circles. These and the ends
 * of the highlight lie within 14 of the sides, the number that `bar` gets for it, and the 60 - 2 ×
 * 14 = 32 between them look the same all along.
 */
function fill(top: string, middle: string, bottom: string): string {
  return (
    rect(1, 1, 58, 18, 9, { fill: linear(top, middle, bottom) }) +
    rect(5, 3, 50, 6, 3, { fill: '#ffffff', opacity: 0.45 })
  );
}

/** A blade of light from the middle outwards. */
function rays(): string {
  // The tip is at 0,0 and the wide end at y -250. The gradient runs from top to bottom, so its
  // first stop, which is transparent, is at the far end and the brightest is at the centre.
  const blade = (wide: number) =>
    path(`M0 0 L${-wide} -250 H${wide}Z`, {
      fill: linear(['#fff2b8', 0, 0], ['#ffe48f', 0.35, 0.5], ['#ffd25a', 1, 0.95]),
    });
  // Twelve blades are 30 degrees apart, so a turn of 15 puts the narrow ones midway between the
  // wide ones. 256 is the middle of the 512 wide picture, and blades 250 long end just before its
  // edge.
  return place(around(12, blade(30)) + around(12, blade(13), 15), 256, 256);
}

/** A plain golden ring. As in all frames around avatars, 0.72 of its width is the hole. */
function ring(): string {
  // The dark circle is the same ring 1.5 lower and must come first, as a shadow beneath the gold.
  // A radius of 69 less half the stroke of 9 leaves a hole of radius 64.5, and 129 of 180 is about
  // 0.72. A thicker stroke would break that share.
  return (
    circle(90, 91.5, 69, { fill: 'none', stroke: '#1a0d06', strokeWidth: 9, opacity: 0.45 }) +
    circle(90, 90, 69, { fill: 'none', stroke: gold, strokeWidth: 9 }) +
    circle(90, 90, 72.8, { fill: 'none', stroke: '#fff4c9', strokeWidth: 1.2, opacity: 0.8 }) +
    circle(90, 90, 65, { fill: 'none', stroke: '#7a4a10', strokeWidth: 1.4, opacity: 0.7 })
  );
}

/** A label that points to the right; without a text of its own the view writes one. */
function tag(text: string, top: string, bottom: string, edge: string): string {
  // Where `text` is empty, && yields that empty string and nothing is added to the shape. The word
  // is centred at x 42, the middle of the straight part from 4 to 80, without counting the tip.
  return (
    path('M4 4 H80 L90 18 L80 32 H4 Z', {
      fill: linear(top, bottom),
      stroke: edge,
      strokeWidth: 2,
      strokeLinejoin: 'round',
    }) + (text && word(text, 42, 18, 18, 'title', { fill: '#ffffff' }))
  );
}

/**
 * Drawn around 0,0 so that it turns about its own middle, then moved to 70,52, the middle of its
 * 140 × 104 picture. Turned by 14 degrees, the frame of 116 × 52 needs about 125 × 79 and still
 * fits.
 */
function stamp(text: string): string {
  return place(
    rect(-58, -26, 116, 52, 8, { fill: 'none', stroke: '#d0281c', strokeWidth: 4.5 }) +
      rect(-51, -19, 102, 38, 4, { fill: 'none', stroke: '#d0281c', strokeWidth: 1.6 }) +
      word(text, 0, 0, 31, 'title', { fill: '#d0281c' }),
    70,
    52,
    1,
    -14,
  );
}

/** The sign beside "share": an arrow that leaves a box. */
export const shareMark = group(
  path('M25 11 H12 A4 4 0 0 0 8 15 V36 A4 4 0 0 0 12 40 H33 A4 4 0 0 0 37 36 V28', {
    fill: 'none',
    stroke: '#ffffff',
    strokeWidth: 5,
    strokeLinecap: 'round',
  }) + path('M19 28 C20 18 26 14 34 14 V7 L45 18 L34 29 V22 C28 22 23 23 19 28Z', { fill: '#ffffff' }),
  {},
);

/**
 * Lens and triangle have a stroke in their own colour with round joins, which rounds their corners
 * but also makes them larger: the lens reaches to x 45.5 instead of 44, still within 48.
 */
export const videoMark =
  rect(5, 12, 28, 24, 6, { fill: '#ffffff' }) +
  path('M35 21 L44 15 V33 L35 27Z', {
    fill: '#ffffff',
    stroke: '#ffffff',
    strokeWidth: 3,
    strokeLinejoin: 'round',
  }) +
  path('M15.5 18.5 L25 24 L15.5 29.500Z', {
    fill: '#ee8318',
    stroke: '#ee8318',
    strokeWidth: 2,
    strokeLinejoin: 'round',
  });

/** The tile that turns while the game is busy. */
const busyTile = (code?: number) => drawing(66, 87, place(tileCard(code), 0, 0, 0.6));

/**
 * In `avatar/default` the portrait is scaled by 128 / `PORTRAIT`, so it fills the picture whatever
 * its own size is. The clip sits on the group around it and is therefore measured in the picture's
 * units, not in those of the portrait. In `mark/red-dot` the highlight stays outside the group, so
 * it casts no shadow.
 */
export const widgets: Drawings = {
  'bar/track': bar(96, 30, 20, track()),
  'bar/fill': bar(60, 20, 14, fill('#ffe27a', '#fbab2e', '#ee7a12')),
  'bar/fill-jade': bar(60, 20, 14, fill('#9cf0cd', '#35ab83', '#1b7d5e')),
  'bar/marker': drawing(
    40,
    50,
    group(
      path('M20 47 C16 36 4 32 4 19 A16 16 0 0 1 36 19 C36 32 24 36 20 47Z', {
        fill: linear('#ffdb6e', '#ee7a12'),
        stroke: '#fff4d0',
        strokeWidth: 2.5,
      }) + circle(20, 19, 7, { fill: '#fff8e4' }),
      { filter: shadow(1.5, 1.2, '#1a0d06', 0.5) },
    ),
  ),
  'mark/red-dot': drawing(
    32,
    32,
    group(circle(16, 15, 11, { fill: linear('#ff7a5c', '#d3231a'), stroke: '#fff4dc', strokeWidth: 2.5 }), {
      filter: shadow(1, 1, '#1a0d06', 0.5),
    }) + ellipse(13, 10.5, 4, 2.4, { fill: '#fff', opacity: 0.7 }),
  ),
  'mark/count': bar(44, 34, 16, edged(3, 3, 38, 28, 14, linear('#ff7a5c', '#d3231a'), '#fff4dc', 2.4)),
  'mark/dot-on': drawing(
    20,
    20,
    circle(10, 10, 7.5, { fill: linear('#ffdb6e', '#ee8318'), stroke: '#a8570b', strokeWidth: 1.5 }),
  ),
  'mark/dot-off': drawing(
    20,
    20,
    circle(10, 10, 6, { fill: '#c9b48e', stroke: '#a08a63', strokeWidth: 1.2 }),
  ),
  'mark/received': drawing(140, 104, stamp('已领取')),
  'mark/limited': drawing(94, 36, tag('', '#59b1ea', '#1d6cb4', '#cdeaff')),
  'mark/permanent': drawing(94, 36, tag('', '#ffc647', '#dd7a10', '#fff2c2')),
  'mark/discount': drawing(94, 36, tag('特惠', '#ff7a5c', '#c4221a', '#ffe0d2')),
  'mark/video': drawing(48, 48, videoMark),
  'mark/share': drawing(48, 48, shareMark),
  'mark/arrow-up': drawing(
    40,
    36,
    path('M20 4 L36 24 H26 V33 H14 V24 H4Z', {
      fill: linear('#ffe27a', '#ee7a12'),
      stroke: '#7a3a08',
      strokeWidth: 2.4,
      strokeLinejoin: 'round',
    }),
  ),
  'mark/finger': drawing(
    96,
    96,
    group(emoji('backhand-index-pointing-up', 48, 48, 86), { filter: shadow(3, 3, '#1a0d06', 0.5) }),
  ),
  'mark/clock': drawing(64, 64, group(emoji('alarm-clock', 32, 32, 58), {})),
  'mark/sparkle': drawing(
    64,
    64,
    circle(32, 32, 30, {
      fill: radial([0.5, 0.5, 0.5], ['#fff3c0', 0, 0.7], ['#ffe08a', 0.4, 0.2], ['#ffe08a', 1, 0]),
    }) + sparkle(32, 32, 28, '#fffbe9'),
  ),
  'glow/box': stretchy(
    96,
    96,
    40,
    rect(16, 16, 64, 64, 18, {
      fill: 'none',
      stroke: '#ffd35c',
      strokeWidth: 7,
      filter: shadow(0, 6, '#ffb52e', 1),
    }) + rect(16, 16, 64, 64, 18, { fill: 'none', stroke: '#fff6d6', strokeWidth: 3 }),
  ),
  'avatar/mask': drawing(128, 128, circle(64, 64, 64, { fill: '#ffffff' })),
  'avatar/ring': drawing(180, 180, ring()),
  'avatar/default': drawing(
    128,
    128,
    group(place(stranger, 0, 0, 128 / PORTRAIT), { clipPath: clip(circle(64, 64, 64, {})) }),
  ),
  'busy/face': busyTile(41),
  'busy/back': busyTile(),
  'mask/circle': drawing(64, 64, circle(32, 32, 32, { fill: '#ffffff' })),
  'mask/square': stretchy(32, 32, 12, rect(0, 0, 32, 32, 8, { fill: '#ffffff' })),
  white: drawing(8, 8, rect(0, 0, 8, 8, 0, { fill: '#ffffff' })),
};

/** Soft lights and shades; they need few pixels. */
export const glows: Drawings = {
  'glow/rays': drawing(512, 512, group(rays(), {})),
  'glow/disc': drawing(
    256,
    256,
    circle(128, 128, 128, {
      fill: radial(
        [0.5, 0.5, 0.5],
        ['#fff6cf', 0, 1],
        ['#ffd76a', 0.32, 0.7],
        ['#ffb52e', 0.66, 0.22],
        ['#ffb52e', 1, 0],
      ),
    }),
  ),
  'glow/ring': drawing(
    256,
    256,
    circle(128, 128, 128, {
      fill: radial(
        [0.5, 0.5, 0.5],
        ['#ffd76a', 0, 0],
        ['#ffd76a', 0.62, 0],
        ['#fff2b8', 0.74, 0.95],
        ['#ffc548', 0.82, 0.45],
        ['#ffb52e', 1, 0],
      ),
    }),
  ),
  'glow/sweep': drawing(
    80,
    120,
    rect(0, 0, 80, 120, 0, {
      fill: linearAlong([0, 0, 1, 0], ['#ffffff', 0, 0], ['#ffffff', 0.5, 0.85], ['#ffffff', 1, 0]),
    }),
  ),
  'glow/spot': drawing(
    200,
    60,
    ellipse(100, 30, 100, 30, {
      fill: radial([0.5, 0.5, 0.5], ['#000', 0, 0.55], ['#000', 0.5, 0.3], ['#000', 1, 0]),
    }),
  ),
  'glow/vignette': drawing(
    334,
    188,
    rect(0, 0, 334, 188, 0, {
      fill: radial([0.5, 0.5, 0.72], ['#0a0504', 0.45, 0], ['#0a0504', 0.8, 0.38], ['#0a0504', 1, 0.75]),
    }),
  ),
};
