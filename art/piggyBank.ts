/** The china pig in parts that move. */
import { gold } from './metal';
import { type Drawings, drawing } from './sheet';
import {
  blur,
  circle,
  clip,
  ellipse,
  group,
  lifted,
  linear,
  mirrored,
  path,
  place,
  radial,
  rect,
  word,
} from './svg';
import { bean, coin } from './treasure';

const EDGE = { stroke: '#b2505c', strokeWidth: 3.5, strokeLinejoin: 'round' };
const glaze = radial([0.38, 0.28, 0.8], '#ffeae6', '#ffb9bb', '#ec8592');
const line = (d: string, strokeWidth: number) =>
  path(d, { fill: 'none', stroke: '#5a2229', strokeWidth, strokeLinecap: 'round' });

/**
 * One ellipse for three jobs: it clips the bib, carries the glaze and is drawn again as a bare
 * outline. A new size set here keeps all three aligned.
 */
const belly = (look: Record<string, string | number>) => ellipse(0, 0, 140, 120, look);

/** A red cloth with a golden hem, as children wear it at New Year. */
const bib = group(
  path('M-150 44 C-80 84 80 84 150 44 V130 H-150Z', {
    fill: linear('#e2493a', '#96160f'),
    stroke: gold,
    strokeWidth: 8,
  }),
  { clipPath: clip(belly({})) },
);

/**
 * Later pieces cover earlier ones. Feet and tail go under the belly, the bib over the glaze, and
 * only then the belly's outline, which covers the bib's clipped edge.
 */
const body =
  mirrored(
    rect(44, 84, 54, 58, 20, { fill: glaze, ...EDGE }) +
      path('M71 140 V128', { ...EDGE, strokeLinecap: 'round' }),
  ) +
  path('M134 18 C172 22 176 -22 156 -20 C140 -16 156 8 176 -6', {
    fill: 'none',
    stroke: '#e67f8d',
    strokeWidth: 8,
    strokeLinecap: 'round',
  }) +
  belly({ fill: glaze }) +
  bib +
  belly({ fill: 'none', ...EDGE }) +
  ellipse(-72, -72, 30, 13, { fill: '#ffffff', opacity: 0.7, transform: 'rotate(-36 -72 -72)' }) +
  rect(-36, -109, 72, 15, 7.5, { fill: '#4a1a1f', stroke: gold, strokeWidth: 4.5 }) +
  mirrored(ellipse(90, 14, 22, 15, { fill: '#ff6f7f', opacity: 0.55, filter: blur(3) })) +
  line('M-20 50 C-8 61 8 61 20 50', 4.5) +
  ellipse(0, 12, 45, 32, { fill: linear('#ffb1b6', '#f27e8e'), ...EDGE }) +
  mirrored(ellipse(16, 12, 7, 11, { fill: '#9c3d4a' })) +
  place(coin(word('福', 0, 0, 58, 'brush', { fill: '#a3160f' })), 0, 100, 0.62);

/** Around its root. */
const ear =
  path('M-32 14 C-32 -24 -4 -52 30 -56 C46 -26 42 8 24 30Z', { fill: glaze, ...EDGE }) +
  path('M-14 6 C-12 -18 4 -34 22 -38 C30 -18 28 0 18 14Z', { fill: '#f27e8e' });

/**
 * The glints stay outside mirrored(), because light falls from one side: -60 and 52 are both 4 to
 * the left of the pupils at -56 and 56.
 */
const eyes =
  mirrored(ellipse(56, 0, 12, 15, { fill: '#3a1519' })) +
  [-60, 52].map((x) => circle(x, -6, 4.5, { fill: '#ffffff' })).join('');
/**
 * Spans 42 to 70, centred on 56 like the open eye, so either pair can stand in the same place.
 */
const happyEyes = mirrored(line('M42 5 C47 -11 65 -11 70 5', 6.5));

/**
 * Centred across but not down: its shapes lie between about y 13 and 80, so it is placed at 0 from
 * the top.
 */
const cushion =
  mirrored(path('M168 44 l-7 36 h18Z', { fill: gold })) +
  path('M-172 40 C-150 4 150 4 172 40 C150 84 -150 84 -172 40Z', {
    fill: linear('#3fb389', '#0f5a45'),
    stroke: gold,
    strokeWidth: 5,
    strokeLinejoin: 'round',
  }) +
  ellipse(0, 40, 112, 15, { fill: '#06281f', opacity: 0.55, filter: blur(6) }) +
  [[-134, 38, -10], [-108, 56, 24], [130, 44, 12]].map(([x, y, turn]) => place(bean(), x, y, 0.42, turn)).join(''); // biome-ignore format: beans

/** All of it, about 350 × 300 around its middle. */
export const pig = mirrored(place(ear, 84, -92)) + body + place(eyes, 0, -30);

/**
 * Each part of the pig has its own origin in the middle of its drawing, so an ear turned about
 * that middle turns about its root. To put the pig together again, use the offsets in pig: ears 84
 * to each side and at -92, eyes at -30.
 */
export const piggyBank: Drawings = {
  'pig/body': drawing(370, 296, place(body, 185, 148)),
  'pig/ear': drawing(96, 124, place(ear, 48, 62)),
  'pig/eyes': drawing(152, 36, place(eyes, 76, 18)),
  'pig/eyes-happy': drawing(152, 36, place(happyEyes, 76, 18)),
  'pig/cushion': drawing(380, 100, lifted(place(cushion, 190, 0))),
};
