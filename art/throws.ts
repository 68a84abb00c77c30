/** What players throw at each other, and what it leaves behind. */
import { emoji } from './emoji';
import { type Drawings, drawing } from './sheet';
import { around, circle, ellipse, group, linear, path, place, radial, shadow } from './svg';

/**
 * Draws the things thrown and the marks they make, and collects them in one record. Thrown things
 * share a canvas of 96 × 96 and one shadow. The larger marks are drawn around the origin and moved
 * to the middle of their canvas, while splinters and drops are drawn in place.
 */
const thing = (svg: string) => drawing(96, 96, group(svg, { filter: shadow(2, 2, '#1a0d06', 0.4) }));
const icon = (name: string) => thing(emoji(name, 48, 47, 86));

/**
 * The three faces share their corners, so moving one point means moving it in each face. The holes
 * step 15 right and 6.8 up, along the slope of the top.
 */
const brick =
  path('M6 42 L60 18 L90 34 L36 60Z', { fill: linear('#f0a070', '#de7c4c') }) +
  path('M6 42 L36 60 V82 L6 63Z', { fill: '#96401f' }) +
  path('M36 60 L90 34 V55 L36 82Z', { fill: linear('#c85f33', '#a84823') }) +
  [0, 1, 2].map((i) => ellipse(33 + i * 15, 45 - i * 6.8, 6, 3.4, { fill: '#8a3818' })).join('');

const tomato =
  ellipse(48, 53, 39, 34, { fill: radial([0.38, 0.3, 0.75], '#ff9466', '#ea4a26', '#a81c12') }) +
  ellipse(30, 43, 8, 5, { fill: '#ffffff', opacity: 0.5, transform: 'rotate(-40 30 43)' }) +
  group(around(6, path('M-6 0 Q-5 -14 0 -25 Q5 -14 6 0Z', { fill: '#3c9a4a' }), 15), {
    transform: 'translate(49 25) scale(1 0.55)',
  }) +
  path('M49 25 Q48 15 55 11', { fill: 'none', stroke: '#2c7a38', strokeWidth: 5, strokeLinecap: 'round' });

/** A blot with uneven arms, around the origin. */
function blot(fill: string): string {
  // The arms stand 40 degrees apart, with every second one turned 9 further: 0, 49, 80, 129. A
  // round end adds 7 to the reach, so the longest, 56, comes to 63 of the 70 available.
  const arms = [46, 34, 54, 38, 50, 32, 56, 40, 44].map((reach, i) =>
    place(
      path(`M-13 0 Q-3 ${-reach * 0.7} -7 ${-reach} A7 7 0 1 1 7 ${-reach} Q3 ${-reach * 0.7} 13 0Z`, {
        fill,
      }),
      0,
      0,
      1,
      i * 40 + (i % 2) * 9,
    ),
  );
  // The disc covers the roots of the arms. All parts overlap, so transparency belongs on a group
  // around the blot, as the splash has it, and not in the fill.
  return arms.join('') + circle(0, 0, 33, { fill });
}

const seeds = around(7, ellipse(0, -17, 2.6, 4.6, { fill: '#ffe9a8' }), 12);
const burst =
  around(10, path('M-13 -22 L0 -62 L13 -22Z', { fill: '#ffd766' })) +
  circle(0, 0, 32, { fill: radial([0.5, 0.5, 0.5], '#ffffff', '#ffd766') });
const drop = (light: string, dark: string) =>
  drawing(24, 32, path('M12 2 Q22 16 21 21 A9 9 0 0 1 3 21 Q2 16 12 2Z', { fill: linear(light, dark) }));

export const throws: Drawings = {
  'throw/201': thing(brick),
  'throw/202': icon('beer-mug'),
  'throw/203': icon('thong-sandal'),
  'throw/204': icon('bucket'),
  'throw/205': thing(tomato),
  'hit/burst': drawing(130, 130, place(burst, 65, 65)),
  'hit/pulp': drawing(
    140,
    140,
    place(blot('#ea4a26') + circle(0, 0, 25, { fill: '#ff7a45' }) + seeds, 70, 70),
  ),
  'hit/splash': drawing(
    140,
    140,
    place(group(blot('#8fd4f7') + circle(0, 0, 22, { fill: '#d8f2ff' }), { opacity: 0.8 }), 70, 70),
  ),
  'hit/shard': drawing(
    30,
    26,
    path('M2 9 L17 2 L28 12 L21 24 L6 21Z', { fill: linear('#e08a5c', '#96401f') }),
  ),
  'hit/foam': drawing(26, 26, circle(13, 13, 11, { fill: radial([0.4, 0.35, 0.7], '#ffffff', '#ffe9b0') })),
  'hit/water': drop('#d8f2ff', '#3fa3e0'),
  'hit/juice': drop('#ff8a5c', '#d6301b'),
};
