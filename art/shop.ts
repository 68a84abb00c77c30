/** Wares and price tags of the shop. The code asks for heaps, tags and cards by these names. */
import { props } from './icons';
import { type Drawings, drawing } from './sheet';
import { group, linear, path, place, shadow, word } from './svg';
import { bean, gem, heap } from './treasure';
import { basin, bowl, coffer, crimson, emerald, pouch, violet } from './vessels';

/** From a handful to a fortune. */
const packs = (name: string, pictures: string[]): Drawings =>
  Object.fromEntries(
    pictures.map((picture, rank) => [
      `${name}${rank}`,
      drawing(180, 150, group(picture, { filter: shadow(3, 3, '#1a0d06', 0.4) })),
    ]),
  );

/**
 * One heap for each size, in the order given; the order decides the rank in packs.
 */
const handfuls = (thing: string, ...sizes: number[]) => sizes.map((size) => heap(thing, size));

/** The bonus of a first purchase at this price. */
function firstTag(price: number): string {
  return group(
    path('M4 4 H86 V34 L78 30 L70 34 L62 30 L54 34 L45 30 L36 34 L28 30 L20 34 L12 30 L4 34Z', {
      fill: linear('#ff7a5c', '#c4221a'),
      stroke: '#ffe0b0',
      strokeWidth: 2,
      strokeLinejoin: 'round',
    }) +
      word('首充', 23, 17.5, 15, 'title', { fill: '#fff6dc' }) +
      word(`${price}元`, 62, 17.5, 14, 'black', { fill: '#ffe27a' }),
    { filter: shadow(1.5, 1.5, '#1a0d06', 0.4) },
  );
}

/** Cards fanned out: one, three or five of them for 3, 10 and 30. */
function fan(card: string, count: number): string {
  return Array.from({ length: count }, (_, i) => {
    // Turns are symmetrical around the middle card: three cards stand at -12, 0 and 12 degrees,
    // five at -16 to 16 in steps of 8, a single one at 0. More cards stand closer together.
    const turn = (i - (count - 1) / 2) * (30 / count + 2);
    // The pivot at (75, 190) lies below the frame of 150, so the cards spread as if held in a
    // hand. Later cards cover earlier ones.
    return `<g transform="rotate(${turn} 75 190)">${place(card, 27, 26, 0.75)}</g>`;
  }).join('');
}

const heading = (text: string) =>
  word(text, 200, 35, 52, 'title', {
    fill: linear('#fffdee', '#ffe08a', '#f5a32b'),
    stroke: '#6d1210',
    strokeWidth: 8,
    strokeLinejoin: 'round',
    paintOrder: 'stroke',
  });

/**
 * The keys become part of the frame names. Object.entries lists such whole-number keys in
 * ascending order, not as written here, which does not matter because every name is built from its
 * own key.
 */
const cards: Record<number, [title: string, picture: string]> = {
  19: ['暴击卡', props.prop_crit.svg],
  5: ['包赔卡', props.prop_shield.svg],
  20: ['复活卡', props.prop_revive.svg],
  21: ['超级加倍卡', props.prop_super_double.svg],
};

/**
 * The place in a list is the number in the name: beans run from jd0 to jd5, gems from zs0 to zs6,
 * so a ware inserted early renames the rest. For the cards, row * 2 - 1 turns rows 1, 2 and 3 into
 * one, three and five cards, as in 19_3 with five.
 */
export const shop: Drawings = {
  ...packs('jd', [
    ...handfuls(bean(), 1, 2),
    pouch(bean(), emerald),
    bowl(bean(), violet),
    coffer(bean(), emerald),
    basin(bean()),
  ]),
  ...packs('zs', [
    ...handfuls(gem(), 0, 1, 2),
    pouch(gem(), crimson),
    bowl(gem(), emerald),
    coffer(gem(), crimson),
    basin(gem()),
  ]),
  ...Object.fromEntries(
    [6, 18, 30, 68, 128, 328, 648].map((price) => [`fr${price}`, drawing(90, 44, firstTag(price))]),
  ),
  ...Object.fromEntries(
    Object.entries(cards).flatMap(([code, [title, picture]]) => [
      [`title_${code}`, drawing(400, 70, heading(title))],
      ...[1, 2, 3].map((row) => [`${code}_${row}`, drawing(150, 150, fan(picture, row * 2 - 1))]),
    ]),
  ),
};
