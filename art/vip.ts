/** The crest of the VIP levels, and the pictures of their privileges. */
import { gold } from './metal';
import { type Drawings, drawing } from './sheet';
import { circle, group, linear, mirrored, path, place, radial, rect, shadow, word } from './svg';
import { bean, ingot, sparkle } from './treasure';
import { bowl, coffer, crimson, emerald, pouch, violet } from './vessels';

/**
 * The filter works on the whole group, so the pieces of a picture cast one shadow together and
 * none on each other.
 */
const lifted = (svg: string) => group(svg, { filter: shadow(3, 3, '#1a0d06', 0.4) });

const edge = { stroke: '#7a4a0c', strokeWidth: 2, strokeLinejoin: 'round' };

/** A crown of about 90 units, around the middle of its band. */
const crown =
  path('M-36 0 L-46 -42 L-20 -22 L0 -52 L20 -22 L46 -42 L36 0Z', { fill: gold, ...edge }) +
  rect(-39, -4, 78, 12, 5, { fill: gold, ...edge }) +
  [
    [-46, -44],
    [0, -54],
    [46, -44],
  ]
    .map(([x, y]) => circle(x, y, 6, { fill: linear('#fffbe0', '#f3c455'), ...edge }))
    .join('') + // biome-ignore format: tips
  path('M0 -28 L8 -17 L0 -7 L-8 -17Z', { fill: linear('#ff8a7a', '#b81c18') });

/** A winged shield below a crown; the level is written on it. */
function crest(): string {
  const feather = path('M0 0 C16 -6 38 -14 52 -34 C54 -8 34 14 2 16Z', { fill: gold, ...edge });
  // The feathers step inwards and down while they shrink and turn: the second is at 33, 11 with
  // scale 0.84 and 16 degrees. Their roots lie within the shield's half width of about 48, so the
  // shield, painted later, covers them.
  const wing = [0, 1, 2].map((i) => place(feather, 38 - i * 5, i * 17 - 6, 1 - i * 0.16, i * 16)).join('');
  const shield = 'M-48 -34 Q0 -50 48 -34 C52 20 36 48 0 66 C-36 48 -52 20 -48 -34Z';
  // One wing is drawn, and mirrored makes the pair. The word stands at -16, which leaves the
  // shield free below it. The balls of the crown reach 87 above the middle, so the 94 keeps them
  // inside the sheet.
  return place(
    mirrored(wing) +
      path(shield, {
        fill: radial([0.5, 0.3, 0.8], crimson.middle, crimson.dark),
        stroke: gold,
        strokeWidth: 7,
      }) +
      place(crown, 0, -44, 0.72) +
      word('VIP', 0, -16, 24, 'black', { fill: '#ffe7a3' }),
    100,
    94,
  );
}

/**
 * Laid out in 180 × 150 like the vessels, the size that privilege scales from. The rings at 58 and
 * 112 are left edges; being 10 wide they stand evenly about 90.
 */
const calendar =
  rect(34, 26, 112, 112, 14, { fill: linear('#fffdf4', '#ecdcb8'), stroke: '#a8814c', strokeWidth: 2 }) +
  path('M34 58 V40 Q34 26 48 26 H132 Q146 26 146 40 V58Z', { fill: linear(crimson.light, crimson.middle) }) +
  [58, 112].map((x) => rect(x, 14, 10, 28, 5, { fill: gold, ...edge })).join('') +
  word('签', 90, 98, 66, 'brush', { fill: '#b3261e' });

/**
 * The ingot comes second and so lies over the arrow.
 */
const rising =
  path('M24 104 L68 62 L90 80 L122 44 L110 32 L156 20 L146 68 L135 56 L91 106 L69 88 L36 118Z', {
    fill: linear(crimson.light, crimson.middle),
    stroke: '#fff0c0',
    strokeWidth: 3,
    strokeLinejoin: 'round',
  }) + place(ingot(), 112, 114, 0.72);

/**
 * Two thirds of 180 × 150 is 120 × 100, and the 9 brings it near the middle of the square. The
 * shadow is added after the scaling, so it is not shrunk with the picture.
 */
const privilege = (svg: string) => drawing(120, 120, lifted(place(svg, 0, 9, 2 / 3)));

/**
 * Drawn for its own sheet of 160 × 160, around x 80. The lid overhangs the box by 8 on either
 * side, and ribbon and bow are painted over both.
 */
const parcel =
  rect(22, 66, 116, 82, 8, { fill: linear(crimson.middle, crimson.dark) }) +
  rect(14, 46, 132, 30, 8, { fill: linear(crimson.light, crimson.middle) }) +
  rect(68, 46, 24, 102, 0, { fill: gold }) +
  path('M80 46 C60 4 24 14 38 38 C44 47 66 46 80 46 C94 46 116 47 122 38 C136 14 100 4 80 46Z', {
    fill: gold,
    ...edge,
  });

/**
 * The sparkles beside the crown are joined on outside lifted and so cast no shadow.
 */
export const vip: Drawings = {
  'vip/crest': drawing(200, 176, lifted(crest())),
  'vip/crown': drawing(
    240,
    160,
    lifted(place(crown, 120, 128, 2)) + sparkle(22, 60, 14) + sparkle(214, 88, 11),
  ),
  'vip/parcel': drawing(160, 160, lifted(parcel)),
  'privilege/check-in': privilege(calendar),
  'privilege/relief': privilege(bowl(bean(), emerald)),
  'privilege/daily-gift': privilege(pouch(bean(), crimson)),
  'privilege/level-gift': privilege(coffer(bean(), violet)),
  'privilege/win-bonus': privilege(rising),
};
