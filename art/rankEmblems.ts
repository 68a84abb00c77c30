/** What the tiers' plaques bear, each about 120 units around its middle. */
import { edged, gilt, jade, line, red, tassel } from './emblems';
import { around, circle, ellipse, linear, mirrored, path, place, radial, rect } from './svg';
import { sparkle } from './treasure';

/**
 * A complete look for a shape, as is silver below; the plaques in ranks.ts have colour sets of the
 * same names, which are not interchangeable with these.
 */
const bronze = edged(radial([0.35, 0.3, 0.8], '#ffd9b0', '#d9884c', '#8a4520'), '#3a1808');
const silver = edged(linear('#ffffff', '#dde6f0', '#93a5ba'), '#2c3a4e');

/** An old coin with a square hole. */
export const cash =
  circle(0, 0, 52, bronze) +
  circle(0, 0, 43, edged('#a85c30', '#ffd9b0', 2)) +
  around(4, line('M-11 -24 V-34 H11 V-24 H-2 V-29', '#ffd9b0', 3.4)) +
  rect(-17, -17, 34, 34, 3, bronze) +
  rect(-10, -10, 20, 20, 1, { fill: '#3a1808' });

/**
 * The dome stands in the opening, and the boat-shaped front is painted after both to cover the
 * dome's lower edge.
 */
export const silverIngot =
  ellipse(0, -6, 50, 15, edged('#8496ac', '#2c3a4e')) +
  path('M-27 4 C-30 -44 30 -44 27 4Z', silver) +
  path('M-60 -22 C-44 -10 -30 2 0 2 C30 2 44 -10 60 -22 C58 14 42 38 0 38 C-42 38 -58 14 -60 -22Z', silver) +
  line('M-40 6 Q-30 22 -8 24', '#ffffff', 4) +
  sparkle(36, -38, 13);

/**
 * Drawn upright with its base at the origin and then turned, so all petals fan out from one point,
 * (0, 32).
 */
const petal = (degrees: number, scale: number) =>
  place(
    path(
      'M0 0 C-30 -20 -22 -56 0 -78 C22 -56 30 -20 0 0Z',
      edged(linear('#ffffff', '#f4fffc', '#9fd3cf'), '#1c4d58'),
    ) + line('M0 -10 V-52', '#9fd3cf', 2),
    0,
    32,
    scale,
    degrees,
  );

/**
 * Outer petals first, each next one larger and nearer the middle, from 0.76 up to 1.06, so the
 * upright petal overlaps its neighbours. Its tip reaches 32 - 78 × 1.06, about -51.
 */
export const lotus =
  mirrored(petal(82, 0.76) + petal(54, 0.86) + petal(27, 0.95)) +
  petal(0, 1.06) +
  path('M-28 30 Q0 40 28 30 Q18 50 0 50 Q-18 50 -28 30Z', gilt);

/** A ring of jade on a red cord. */
export const jadeRing =
  tassel(0, 34, 1.05) +
  path('M-48 -6 a48 48 0 1 0 96 0 a48 48 0 1 0 -96 0Z M-15 -6 a15 15 0 1 1 30 0 a15 15 0 1 1 -30 0Z', {
    ...jade,
    fill: radial([0.32, 0.25, 0.85], '#f0fff6', '#8fe8c4', '#25a077'),
  }) +
  place(around(8, line('M-6 -27 C-10 -40 8 -42 7 -32 C6 -28 1 -29 1 -32', '#0f7a58', 2.2), 22.5), 0, -6) +
  line('M0 -20 V-58', '#d63a2b', 5) +
  circle(0, -58, 6.5, gilt) +
  sparkle(-32, -38, 13);

const pearl = (x: number, y: number, r: number) =>
  circle(x, y, r, edged(radial([0.35, 0.3, 0.8], '#ffffff', '#f3e2b8'), '#8a4f0c', 1.6));

/**
 * The second path darkens the right half alone, so it stays outside mirrored(). It has to come
 * before the band and the jewels, which would otherwise be dulled as well.
 */
export const crown =
  path('M-44 28 L-56 -26 L-27 -2 L0 -44 L27 -2 L56 -26 L44 28Z', gilt) +
  path('M0 -44 L27 -2 L56 -26 L44 28 H0Z', { fill: '#8a4f0c', opacity: 0.14 }) +
  path('M-47 24 Q0 14 47 24 L45 44 Q0 35 -45 44Z', gilt) +
  mirrored(pearl(56, -29, 7.5) + circle(27, 31.5, 4.5, red)) +
  pearl(0, -47, 9) +
  circle(0, 29.5, 5.5, red) +
  path('M0 -16 L11 -1 L0 13 L-11 -1Z', jade);

const fire = edged(linear('#fff3b8', '#ffb52e', '#f0601c'), '#7a1a08', 1.8);
/**
 * Points right from its root, which is set at x, y and turned there. phoenix lays the wing from
 * the lowest feather, at 22 degrees, up to -44, mirrors it for the other side and covers the roots
 * with the body.
 */
const feather = (x: number, y: number, degrees: number, scale: number) =>
  place(path('M0 0 C8 -12 34 -12 56 -18 C46 4 18 12 0 0Z', fire), x, y, scale, degrees);
/**
 * Hangs from its root at (0, 14), behind the body, which is painted later.
 */
const plume = (degrees: number, scale: number) =>
  place(
    path('M0 0 C-4 16 -18 30 0 54 C18 30 4 16 0 0Z', fire) + ellipse(0, 34, 4.5, 7, jade),
    0,
    14,
    scale,
    degrees,
  );

/** With spread wings, as the bird on the first tile of bamboo would like to be. */
export const phoenix =
  mirrored(plume(-38, 0.88)) +
  plume(0, 0.98) +
  mirrored(
    feather(6, 10, 22, 0.74) + feather(6, 6, 0, 0.9) + feather(6, 2, -22, 1.02) + feather(6, 0, -44, 1.02),
  ) +
  [-26, -52, -78]
    .map((degrees) => place(path('M0 0 Q-7 -12 0 -22 Q7 -12 0 0Z', red), -1, -42, 0.9, degrees + 30))
    .join('') +
  path('M8 -43 L23 -35 L9 -32Z', red) +
  path(
    'M0 26 C-20 12 -15 -6 -8 -18 C-4 -26 -12 -32 -8 -42 C-3 -51 12 -48 11 -36 C10 -28 5 -26 9 -17 C16 -4 18 12 0 26Z',
    gilt,
  ) +
  circle(4, -39, 2.2, { fill: '#2a130c' }) +
  line('M-7 -2 Q0 5 7 -2 M-6 7 Q0 14 6 7', '#b8501a', 1.8);

/**
 * Upright, with the origin on the blade: swords turns it by 38 degrees about that point and
 * mirrors it, so the blades cross there, in front of the sun. The guard comes after the blade to
 * cover its end at 26.
 */
const sword =
  path('M-7 26 V-58 L0 -74 L7 -58 V26Z', silver) +
  path('M0 -72 L6 -58 V26 H0Z', { fill: '#6f84a0', opacity: 0.55 }) +
  rect(-4.5, 32, 9, 28, 2, red) +
  line('M-4 41 L4 38 M-4 48 L4 45 M-4 55 L4 52', '#ffe7a3', 1.5) +
  path('M-19 20 Q-8 28 0 20 Q8 28 19 20 Q16 36 0 36 Q-16 36 -19 20Z', gilt) +
  circle(0, 29, 3.4, jade) +
  circle(0, 63, 6.5, gilt);

/** Two straight swords before a red sun. */
export const swords =
  circle(0, -4, 36, edged(radial([0.5, 0.4, 0.7], '#ff8a5a', '#c4241a'), '#f3c455', 2.5)) +
  mirrored(place(sword, 0, 0, 1, 38)) +
  sparkle(0, -30, 12);
