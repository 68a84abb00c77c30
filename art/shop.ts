/** Wares and price tags of the shop. The code asks for heaps, tags and cards by these names. */
import { emoji } from './emoji';
import { props } from './icons';
import { type Drawings, drawing } from './sheet';
import { group, linear, path, place, shadow, word } from './svg';
import { bean, gem, heap } from './treasure';

const heaps = (name: string, thing: string, count: number): Drawings =>
  Object.fromEntries(
    Array.from({ length: count }, (_, i) => [
      `${name}${i}`,
      drawing(180, 150, group(heap(thing, i), { filter: shadow(3, 3, '#4a2a10', 0.4) })),
    ]),
  );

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
    const turn = (i - (count - 1) / 2) * (30 / count + 2);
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

const cards: Record<number, [title: string, picture: string]> = {
  19: ['暴击卡', props.prop_crit.svg],
  5: ['护盾卡', props.prop_shield.svg],
  20: ['复活卡', props.prop_revive.svg],
  21: ['超级加倍卡', props.prop_super_double.svg],
};

const privilege = (name: string) =>
  drawing(84, 84, group(emoji(name, 42, 42, 72), { filter: shadow(2, 2, '#1a0d06', 0.4) }));

export const shop: Drawings = {
  ...heaps('jd', bean(), 6),
  ...heaps('zs', gem(), 7),
  ...Object.fromEntries(
    [6, 18, 30, 68, 128, 328, 648].map((price) => [`fr${price}`, drawing(90, 44, firstTag(price))]),
  ),
  ...Object.fromEntries(
    Object.entries(cards).flatMap(([code, [title, picture]]) => [
      [`title_${code}`, drawing(400, 70, heading(title))],
      ...[1, 2, 3].map((row) => [`${code}_${row}`, drawing(150, 150, fan(picture, row * 2 - 1))]),
    ]),
  ),
  'privilege/check-in': privilege('tear-off-calendar'),
  'privilege/relief': privilege('ring-buoy'),
  'privilege/daily-gift': privilege('red-envelope'),
  'privilege/level-gift': privilege('wrapped-gift'),
  'privilege/win-bonus': privilege('chart-increasing'),
};
