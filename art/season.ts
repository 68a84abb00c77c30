/** The ranking panel, and the picture with which a season begins. */
import {
  bamboo,
  brushed,
  cloud,
  cup,
  edged,
  giftBox,
  gilt,
  line,
  paper,
  red,
  scroll,
  tassel,
  timber,
} from './emblems';
import { entry } from './icons';
import { gold } from './metal';
import { type Drawings, drawing } from './sheet';
import { around, circle, group, lifted, linear, mirrored, path, place, radial, rect, word } from './svg';
import { bean, heap, sparkle } from './treasure';

/**
 * The outline of the silk, moved inwards by inset. The side corners rise by just 0.7 of it, which
 * keeps the slanted lower edges nearly parallel: 0 gives corners at y 560 and a point at 624, 20
 * gives 546 and 604.
 */
const silk = (inset: number) =>
  `M${inset - 215} ${22 + inset} H${215 - inset} V${560 - inset * 0.7} L0 ${624 - inset} L${inset - 215} ${560 - inset * 0.7}Z`;

/** Silk on a pole, around x = 0. */
const banner =
  path(silk(0), edged(radial([0.5, 0.45, 0.7], '#b8301f', '#7a1410', '#4a0a0a'), '#2a0606', 3)) +
  path(silk(9), edged('none', gold, 5)) +
  path(silk(20), edged('none', '#f3c45570', 1.5)) +
  group(mirrored(cloud(140, 420, 1.2) + cloud(150, 190, 0.8)), { opacity: 0.22 }) +
  line('M-150 156 H-14 M14 156 H150', '#f3c45590', 1.5) +
  path('M0 149 L7 156 L0 163 L-7 156Z', gilt) +
  rect(-240, 10, 480, 22, 10, timber) +
  mirrored(rect(150, 6, 22, 30, 4, gilt) + tassel(243, 30, 2) + circle(243, 21, 16, gilt));

/**
 * All three steps end at y 48 and differ in their tops: -16, 4 and 16. The red one is drawn after
 * the paper ones, as it overlaps each by 4.
 */
const podium =
  rect(-58, 4, 40, 44, 3, paper) +
  rect(18, 16, 40, 32, 3, paper) +
  rect(-22, -16, 44, 64, 3, red) +
  brushed('榜', 0, 16, 38, '#fff0b8') +
  sparkle(0, -38, 22, '#ffe08a');

/**
 * One side of a wreath with a radius of 176. From the first leaf to the eighth the turn goes from
 * -16 to -117.5 and the scale from 1.15 to 0.87.
 */
const sprig = Array.from({ length: 8 }, (_, i) =>
  around(
    1,
    place(mirrored(path('M0 0 C4 -18 18 -26 24 -44 C34 -22 20 -4 0 0Z', gilt)), 0, 176, 1.15 - i * 0.04, -90),
    -16 - i * 14.5,
  ),
).join('');

/**
 * The tails come first, so that the band hides their inner ends. The stroke of the letters is
 * painted before their fill, so its width of 12 does not eat into the thin strokes.
 */
const ribbon =
  mirrored(path('M190 -22 H300 L272 20 L300 62 H190Z', edged(linear('#a81c12', '#6d1210'), '#3a0606', 3))) +
  path('M-230 -42 Q0 -66 230 -42 V46 Q0 22 -230 46Z', { ...red, strokeWidth: 3 }) +
  line('M-222 -34 Q0 -58 222 -34 M-222 37 Q0 13 222 37', '#f3c455', 3) +
  word('新赛季', 0, -14, 112, 'brush', {
    fill: linear('#fffdee', '#ffe08a', '#f5a32b'),
    stroke: '#5a1a0a',
    strokeWidth: 12,
    strokeLinejoin: 'round',
    paintOrder: 'stroke',
  });

/**
 * The banner is built around x = 0, so it moves by 270, half the width of its frame.
 */
export const season: Drawings = {
  'season/banner': drawing(540, 640, lifted(place(banner, 270, 0))),
  'season/beans': drawing(180, 150, lifted(heap(bean(), 2))),
  'season/more-beans': drawing(180, 150, lifted(heap(bean(), 4))),
  'season/nothing': drawing(140, 140, group(place(bamboo, 70, 70), { opacity: 0.6 })),
  'season/onward': drawing(40, 48, lifted(path('M6 6 L32 22 L6 38 L13 22Z', gilt))),
  'season/list': entry(podium),
  'season/history': entry(scroll('史')),
  'season/awards': entry(giftBox),
};

/**
 * Back to front: the wreath, the cup, then the ribbon, which hides the lowest leaves around y 359.
 */
export const newSeason: Drawings = {
  'season/new': drawing(
    640,
    440,
    lifted(
      place(mirrored(sprig), 320, 190) +
        place(cup, 320, 170, 2.4) +
        place(ribbon, 320, 360) +
        sparkle(180, 50, 22, '#fff3b8') +
        sparkle(470, 36, 16, '#fff3b8'),
    ),
  ),
};
