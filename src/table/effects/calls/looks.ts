/*
 * Composes the drawing of each kind of call from pieces. drawCall picks the drawing by its look,
 * which adds nodes below the given node and returns their moves; it then appends leave and joins
 * all into one function of time. Nodes are added in the order of the lists, so ink and medals come
 * before the writing that lies over them. shake and leave set the position and scale of the given
 * node itself, so no drawing may keep an offset there.
 */
import { Node } from '../../../engine';
import { type Move, together } from './motion';
import {
  beam,
  dust,
  flash,
  leave,
  letters,
  medal,
  petals,
  rays,
  shake,
  splash,
  stroke,
  wave,
} from './pieces';
import type { Look } from './words';

const inks = {
  gold: '#ffd25e',
  bronze: '#9a520c',
  night: '#2a1a14',
  slate: '#2b3a46',
};

/** When the first character hits. */
const HIT = 0.14;

/** Here a call stands beside the amount that follows while it is still to be read. */
function above(node: Node): Node {
  // A node of its own, because shake sets the position of the given node at every move and would
  // wipe out y = 60.
  const place = new Node();
  place.y = 60;
  return node.addChild(place);
}

/** One word on one medal. */
const stamp = (node: Node, text: string, kind: string, size: number): Move[] => [
  wave(node, size * 3, HIT - 0.04),
  medal(node, kind, size * (1 + 0.6 * text.length)),
  flash(node, size * 2.2, HIT),
  letters(node, text, size, HIT),
];

/** A word across the middle of the table. */
const banner = (node: Node, text: string, ink: string, size: number): Move[] => [
  stroke(node, ink, size * (1.6 + 0.86 * text.length), size * 1.35),
  letters(node, text, size, HIT + 0.06, 0.085),
];

const drawings: Record<Look, (node: Node, text: string) => Move[]> = {
  claim: (node, text) => stamp(node, text, 'jade', 130),
  kong: (node, text) => [
    ...stamp(node, text, 'lapis', 130),
    dust(node, { count: 12, width: 90, reach: 240, at: HIT }),
    shake(node, HIT, 7),
  ],
  flower: (node, text) => [...stamp(node, text, 'blossom', 88), petals(node, 11, 170)],
  win: (node, text) => {
    // With one character or two the medal is equally wide: 176 * 1.6 and 128 * 2.2 are both 281.6.
    const size = text.length > 1 ? 128 : 176;
    return [
      rays(node, 620, HIT - 0.04),
      splash(node, inks.gold, 520, HIT),
      ...stamp(node, text, 'sun', size),
      dust(node, { count: 26, width: size * text.length, reach: 380, at: HIT }),
      shake(node, HIT, 10),
    ];
  },
  // The text is not drawn, and with no character to wait for, the light starts at 0 instead of
  // HIT.
  strike: (node) => [
    rays(node, 300, 0),
    beam(node, 230, 760, '#ffc84a'),
    beam(node, 90, 700, '#fffbe6'),
    wave(node, 460, 0, 300),
    wave(node, 340, 0.22, 220),
    dust(node, { count: 34, width: 60, reach: 340, at: 0 }),
  ],
  shout: (node, text) => {
    const place = above(node);
    return [
      rays(place, 420, HIT - 0.04),
      ...banner(place, text, inks.bronze, 96),
      dust(place, { count: 26, width: 96 * text.length, reach: 380, at: HIT }),
      shake(node, HIT, 10),
    ];
  },
  pattern: (node, text) => {
    // When the last character hits, by the start and gap that banner uses: four characters give
    // 0.14 + 0.06 + 0.255 = 0.455. Whoever changes them there has to change them here.
    const last = HIT + 0.06 + 0.085 * (text.length - 1);
    return [
      rays(node, 620, 0.02),
      ...banner(node, text, inks.night, 150),
      flash(node, 520, last),
      dust(node, { count: 44, width: 130 * text.length, reach: 460, at: last }),
      shake(node, last, 8),
    ];
  },
  opening: (node, text) => [
    ...banner(node, text, inks.night, 150),
    dust(node, { count: 16, width: 260, reach: 300, at: HIT }),
  ],
  draw: (node, text) => banner(node, text, inks.slate, 140),
  penalty: (node, text) => {
    const place = above(node);
    return [
      stroke(place, inks.slate, 110 + 64 * text.length, 104, 'ink/strip'),
      letters(place, text, 76, HIT, 0.05),
    ];
  },
};

/** Draws a call below the node, and gives the function that moves it. */
export const drawCall = (node: Node, text: string, look: Look, seconds: number): Move =>
  together([...drawings[look](node, text), leave(node, seconds)]);
