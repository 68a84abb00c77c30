/** Pictures of props and of the hall's entries. */
import * as emblems from './emblems';
import { emoji } from './emoji';
import { gold } from './metal';
import { type Drawings, drawing } from './sheet';
import { around, circle, group, linear, path, place, radial, rect, shadow, word } from './svg';
import { tileMarks } from './tiles';
import { bean, gem, ingot, sparkle } from './treasure';

/**
 * The filter sits on a group, so what is passed in casts a single shadow by its joint outline.
 * Pieces that need shadows of their own must be lifted one by one.
 */
const lifted = (svg: string) => group(svg, { filter: shadow(2.5, 2, '#1a0d06', 0.45) });

/** A prop that is a card, 128 × 128: what stands on it, and its colours. */
function propCard(mark: string, light: string, dark: string): string {
  // Card and mark are drawn around the origin, then moved to the middle of the 128 square and
  // turned 6 degrees together. The mark is added outside `lifted`, so it lies flat on the card and
  // casts no shadow.
  return place(
    lifted(
      rect(-42, -56, 84, 112, 13, { fill: gold }) +
        rect(-38.5, -52.5, 77, 105, 10, { fill: linear(light, dark) }) +
        circle(0, -2, 44, { fill: radial([0.5, 0.5, 0.5], ['#ffffff', 0, 0.75], ['#ffffff', 1, 0]) }) +
        rect(-34, -48, 68, 96, 7, { fill: 'none', stroke: '#ffffff', strokeWidth: 1.5, opacity: 0.55 }) +
        [[-29, -43], [29, -43], [-29, 43], [29, 43]].map(([x, y]) => sparkle(x, y, 5, '#fff6d0')).join(''), // biome-ignore format: corners
    ) + mark,
    64,
    63,
    1,
    6,
  );
}

/** The wheel of fortune with its eight fields. */
export function wheel(size: number): string {
  // A field is drawn pointing straight up and then turned by 45 degrees for each step, so field 0
  // is at the top and field 2 at the right.
  const field = (i: number) => {
    // Colours stand at even places and cream at odd ones, and the choice of symbol below relies on
    // this: white-ish fields get a gold dot, coloured ones a sparkle. There must be a paint for
    // each of the eight fields.
    const paints = ['#e2493a', '#fff3d6', '#2fa07a', '#fff3d6', '#f59a23', '#fff3d6', '#2f86c9', '#fff3d6'];
    // The corners (±19.9, -48) lie about 22.5 degrees to either side and 52 units from the middle,
    // so eight wedges close the circle without gaps and their outer arcs join into one.
    return `<g transform="rotate(${i * 45})">${path('M0 0 L-19.9 -48 A52 52 0 0 1 19.9 -48Z', { fill: paints[i] })}${
      i % 2 ? circle(0, -34, 5.5, { fill: '#f3b02c' }) : sparkle(0, -34, 8)
    }</g>`;
  };
  // Drawn with a radius of 60 around the origin and then scaled by size / 120, so 116 gives about
  // 0.97; placing it is left to the caller. The brown disc of 53 leaves a thin ring around the
  // fields of 52, and the lights sit at 56, on the gold rim. The pointer follows the hub and
  // covers its upper part.
  return group(
    circle(0, 0, 60, { fill: gold }) +
      circle(0, 0, 53, { fill: '#7a2c12' }) +
      Array.from({ length: 8 }, (_, i) => field(i)).join('') +
      around(16, circle(0, -56, 2.6, { fill: '#fffbe0' })) +
      circle(0, 0, 15, { fill: gold }) +
      circle(0, 0, 10.5, { fill: linear('#ff8a5c', '#c4221a') }) +
      path('M-7 -12 L0 -27 L7 -12Z', {
        fill: linear('#ff8a5c', '#c4221a'),
        stroke: '#fff0c0',
        strokeWidth: 1.5,
      }),
    { transform: `scale(${size / 120})` },
  );
}

/**
 * The outline is painted beneath the fill, so about 2.75 units of it show around the signs without
 * eating into them. Its width is fixed and does not follow `size`. The text is centred on x 0; the
 * caller moves it, or sets `y` to fit a card.
 */
const badge = (text: string, y = 34, size = 25) =>
  word(text, 0, y, size, 'black', {
    fill: linear('#fffbe6', '#ffd766'),
    stroke: '#6d1a0c',
    strokeWidth: 5.5,
    strokeLinejoin: 'round',
    paintOrder: 'stroke',
  });

/**
 * The green slab lies 4 units lower than the face and shows as the tile's thickness. This has to
 * be set before `props`, which reads it while the module loads.
 */
const smallDragon = place(
  rect(-27.5, -34, 55, 72, 8, { fill: '#1f9b75' }) +
    rect(-27.5, -38, 55, 72, 8, { fill: linear('#fffef8', '#eddfbd') }) +
    place(tileMarks(41), -24.2, -33.5, 0.44),
  0,
  1,
);

/** Props by the names under which the code asks for them. */
export const props: Drawings = {
  jd: drawing(128, 128, lifted(place(bean(), 64, 63, 1.16))),
  zs: drawing(128, 128, lifted(place(gem(), 64, 62, 1.2))),
  mail_jin_dou: drawing(96, 96, lifted(place(bean(), 48, 47, 0.87))),
  mail_zuan_shi: drawing(96, 96, lifted(place(gem(), 48, 46, 0.9))),
  zp: drawing(128, 128, lifted(place(wheel(116), 64, 63))),
  img_bp: drawing(128, 128, lifted(emoji('shield', 64, 63, 116))),
  hzfk: drawing(128, 128, propCard(smallDragon, '#ff9a6a', '#b8281c')),
  img_bj: drawing(128, 128, lifted(emoji('collision', 64, 63, 118))),
  sk: drawing(128, 128, propCard(emoji('glowing-star', 0, -2, 66), '#a678e0', '#4b2490')),
  yk: drawing(128, 128, propCard(emoji('crescent-moon', 0, -2, 62), '#5f93d8', '#1c3b82')),
  prop_crit: drawing(128, 128, propCard(emoji('high-voltage', 0, -4, 70), '#ff9a6a', '#c02f1f')),
  prop_shield: drawing(128, 128, propCard(emoji('shield', 0, -2, 64), '#8fd0f5', '#174f8e')),
  prop_revive: drawing(128, 128, propCard(emoji('phoenix-bird', 0, -2, 72), '#7fe0b8', '#146a50')),
  prop_super_double: drawing(
    128,
    128,
    propCard(emoji('fire', 0, -10, 66) + badge('×4', 33, 30), '#ffc95e', '#b4560a'),
  ),
  prop_vip: drawing(128, 128, lifted(emoji('crown', 64, 56, 100)) + place(badge('VIP', 0, 36), 64, 102)),
};

/** The one ground of all entries, dark enough to stand out from any scenery. */
const medallion =
  lifted(circle(42, 40, 37, { fill: gold })) +
  circle(42, 40, 34, {
    fill: radial([0.5, 0.35, 0.7], '#1f8465', '#07302a'),
    stroke: '#2a130c',
    strokeWidth: 1,
  });

/**
 * Expects an emblem drawn around the origin and about 120 units across, which becomes 60 on the
 * ground's 74. It is centred at y 38, a little above the ground's middle at 40, and gets a shadow
 * of its own so that it stands off the ground.
 */
export const entry = (emblem: string) => drawing(84, 84, medallion + lifted(place(emblem, 42, 38, 0.5)));
/**
 * Prop pictures have their origin in the corner of a 128 square, while `entry` wants the middle at
 * the origin, so the card is shifted back by about half. It keeps the tilt and shadow it already
 * has; any turn given in `entries` is added to that tilt.
 */
const cardEmblem = (card: string) => place(props[card].svg, -64, -62);

/** Entries of the hall. */
export const entries: Drawings = {
  'hall/setting': entry(emblems.cog),
  'hall/mail': entry(emblems.letter),
  'hall/notice': entry(emblems.gong),
  'hall/rank': entry(emblems.cup),
  'hall/server': entry(emblems.talk),
  'hall/store': entry(emblems.stall),
  'hall/backpack': entry(emblems.bag),
  'hall/props': entry(
    place(cardEmblem('prop_shield'), -20, 2, 0.85, -22) + place(cardEmblem('prop_crit'), 14, 2, 0.92, 6),
  ),
  'hall/vip': drawing(84, 84, lifted(emoji('crown', 42, 41, 74))),
  'hall/month-card': entry(cardEmblem('yk')),
  'hall/first-recharge': entry(emblems.giftBox),
  'hall/daily-gift': entry(emblems.redPacket),
  'hall/welfare': entry(emblems.lantern),
  'hall/check-in': entry(emblems.calendar('签')),
  'hall/turntable': entry(wheel(116)),
  'hall/wealth-god': entry(place(ingot(), 0, 0, 0.95) + sparkle(-32, -36, 14) + sparkle(34, -42, 10)),
  'hall/piggy-bank': entry(emoji('pig-face', 0, 0, 116)),
  'hall/customer': entry(emblems.talkOfBeans),
  'hall/free-beans': entry(emblems.beanSack),
  'hall/more-games': entry(emblems.dice),
  'hall/own-games': entry(emblems.laidTable),
  'hall/newcomer': entry(emblems.firstWeek),
};
