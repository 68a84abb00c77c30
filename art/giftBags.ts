/** What is sold to players who are short of beans, and to those who have never bought anything. */
import { entry, props } from './icons';
import { gold, jade } from './metal';
import { lacquer, strewn, subject } from './posters';
import { type Drawings, drawing } from './sheet';
import { around, circle, ellipse, linear, path, place, rect, word } from './svg';
import { ingot } from './treasure';

/** A bag of silk that overflows, with a sign for good luck on its belly. */
export function luckyBag(silk: string, edge: string, sign: string): string {
  // `edge` does three jobs in this bag: it outlines the cloth, fills the dark mouth behind the
  // ingot and paints the sign, so it must stand out against both silk and gold.
  const cloth = { fill: silk, stroke: edge, strokeWidth: 3, strokeLinejoin: 'round' };
  // The sheen on the belly spreads this too and then overrides colour and width; what it keeps is
  // the empty fill and the round ends. The overrides must follow the spread to take effect.
  const cord = { fill: 'none', stroke: '#f6c752', strokeWidth: 6, strokeLinecap: 'round' };
  return (
    ellipse(0, -84, 74, 20, { fill: edge }) +
    place(ingot(), 4, -118, 0.62, 8) +
    strewn(0.42, [-46, -94], [48, -94], [-16, -88], [20, -86]) +
    path('M-46 -44 L-80 -84 Q-58 -68 -40 -76 Q-20 -62 0 -72 Q20 -62 40 -76 Q58 -68 80 -84 L46 -44Z', cloth) +
    path('M-44 -46 C-128 0 -136 122 -60 128 H60 C136 122 128 0 44 -46Z', cloth) +
    path('M-58 -14 C-88 14 -96 52 -90 78', { ...cord, stroke: '#ffffff', strokeWidth: 8, opacity: 0.28 }) +
    place(rect(-43, -43, 86, 86, 9, { fill: gold, stroke: '#8a5a16', strokeWidth: 2 }), 0, 54, 1, 45) +
    word(sign, 0, 53, 68, 'brush', { fill: edge, stroke: edge, strokeWidth: 1.5 }) +
    rect(-52, -53, 104, 15, 7.5, { fill: gold, stroke: '#8a5a16', strokeWidth: 1.5 }) +
    path('M30 -44 C56 -36 66 -20 64 2 M30 -44 C70 -50 88 -36 92 -18', cord) +
    circle(64, 8, 8, { fill: gold }) +
    circle(93, -12, 8, { fill: gold }) +
    strewn(0.44, [-108, 120], [-72, 132], [104, 124])
  );
}

/** The sun comes up again behind the mountains. */
function sunrise(): string {
  // Both peaks fade into the same dark green at the foot, so they join into one range and only
  // their tops differ.
  const peak = (d: string, top: string) =>
    path(d, { fill: linear(top, '#0b4536'), stroke: gold, strokeWidth: 3.5, strokeLinejoin: 'round' });
  // Drawn once around the origin and placed twice at different scales.
  const cloud = path('M-40 12 A13 13 0 0 1 -30 -10 A20 20 0 0 1 8 -14 A15 15 0 0 1 32 -4 A9 9 0 0 1 38 12Z', {
    fill: linear('#ffffff', '#ffe2b8'),
    stroke: '#d9953a',
    strokeWidth: 2,
  });
  // Painted from far to near. The rays start 80 units from the sun's middle and the disc ends at
  // 74, which leaves a thin gap. The peaks then hide the lower part of the sun, and the left one
  // overlaps the right.
  return (
    place(around(16, path('M-9 -80 L0 -106 L9 -80Z', { fill: '#ffd95c' })), 0, -34) +
    circle(0, -34, 74, { fill: linear('#fff3a8', '#ffab2e', '#f0541e'), stroke: '#fff0b8', strokeWidth: 4 }) +
    peak('M-10 104 C30 60 52 -14 78 -14 C104 -14 118 60 144 104Z', '#4dbb94') +
    peak('M-144 104 C-118 50 -96 -36 -66 -36 C-38 -36 -14 56 36 104Z', '#6ad8ac') +
    place(cloud, -104, 30, 0.95) +
    place(cloud, 108, 44, 0.8) +
    strewn(0.42, [-120, 112], [-84, 104], [86, 104], [120, 114], [-66, 126], [68, 126]) +
    place(ingot(), 0, 100, 1.05)
  );
}

/** A red envelope with more in it than it holds. */
const envelope =
  place(
    rect(-88, -104, 176, 224, 18, { fill: '#84140f' }) +
      strewn(0.5, [-50, -108], [50, -110], [0, -122], [-22, -92], [28, -90]) +
      path('M-88 -84 Q0 -34 88 -84 V102 Q88 120 70 120 H-70 Q-88 120 -88 102Z', {
        fill: lacquer,
        stroke: gold,
        strokeWidth: 4,
      }) +
      circle(0, 26, 52, { fill: gold, stroke: '#8a5a16', strokeWidth: 2 }) +
      word('首', 0, 25, 74, 'brush', { fill: '#a01a14', stroke: '#a01a14', strokeWidth: 1.5 }),
    0,
    4,
    1,
    -7,
  ) + strewn(0.5, [-104, 116], [106, 108], [72, 130]);

/** Prop cards as a hand holds them. */
const fanned = (cards: string[], scale: number): string =>
  cards
    .map((card, i) => {
      // The cards are 17 degrees apart around the middle of the hand, and the whole hand leans 6
      // degrees to the left. Four cards get -31.5, -14.5, 2.5 and 19.5, two get -14.5 and 2.5.
      const turn = (i - (cards.length - 1) / 2) * 17 - 6;
      // The inner `place` centres the card 170 units above the origin, the outer one turns it
      // about that origin and sets it at (18, 168), so the cards swing around a point well below
      // them, as around a wrist. A name that `props` lacks throws here.
      return place(place(props[card].svg, -64 * scale, -170 - 63 * scale, scale), 18, 168, 1, turn);
    })
    .join('');

export const giftBags: Drawings = {
  'gift/bankruptcy': subject(luckyBag(lacquer, '#6d1210', '福')),
  'gift/enter-room': subject(luckyBag(jade, '#0a4a38', '财')),
};

export const comeback: Drawings = { 'gift/comeback': subject(sunrise()) };

/**
 * `entry` halves its emblem again, so the scene ends up at 0.21 of its size: ray tips 140 units
 * above the middle come out about 29 above it.
 */
export const comebackIcon: Drawings = { 'hall/comeback': entry(place(sunrise(), 0, 0, 0.42)) };

export const firstGifts: Drawings = {
  'gift/first-beans': subject(envelope),
  'gift/first-props': subject(fanned(['prop_super_double', 'prop_revive', 'prop_shield', 'prop_crit'], 1.35)),
};

/**
 * Each name is used twice, to look up the picture in `props` and to form the offer's key.
 */
const sold = ['prop_crit', 'prop_shield', 'prop_revive'];

/**
 * Three pictures for each card: one large, a pair for `-more`, four for `-most`. At 2.3 the card's
 * middle (64, 63) falls on about (147, 145), which the offsets cancel. The fans are drawn around
 * the origin, so they are moved to the middle of their canvas; the one of four is wider and gets
 * the smaller scale.
 */
export const cardOffers: Drawings = Object.fromEntries(
  sold.flatMap((card) => [
    [`offer/${card}`, subject(place(props[card].svg, -147, -145, 2.3))],
    [`offer/${card}-more`, drawing(170, 130, place(fanned([card, card], 1.5), 85, 66, 0.58))],
    [`offer/${card}-most`, drawing(170, 130, place(fanned([card, card, card, card], 1.5), 85, 62, 0.54))],
  ]),
);
