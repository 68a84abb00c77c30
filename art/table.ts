/** What lies over the table: claim buttons, marks beside the players, hints. */
import { emoji } from './emoji';
import { edged, gold } from './metal';
import { bar, type Drawings, drawing } from './sheet';
import { around, blur, circle, group, linear, path, place, radial, rect, shadow, word } from './svg';

/**
 * Turns a word and a set of four colours into a round button, a plate, a seal, a pointer or a
 * ribbon, each a string of SVG. The upper three colours make the gradient of a surface, and the
 * lip is the dark edge or the outline of the letters. The helpers draw in the coordinates of a
 * fixed canvas, and the two records at the end wrap the result in a canvas of that size. Both
 * records are filled while the module loads, so the paints and letter gradients must be defined
 * before them.
 */
interface Lacquer {
  top: string;
  middle: string;
  bottom: string;
  lip: string;
}

/**
 * The check by `satisfies` demands all four colours of every paint but keeps the exact keys, so a
 * misspelt paint name fails to compile.
 */
export const paints = {
  red: { top: '#ff9a70', middle: '#df3a28', bottom: '#a81c18', lip: '#5c0c0c' },
  orange: { top: '#ffdb6e', middle: '#f9992a', bottom: '#d9620c', lip: '#7d3206' },
  jade: { top: '#7fe0b8', middle: '#2ba37a', bottom: '#14694f', lip: '#063a2c' },
  blue: { top: '#8fd0f5', middle: '#2f86c9', bottom: '#174f8e', lip: '#0b2a50' },
  wood: { top: '#b98a66', middle: '#7a4a2e', bottom: '#4a2616', lip: '#200e07' },
} satisfies Record<string, Lacquer>;

/** A round lacquer button with a character written by brush. */
function claim(text: string, paint: Lacquer, size = 120): string {
  const c = size / 2;
  // The margin of 9 leaves room for the lip and the shadow: at size 120 the radius is 51, the face
  // starts at y = 8 and the lip ends at y = 116.
  const r = c - 9;
  // The order of painting makes the relief. The lowest circle sits 6 units below the others and
  // shows as a thick edge; above it come a gold ring 4 wide, a dark line of 1.5, the paint, the
  // gloss and the word. The word's outline is painted before its fill, so half of its width of 7
  // stays visible.
  return (
    circle(c, c + 5, r, { fill: paint.lip, filter: shadow(2, 3, '#000000', 0.55) }) +
    circle(c, c - 1, r, { fill: gold }) +
    circle(c, c - 1, r - 4, { fill: paint.lip }) +
    circle(c, c - 1, r - 5.5, { fill: linear([paint.top, 0], [paint.middle, 0.45], [paint.bottom, 1]) }) +
    path(
      `M${c - r * 0.74} ${c - r * 0.2} A${r * 0.8} ${r * 0.82} 0 0 1 ${c + r * 0.74} ${c - r * 0.2} A${r * 1.1} ${r * 0.6} 0 0 0 ${c - r * 0.74} ${c - r * 0.2}Z`,
      { fill: '#ffffff', opacity: 0.25 },
    ) +
    word(text, c + 1, c + 1, size * 0.62, 'brush', {
      fill: linear('#ffffff', '#fff1c4', '#ffd98a'),
      stroke: paint.lip,
      strokeWidth: 7,
      strokeLinejoin: 'round',
      paintOrder: 'stroke',
    })
  );
}

/** The winning call outshines the others. */
function winClaim(): string {
  // Rays, glow and button share the centre (80, 79) or nearly so: a button of size 140 has its
  // face at (70, 69) and is moved by 10. The rays begin at 62, just outside its radius of 61, and
  // end at 79, the edge of the canvas. The glow fades to nothing at its rim.
  return (
    place(
      around(16, path('M-13 -62 Q-3 -68 0 -79 Q3 -68 13 -62Z', { fill: linear('#fff6c8', '#f7a81f') })),
      80,
      79,
    ) +
    circle(80, 80, 76, { fill: radial([0.5, 0.5, 0.5], ['#ffce55', 0.55, 0.8], ['#ff9a2a', 1, 0]) }) +
    place(claim('胡', paints.red, 140), 10, 10)
  );
}

/** A small plate with a word, for a state of a player. */
function plate(text: string, paint: Lacquer, width: number): string {
  // The plate runs from y = 3 to y = 35, which puts the word's middle at 19 and leaves 5 units
  // below for the edge in a canvas 40 high.
  return (
    edged(3, 3, width - 6, 32, 10, linear(paint.top, paint.middle, paint.bottom), '#ffe7a3', 1.8) +
    rect(7, 6, width - 14, 11, 6, { fill: '#ffffff', opacity: 0.22 }) +
    word(text, width / 2, 19, 20, 'title', {
      fill: '#fffaf0',
      stroke: paint.lip,
      strokeWidth: 3.5,
      strokeLinejoin: 'round',
      paintOrder: 'stroke',
    })
  );
}

const named = (text: string, paint: Lacquer) => {
  // Allows 21 units for each character of size 20 and 14 at either end: two characters give 70,
  // four give 112. Canvas and plate must get the same width.
  const width = 28 + text.length * 21;
  return drawing(width, 40, plate(text, paint, width));
};

/** A round seal with one or two brush characters. */
function seal(text: string, paint: Lacquer): string {
  // Two characters at 30 take about 60 units of a painted disc 63 across. Three would get the same
  // size and spill over the edge.
  const size = text.length > 1 ? 30 : 54;
  return (
    group(
      circle(40, 40, 35, { fill: gold }) + circle(40, 40, 31.5, { fill: linear(paint.middle, paint.bottom) }),
      {
        filter: shadow(2, 2, '#000000', 0.5),
      },
    ) +
    circle(40, 40, 28.5, { fill: 'none', stroke: '#ffe7a3', strokeWidth: 1, opacity: 0.7 }) +
    word(text, 40, 40, size, 'brush', { fill: '#fff6dc', stroke: '#fff6dc', strokeWidth: 0.8 })
  );
}

/** An arrow above a tile of the hand, with its word. */
function pointer(text: string, paint: Lacquer): string {
  // The word is centred on the box from y = 4 to y = 46, without the tip, which reaches down to y
  // = 58.
  return (
    path(
      'M9 4 H51 A6 6 0 0 1 57 10 V40 A6 6 0 0 1 51 46 H40 L30 58 L20 46 H9 A6 6 0 0 1 3 40 V10 A6 6 0 0 1 9 4Z',
      {
        fill: linear(paint.top, paint.middle, paint.bottom),
        stroke: '#fff3cf',
        strokeWidth: 2.4,
        strokeLinejoin: 'round',
        filter: shadow(1.5, 1.5, '#000000', 0.5),
      },
    ) +
    word(text, 30, 25, 31, 'title', {
      fill: '#ffffff',
      stroke: paint.lip,
      strokeWidth: 4,
      strokeLinejoin: 'round',
      paintOrder: 'stroke',
    })
  );
}

/** A word of the round's end on its ribbon. */
export function result(text: string, paint: Lacquer, letter: string): string {
  // Draws the right tail from x = 350 to x = 452; a flip of -1 mirrors it about the middle at 230.
  // Both are painted first, so that the ribbon overlaps their inner ends.
  const fold = (flip: number) =>
    `<g transform="translate(230 0) scale(${flip} 1)">${path('M120 62 H222 L200 88 L222 114 H120Z', {
      fill: linear(paint.bottom, paint.lip),
    })}</g>`;
  // The ribbon is 336 wide, and the size of the letters keeps the word to about that: four
  // characters get 84, while two would get 168 and are held at 112.
  return (
    group(
      fold(1) +
        fold(-1) +
        path('M62 44 Q230 22 398 44 V104 Q230 82 62 104Z', {
          fill: linear(paint.top, paint.middle, paint.bottom),
          stroke: gold,
          strokeWidth: 4,
        }) +
        path('M70 51 Q230 30 390 51 M70 96 Q230 75 390 96', {
          fill: 'none',
          stroke: '#fff0c0',
          strokeWidth: 1.6,
          opacity: 0.6,
        }),
      { filter: shadow(4, 4, '#000000', 0.5) },
    ) +
    word(text, 230, 68, Math.min(112, 336 / text.length), 'brush', {
      fill: letter,
      stroke: paint.lip,
      strokeWidth: 13,
      strokeLinejoin: 'round',
      paintOrder: 'stroke',
    })
  );
}

const golden = linear('#fffdee', '#ffe08a', '#f5a32b');
export const silver = linear('#ffffff', '#d5e2ec', '#93a9bb');

/**
 * The canvas sizes here repeat numbers fixed in the helpers: 120 for a button, 80 for a seal, 60 ×
 * 62 for a pointer. Change one and the other has to follow.
 */
export const table: Drawings = {
  'claim/peng': drawing(120, 120, claim('碰', paints.jade)),
  'claim/gang': drawing(120, 120, claim('杠', paints.orange)),
  'claim/hu': drawing(160, 160, winClaim()),
  'claim/hu-off': drawing(120, 120, claim('胡', paints.wood)),
  'claim/guo': drawing(120, 120, claim('过', paints.wood)),
  'claim/ting': drawing(120, 120, claim('听', paints.blue)),
  'claim/crit': drawing(120, 120, claim('暴', paints.red)),
  'state/banker': drawing(80, 80, seal('庄', paints.red)),
  'state/ready': named('已准备', paints.jade),
  'state/host': named('房主', paints.orange),
  'state/bankrupt': named('破产', paints.red),
  'state/waiting': named('思考中', paints.blue),
  'state/play-first': named('请先出牌', paints.orange),
  'state/pays-all': named('包牌', paints.red),
  'state/big-winner': named('大赢家', paints.orange),
  'seal/dian-pao': drawing(80, 80, seal('点炮', paints.wood)),
  'seal/men-qing': drawing(80, 80, seal('门清', paints.jade)),
  'seal/zi-mo': drawing(80, 80, seal('自摸', paints.red)),
  'seal/hu': drawing(80, 80, seal('胡', paints.red)),
  'hint/ting': drawing(60, 62, pointer('听', paints.jade)),
  'hint/da': drawing(60, 62, pointer('大', paints.red)),
  'hint/duo': drawing(60, 62, pointer('多', paints.orange)),
  'hint/que': drawing(60, 62, pointer('缺', paints.wood)),
  'void/1': drawing(120, 120, claim('万', paints.red)),
  'void/2': drawing(120, 120, claim('筒', paints.blue)),
  'void/3': drawing(120, 120, claim('条', paints.jade)),
  'void/sign-1': named('缺万', paints.red),
  'void/sign-2': named('缺筒', paints.blue),
  'void/sign-3': named('缺条', paints.jade),
  'hint/flame': drawing(
    96,
    96,
    group(emoji('fire', 48, 50, 84), {}) +
      circle(48, 60, 46, { fill: radial([0.5, 0.5, 0.5], ['#ffb347', 0, 0.35], ['#ff7a1a', 1, 0]) }),
  ),
  'seat/plate': bar(
    96,
    38,
    24,
    rect(2, 2, 92, 34, 17, {
      fill: linear(['#2a1c16', 0, 0.88], ['#120b09', 1, 0.88]),
      stroke: '#c9953f',
      strokeWidth: 1.6,
    }),
  ),
  'seat/frame': drawing(
    112,
    112,
    rect(6, 8, 100, 100, 20, { fill: '#000', opacity: 0.5, filter: blur(3) }) +
      path(
        'M24 4 H88 A20 20 0 0 1 108 24 V88 A20 20 0 0 1 88 108 H24 A20 20 0 0 1 4 88 V24 A20 20 0 0 1 24 4Z M24 12 A12 12 0 0 0 12 24 V88 A12 12 0 0 0 24 100 H88 A12 12 0 0 0 100 88 V24 A12 12 0 0 0 88 12Z',
        { fill: gold, fillRule: 'evenodd' },
      ),
  ),
};

/** The ribbons over a settlement. */
export const results: Drawings = {
  'result/win': drawing(460, 140, result('恭喜胡牌', paints.red, golden)),
  'result/lose': drawing(460, 140, result('惜败', paints.blue, silver)),
  'result/draw': drawing(460, 140, result('荒庄', paints.jade, golden)),
};
