/** The large pictures of the hall's paid offers. */
import { block } from './block';
import { gold, type Shades } from './metal';
import { type Drawings, drawing } from './sheet';
import {
  around,
  blur,
  circle,
  clip,
  group,
  linear,
  mask,
  path,
  place,
  radial,
  rect,
  shadow,
  word,
} from './svg';
import { bean, gem, ingot, sparkle } from './treasure';
import { coffer, crimson, violet } from './vessels';

/**
 * Composes the offer pictures from layers: an open envelope, a box, and cards that share one frame
 * but differ in shades, name and picture. Each figure is drawn around its own origin, then placed
 * on its canvas and given this shadow as the last step. The shadow is put on the whole group, so
 * it follows the outer shape and the parts cast none on each other. The constants further down are
 * built as the module loads, so stars and cloud must come before the pictures that use them.
 */
const lifted = (svg: string) => group(svg, { filter: shadow(5, 5, '#1a0d06', 0.45) });

/**
 * The outline grows with the text, 8.7 units at size 78, and is painted first, so it thickens the
 * characters outwards without eating into the gold.
 */
const goldWord = (text: string, x: number, y: number, size: number, edge: string) =>
  word(text, x, y, size, 'brush', {
    fill: linear('#fffdee', '#ffe08a', '#f5a32b'),
    stroke: edge,
    strokeWidth: size / 9,
    strokeLinejoin: 'round',
    paintOrder: 'stroke',
  });

/** A red envelope, open and brimming, in 340 × 380. */
function envelope(): string {
  const beans = [[-58, -92], [56, -96], [-18, -112], [24, -122], [-74, -62], [-30, -70], [14, -76], [66, -62]]; // biome-ignore format: places
  const edge = { stroke: '#6d1210', strokeWidth: 3 };
  // Painted from back to front: flap, glow, beans, ingot, then the pocket, which hides their lower
  // parts so that they seem to stand inside. The golden rim follows the pocket's upper curve and
  // must come after it.
  return place(
    path('M-104 -70 C-96 -176 96 -176 104 -70Z', {
      fill: linear('#b8281c', '#7a1512'),
      stroke: gold,
      strokeWidth: 5,
    }) +
      circle(0, -84, 66, { fill: '#ffe08a', opacity: 0.8, filter: blur(14) }) +
      beans.map(([x, y], i) => place(bean(), x, y, 0.58, i * 53)).join('') +
      place(ingot(), 0, -66, 0.85) +
      path('M-106 -66 C-60 -18 60 -18 106 -66 V140 Q106 160 86 160 H-86 Q-106 160 -106 140Z', {
        fill: radial([0.4, 0.25, 0.9], crimson.light, [crimson.middle, 0.5], '#96160f'),
        ...edge,
      }) +
      path('M-105 -65 C-60 -18 60 -18 105 -65', {
        fill: 'none',
        stroke: gold,
        strokeWidth: 8,
        strokeLinecap: 'round',
      }) +
      [-72, -36, 0, 36, 72]
        .map((x) =>
          path(`M${x - 18} 148 a18 18 0 0 1 36 0 M${x - 9} 148 a9 9 0 0 1 18 0`, {
            fill: 'none',
            stroke: '#ffd98a',
            strokeWidth: 2,
            opacity: 0.6,
          }),
        )
        .join('') +
      circle(0, 48, 58, { fill: gold }) +
      circle(0, 48, 51, { fill: linear('#a01a16', '#6d1210') }) +
      goldWord('福', 0, 48, 78, '#6d1210') +
      place(bean(), -122, 140, 0.6, -20) +
      place(bean(), 124, 128, 0.52, 30) +
      sparkle(-120, -110, 18, '#fff8d8') +
      sparkle(122, -128, 14, '#fff8d8'),
    170,
    192,
    1,
    -6,
  );
}

/** A card of 220 × 300 around its middle, in a golden edge, with its name at its foot. */
function card({ light, middle, dark }: Shades, name: string, picture: string): string {
  // The ground has square corners because the clip rounds it together with the picture. The clip
  // also trims what runs over: the moon's left cloud reaches about -107, the inner edge is at
  // -104. The thin frame and the name come after the group, so they lie uncut on top.
  return (
    rect(-110, -150, 220, 300, 22, { fill: gold }) +
    group(
      rect(-104, -144, 208, 288, 0, { fill: radial([0.5, 0.36, 0.8], light, [middle, 0.45], dark) }) +
        picture,
      {
        clipPath: clip(rect(-104, -144, 208, 288, 17, {})),
      },
    ) +
    rect(-96, -136, 192, 272, 12, { fill: 'none', stroke: '#ffe7a3', strokeWidth: 1.6, opacity: 0.7 }) +
    goldWord(name, 0, 96, 68, dark)
  );
}

const stars = [[-70, -108, 9], [72, -96, 12], [-78, -20, 7], [80, 6, 7], [30, -122, 6]] // biome-ignore format: places
  .map(([x, y, r]) => sparkle(x, y, r, '#fff6d0'))
  .join('');

const cloud = (x: number, y: number, scale: number) =>
  place(
    path('M-50 14 C-70 14 -68 -12 -46 -10 C-46 -36 -8 -40 -2 -16 C10 -32 38 -24 34 -4 C56 -8 62 14 42 14Z', {
      fill: linear('#ffffff', '#b9d0f5'),
    }) +
      path('M-34 4 c-4 -18 20 -22 20 -6 c0 7 -10 7 -10 0', {
        fill: 'none',
        stroke: '#7f9fd8',
        strokeWidth: 2.5,
        strokeLinecap: 'round',
      }),
    x,
    y,
    scale,
  );

const night: Shades = { light: '#6fa4ea', middle: '#28509e', dark: '#101f52' };

/**
 * A black circle in the mask bites the crescent out of the moon. The centres are 35 apart, so the
 * bite reaches 89 from the moon's centre, past its radius of 66, and leaves 47 on the far side.
 * The white square must cover the whole moon, since what lies outside it vanishes.
 */
const moon =
  circle(0, -42, 72, { fill: '#ffe9a8', opacity: 0.45, filter: blur(14) }) +
  group(circle(0, -42, 66, { fill: linear('#fffbe0', '#ffc94e') }), {
    mask: mask(rect(-80, -120, 160, 160, 0, { fill: '#fff' }) + circle(30, -60, 54, { fill: '#000' })),
  }) +
  stars +
  cloud(48, 14, 0.9) +
  cloud(-62, 32, 0.7);

const dragon =
  place(around(14, path('M0 0 L-8 -104 H8Z', { fill: '#fff3c4', opacity: 0.2 })), 0, -40) +
  circle(0, -40, 66, { fill: '#fff3c4', opacity: 0.7, filter: blur(14) }) +
  block(41, { x: 0, y: -42, scale: 0.88, pitch: 16, yaw: -12, roll: 5 }) +
  stars;

const amber: Shades = { light: '#ffd36a', middle: '#e0801a', dark: '#6a2c06' };

/**
 * Turned by 7 degrees, the card of 220 × 300 needs about 255 × 325, so this canvas still has room
 * for the shadow.
 */
const tilted = (svg: string, degrees: number) => drawing(280, 350, lifted(place(svg, 140, 172, 1, degrees)));

export const offers: Drawings = {
  'offer/envelope': drawing(340, 380, lifted(envelope())),
  'offer/box': drawing(120, 104, lifted(place(coffer(gem(), violet), 4, 0, 0.62))),
  'offer/month-card': tilted(card(night, '月卡', moon), -7),
  'offer/magic-card': tilted(card(violet, '神卡', dragon), -7),
  'offer/magic-card-gold': tilted(card(amber, '神卡', dragon), 7),
};
