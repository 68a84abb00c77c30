/**
 * The faces of the tiles, 110 × 144 units. `tileCard` is a tile as the interface shows it: its face on a rounded body
 * with its jade back.
 *
 * Codes: 11–19 characters, 21–29 dots, 31–39 bamboo, 41 red dragon, 42–44, 51–53 and 61–68 flowers.
 */
import { around, circle, ellipse, group, linear, linearAlong, path, place, rect, word } from './svg';

/**
 * The drawings below carry their coordinates as plain numbers, with 55 and 72 as the middle, so
 * another size here would move nothing that is painted.
 */
export const tileWidth = 110;
export const tileHeight = 144;

/**
 * The ones digit is the value and the tens digit the suit, so 13, 23 and 33 are the threes of the
 * three suits. tileMarks takes the codes apart by the same rule.
 */
const characters = [11, 12, 13, 14, 15, 16, 17, 18, 19];
const dots = characters.map((code) => code + 10);
const bamboo = characters.map((code) => code + 20);
/**
 * A code listed here needs an entry in bigFlowers or flowerFaces, or flowerTile throws when it
 * takes the missing entry apart.
 */
const flowers = [42, 43, 44, 51, 52, 53, 61, 62, 63, 64, 65, 66, 67, 68];

/**
 * Comes to 42 codes: three suits of nine, the dragon and fourteen flowers.
 */
export const tileCodes = [...characters, ...dots, ...bamboo, 41, ...flowers];

const ink = '#10233f';
const red = '#cc1a10';
const redDark = '#8e1410';
const green = '#0b7a3c';
const greenDark = '#04522a';
const blue = '#164fa0';
const blueDark = '#0b3270';

/** Paint that lies in a groove: its lower edge catches the light. */
function carved(drawing: string, light: string): string {
  // The light goes down first and the drawing covers it, so that just the 1.3 units by which it is
  // shifted show as a thin rim along the lower edges. Both arguments must have the same outline
  // for this to work.
  return `<g transform="translate(0 1.3)" opacity="0.9">${light}</g>${drawing}`;
}

/**
 * Paints one text twice through carved, in white and in its colour. The weight is the width of an
 * outline in the same paint as the fill, half of which falls outside the letter: a weight of 4.2
 * makes a stroke 2.1 units thicker on either side.
 */
function brush(text: string, x: number, y: number, size: number, colour: string, weight: number): string {
  const draw = (fill: string) =>
    word(text, x, y, size, 'brush', {
      fill,
      stroke: fill,
      strokeWidth: weight,
      strokeLinejoin: 'round',
    });
  return carved(draw(colour), draw('#ffffff'));
}

// --- characters ---------------------------------------------------------------------------------------------

function characterTile(value: number): string {
  // Value 1 reads index 0. The string holds nine characters, so the value must lie from 1 to 9; 0
  // would give undefined in place of a character.
  const number = '一二三四五六七八九'[value - 1];
  // The numeral stands above 万, both at size 76 and on x 55. The one, a single flat stroke, sits 2
  // units lower than the other numerals.
  return brush(number, 55, value === 1 ? 38 : 36, 76, ink, 4.2) + brush('万', 55, 105, 76, red, 3.8);
}

// --- dots ---------------------------------------------------------------------------------------------------

const paints = {
  red: [red, redDark],
  green: [green, greenDark],
  blue: [blue, blueDark],
} as const;
/**
 * Follows the keys of paints, so that a new pair there becomes a name that the tables may use.
 */
type Paint = keyof typeof paints;

/**
 * Draws around the origin and lets place move the result. The measures are shares of r: a dot of
 * radius 21 gets a ring at 13.86, 2.1 wide, and a heart of 3.57. The white disc beneath keeps a
 * fixed drop of 1.3, the same as in carved, whatever the radius.
 */
function dot(x: number, y: number, r: number, paint: Paint): string {
  const [colour, dark] = paints[paint];
  return place(
    circle(0, 1.3, r, { fill: '#ffffff', opacity: 0.9 }) +
      circle(0, 0, r, { fill: linear(dark, colour) }) +
      circle(0, 0, r * 0.66, { fill: 'none', stroke: '#fdf6e3', strokeWidth: r * 0.1 }) +
      circle(0, 0, r * 0.17, { fill: '#fdf6e3' }),
    x,
    y,
  );
}

function bigDot(): string {
  const petal = path('M0 -17 C6 -24 5 -31 0 -34 C-5 -31 -6 -24 0 -17Z', { fill: '#fdf6e3' });
  // Later shapes cover earlier ones, so the order counts. The cream disc of 18.5 hides the inner
  // tips of the petals, which start at 17, and the red disc of 15 on top of it leaves a cream ring
  // 3.5 wide.
  return place(
    circle(0, 1.5, 46, { fill: '#ffffff', opacity: 0.9 }) +
      circle(0, 0, 46, { fill: linear(greenDark, green) }) +
      circle(0, 0, 40.5, { fill: 'none', stroke: '#fdf6e3', strokeWidth: 2.4 }) +
      around(12, petal) +
      circle(0, 0, 18.5, { fill: '#fdf6e3' }) +
      circle(0, 0, 15, { fill: linear(redDark, red) }) +
      around(6, ellipse(0, -7.4, 2.6, 4.2, { fill: '#fdf6e3' })) +
      circle(0, 0, 2.6, { fill: '#fdf6e3' }),
    55,
    72,
  );
}

type Spot = [x: number, y: number, paint: Paint];

/**
 * Positions are the middles of the dots in tile units, and one radius serves the whole tile. The
 * nearest neighbours limit it: on the eight the rows are 34 apart and a dot is 31.6 across, which
 * leaves 2.4 between them. The six has 49 units from its green row to the first red one but 39
 * between the red rows, which parts it into two and four.
 */
const dotSpots: Record<number, [radius: number, spots: Spot[]]> = {
  2: [27, [[55, 38, 'green'], [55, 106, 'blue']]], // biome-ignore format: a table reads best one tile a line
  3: [21, [[28, 31, 'blue'], [55, 72, 'red'], [82, 113, 'green']]], // biome-ignore format: as above
  4: [21.5, [[30, 38, 'blue'], [79, 38, 'green'], [31, 106, 'green'], [79, 106, 'blue']]], // biome-ignore format: as above
  5: [19, [[28, 31, 'blue'], [82, 31, 'green'], [55, 72, 'red'], [28, 113, 'green'], [82, 113, 'blue']]], // biome-ignore format: as above
  6: [18.5, [[32, 27, 'green'], [78, 27, 'green'], [32, 76, 'red'], [78, 76, 'red'], [32, 115, 'red'], [78, 115, 'red']]], // biome-ignore format: as above
  7: [16.5, [[22, 20, 'green'], [55, 34, 'green'], [88, 48, 'green'], [35, 85, 'red'], [75, 85, 'red'], [35, 121, 'red'], [75, 121, 'red']]], // biome-ignore format: as above
  8: [15.8, [[34, 21, 'blue'], [76, 21, 'blue'], [34, 55, 'blue'], [76, 55, 'blue'], [34, 89, 'blue'], [76, 89, 'blue'], [34, 123, 'blue'], [76, 123, 'blue']]], // biome-ignore format: as above
  9: [15.5, [[21, 27, 'blue'], [55, 27, 'blue'], [89, 27, 'blue'], [21, 72, 'red'], [55, 72, 'red'], [89, 72, 'red'], [21, 117, 'green'], [55, 117, 'green'], [89, 117, 'green']]], // biome-ignore format: as above
};

function dotTile(value: number): string {
  // The one has no entry in dotSpots, so it must leave before the lookup is taken apart.
  if (value === 1) return bigDot();
  const [radius, spots] = dotSpots[value];
  return spots.map(([x, y, paint]) => dot(x, y, radius, paint)).join('');
}

// --- bamboo -------------------------------------------------------------------------------------------------

/** A cane with three joints around its middle. */
function cane(x: number, y: number, length: number, width: number, paint: Paint, degrees = 0): string {
  const [colour, dark] = paints[paint];
  const half = length / 2;
  // The argument is the middle of the joint, which is 6.8 high with ends rounded by half of that.
  // The outer joints sit 3 inside the ends of the cane: at length 56 their middles are at -25 and
  // 25, and they reach 0.4 beyond it.
  const joint = (at: number) => rect(-width / 2, at - 3.4, width, 6.8, 3.4, { fill: dark });
  // Narrower than the joints by 1.2 on either side, so that they stand out from the cane. It is
  // drawn twice, in white for the lit edge and then in its paint.
  const body = (fill: string) => rect(-width / 2 + 1.2, -half + 1, width - 2.4, length - 2, 4, { fill });
  // Solid paint with no more than a sheen: from the far side of the table each cane is one clear bar.
  return place(
    `<g transform="translate(0 1.3)" opacity="0.9">${body('#ffffff')}</g>` +
      body(linearAlong([0, 0, 1, 0], dark, [colour, 0.45], dark)) +
      rect(-width * 0.16, -half + 6, width * 0.14, length - 12, 1.5, { fill: '#f4fbe6', opacity: 0.5 }) +
      joint(-half + 3) +
      joint(0) +
      joint(half - 3),
    x,
    y,
    1,
    degrees,
  );
}

/** The one of bamboo is a peacock. */
function peacock(): string {
  // Hangs from the origin down to its length and is then turned, so the feathers fan out from one
  // root. The eye is three ellipses, each smaller and a little lower than the one before.
  const feather = (degrees: number, length: number) =>
    `<g transform="rotate(${degrees})">${
      path(`M0 0 C-3 ${length * 0.4} -3 ${length * 0.6} 0 ${length}`, {
        fill: 'none',
        stroke: greenDark,
        strokeWidth: 3,
      }) +
      ellipse(0, length, 9.5, 13, { fill: linear(green, greenDark) }) +
      ellipse(0, length + 2, 6, 8, { fill: '#f5d77a' }) +
      ellipse(0, length + 3, 3.9, 5.2, { fill: red })
    }</g>`;
  // Painted from back to front: tail, body, head, crest. The outer feathers come first and the
  // middle one last, so it lies over its neighbours; with length 52 from y 66 and an eye that adds
  // 13 it ends at 131, inside the tile. The plumes of the crest start at 46, 17, within the head.
  return (
    place([58, -58, 30, -30, 0].map((turn) => feather(turn, turn === 0 ? 52 : 49)).join(''), 58, 66) +
    path('M50 26 C60 34 58 40 66 48 C82 64 76 86 58 88 C38 90 31 72 38 56 C42 46 40 40 36 33 Z', {
      fill: linear(blue, [green, 0.55], greenDark),
    }) +
    path('M45 62 C54 58 64 62 68 72 C60 76 50 74 45 62Z', { fill: '#f5d77a' }) +
    path('M48 66 C55 63 62 66 65 71 C58 73 52 71 48 66Z', { fill: red }) +
    circle(43, 27, 12, { fill: linear(blue, blueDark) }) +
    circle(40, 25, 3.4, { fill: '#fdf6e3' }) +
    circle(39.4, 25.2, 1.7, { fill: '#111' }) +
    path('M33 25 L21 31 L34 33 Z', { fill: '#e59a1d' }) +
    [-22, 4, 30]
      .map((turn) =>
        place(
          path('M0 0 L0 -9', { stroke: redDark, strokeWidth: 2 }) + circle(0, -10.5, 3.3, { fill: red }),
          46,
          17,
          1,
          turn,
        ),
      )
      .join('')
  );
}

/**
 * Without a paint a cane is green, and without degrees it stands upright.
 */
type Cane = [x: number, y: number, paint?: Paint, degrees?: number];

/**
 * Length and width serve the whole tile. The seven and the nine have three full rows and so take
 * canes of 36: on the seven the rows are 46 apart, which leaves 10 between them. The five keeps
 * 56, since its red cane stands 31 to the side of the others and a cane is 21 wide. On the eight
 * the slanted canes turn the opposite way in the lower half, which makes it the mirror image of
 * the upper.
 */
const caneSpots: Record<number, [length: number, width: number, canes: Cane[]]> = {
  2: [56, 25, [[55, 39], [55, 105]]], // biome-ignore format: a table reads best one tile a line
  3: [56, 25, [[55, 39, 'red'], [33, 105], [77, 105]]], // biome-ignore format: as above
  4: [56, 25, [[33, 39], [77, 39, 'blue'], [33, 105, 'blue'], [77, 105]]], // biome-ignore format: as above
  5: [56, 21, [[24, 39], [86, 39], [55, 72, 'red'], [24, 105], [86, 105]]], // biome-ignore format: as above
  6: [56, 21, [[24, 39], [55, 39], [86, 39], [24, 105, 'blue'], [55, 105, 'blue'], [86, 105, 'blue']]], // biome-ignore format: as above
  7: [36, 21, [[55, 25, 'red'], [24, 71], [55, 71], [86, 71], [24, 117], [55, 117], [86, 117]]], // biome-ignore format: as above
  8: [54, 17, [[17, 39], [92, 39], [43, 38, 'green', 32], [67, 38, 'green', -32], [18, 105, 'blue'], [92, 105, 'blue'], [43, 106, 'blue', -32], [67, 106, 'blue', 32]]], // biome-ignore format: as above
  9: [36, 21, [[24, 25], [55, 25, 'red'], [86, 25, 'blue'], [24, 72], [55, 72, 'red'], [86, 72, 'blue'], [24, 119], [55, 119, 'red'], [86, 119, 'blue']]], // biome-ignore format: as above
};

function bambooTile(value: number): string {
  if (value === 1) return peacock();
  const [length, width, canes] = caneSpots[value];
  // A cane that leaves out its degrees passes undefined, for which the function cane puts in 0;
  // the paint gets its default here.
  return canes.map(([x, y, paint = 'green', degrees]) => cane(x, y, length, width, paint, degrees)).join('');
}

// --- red dragon ---------------------------------------------------------------------------------------------

function redDragon(): string {
  // A single character at size 132, against 76 for the two that share a character tile.
  return brush('中', 56, 70, 132, red, 5);
}

// --- flowers ------------------------------------------------------------------------------------------------

const goldEdge = path(
  'M19 9 H91 A10 10 0 0 0 101 19 V125 A10 10 0 0 0 91 135 H19 A10 10 0 0 0 9 125 V19 A10 10 0 0 0 19 9Z',
  {
    fill: 'none',
    stroke: linear('#e7b64a', '#a8701b'),
    strokeWidth: 3,
  },
);

/** A blossom of round petals around the origin. */
function blossom(petals: number, r: number, fill: string, heart: string): string {
  // The petals reach from 0.08 r to 1.08 r, so a blossom is slightly larger than its r. The
  // threads are turned by half a step, 36 degrees for five petals, which puts them between the
  // petals; they start at 0.2 r, inside the heart of 0.24 r, so no gap shows.
  return (
    around(petals, ellipse(0, -r * 0.58, r * 0.42, r * 0.5, { fill })) +
    circle(0, 0, r * 0.24, { fill: heart }) +
    around(
      petals,
      path(`M0 ${-r * 0.2} V${-r * 0.5}`, { stroke: heart, strokeWidth: r * 0.05 }),
      180 / petals,
    )
  );
}

const pink = linear('#f2a0b4', '#d94a72');

/**
 * Grows from its base at x, y, with the tip straight above it before the turn.
 */
function leaf(
  x: number,
  y: number,
  length: number,
  degrees: number,
  fill = linear(green, greenDark),
): string {
  // Distance of the control points from the axis. The curve itself gets to three quarters of it: a
  // leaf of length 50 has w 8 and is 12 wide at its broadest.
  const w = length * 0.16;
  return place(
    path(
      `M0 0 C${w} ${-length * 0.35} ${w} ${-length * 0.7} 0 ${-length} C${-w} ${-length * 0.7} ${-w} ${-length * 0.35} 0 0Z`,
      { fill },
    ),
    x,
    y,
    1,
    degrees,
  );
}

/**
 * The fill must be none, since SVG would otherwise fill the open curve with black.
 */
const branch = (d: string, width = 5) =>
  path(d, { fill: 'none', stroke: '#5b3a26', strokeWidth: width, strokeLinecap: 'round' });

function maple(fill: string): string {
  const lobe = (turn: number, length: number) => leaf(0, 0, length, turn, fill);
  // The two lobes at -128 and 128 are 17 long and the other five 27, which makes the leaf smaller
  // beside its stalk.
  return (
    [-128, -78, -38, 0, 38, 78, 128].map((turn) => lobe(turn, Math.abs(turn) > 100 ? 17 : 27)).join('') +
    path('M0 0 V20', { stroke: '#8a3a12', strokeWidth: 2 })
  );
}

/**
 * One arm pointing up with two pairs of twigs, at 14 and 8, repeated in six directions. Tile 64
 * places it at three sizes, and the strokes scale along: 3.2 becomes 1.28 at 0.4.
 */
const flake = around(
  6,
  path('M0 0 V-27 M0 -14 L-7 -21 M0 -14 L7 -21 M0 -8 L-5 -13 M0 -8 L5 -13', {
    stroke: blue,
    strokeWidth: 3.2,
    strokeLinecap: 'round',
    fill: 'none',
  }),
);

/** The character and the picture of each flower tile. */
const flowerFaces: Record<number, [character: string, colour: string, drawing: () => string]> = {
  61: [
    '春',
    green,
    () =>
      branch('M98 118 C76 116 60 104 52 84 M70 111 C74 100 84 96 92 92') +
      place(blossom(5, 22, pink, '#fff3c4'), 50, 86) +
      place(blossom(5, 16, pink, '#fff3c4'), 84, 88) +
      leaf(66, 110, 22, -150),
  ],
  62: [
    '夏',
    red,
    () =>
      path('M58 128 C58 116 60 108 58 96', { fill: 'none', stroke: greenDark, strokeWidth: 4 }) +
      ellipse(58, 120, 34, 9, { fill: linear(green, greenDark) }) +
      [-62, 62, -34, 34, 0].map((turn) => leaf(58, 106, 42, turn, linear('#f7b9c7', '#d4456c'))).join(''),
  ],
  63: [
    '秋',
    '#c25a10',
    () =>
      place(maple(linear('#ef8a24', '#c7371a')), 56, 92, 1.25, 14) +
      place(maple(linear('#f3b23a', '#d2661a')), 86, 116, 0.6, -30),
  ],
  64: [
    '冬',
    blue,
    () => place(flake, 56, 94, 1.15) + place(flake, 86, 62, 0.42) + place(flake, 26, 122, 0.4),
  ],
  65: [
    '梅',
    red,
    () =>
      branch('M14 122 C36 118 48 104 62 98 C76 92 84 80 92 62 M48 107 C44 96 36 92 30 88') +
      place(blossom(5, 19, linear('#e9575a', '#b51d2a'), '#ffe9a8'), 66, 94) +
      place(blossom(5, 14, linear('#e9575a', '#b51d2a'), '#ffe9a8'), 31, 88) +
      place(blossom(5, 11, linear('#e9575a', '#b51d2a'), '#ffe9a8'), 90, 64),
  ],
  66: [
    '兰',
    '#6a3fa0',
    () =>
      [-52, -30, 34, 56, 14].map((turn) => leaf(54, 130, 52, turn)).join('') +
      path('M54 126 C52 108 56 98 62 88', { fill: 'none', stroke: greenDark, strokeWidth: 3 }) +
      place(
        [-100, -50, 0, 50, 100].map((turn) => leaf(0, 0, 22, turn, linear('#c9a4ea', '#7c4bb8'))).join('') +
          circle(0, 0, 4, { fill: '#f5d77a' }),
        63,
        86,
      ),
  ],
  67: ['竹', green, () => [[44, 0], [66, 6]].map(([x, turn]) => place([0, 1, 2].map((i) => rect(-4.5, -24 - i * 27, 9, 25.5, 3, { fill: linearAlong([0, 0, 1, 0], greenDark, green, greenDark) })).join(''), x, 131, 1, turn)).join('') + leaf(69, 82, 30, 58) + leaf(69, 82, 30, 100) + leaf(42, 98, 26, -70) + leaf(42, 98, 26, -112) + leaf(72, 104, 24, 92)], // biome-ignore format: one tile a line
  68: [
    '菊',
    '#b8760c',
    () =>
      path('M56 130 V100', { stroke: greenDark, strokeWidth: 4 }) +
      leaf(56, 126, 26, 66) +
      leaf(56, 126, 26, -66) +
      place(
        around(16, ellipse(0, -19, 4.2, 11, { fill: linear('#ffd65a', '#e08a12') })) +
          around(11, ellipse(0, -10, 3.4, 7.5, { fill: linear('#ffe48a', '#eda024') })) +
          circle(0, 0, 5, { fill: '#b8640c' }),
        56,
        88,
      ),
  ],
};

/**
 * A code listed here gets the large layout, one character of size 76 in the middle and a blossom
 * near each corner.
 */
const bigFlowers: Record<number, [character: string, colour: string]> = {
  42: ['禄', green],
  43: ['寿', '#b8760c'],
  44: ['喜', red],
  51: ['发', green],
  52: ['白', blue],
  53: ['福', '#b8760c'],
};

function flowerTile(code: number): string {
  // Gives undefined for 61 to 68, which sends them on to flowerFaces.
  const big = bigFlowers[code];
  if (big) {
    const corner = place(blossom(5, 9, linear('#f0b94c', '#c98517'), '#fff3c4'), 0, 0);
    return (
      goldEdge +
      brush(big[0], 55, 71, 76, big[1], 2.4) +
      [[22, 23], [88, 23], [22, 121], [88, 121]].map(([x, y]) => place(corner, x, y)).join('') // biome-ignore format: four corners
    );
  }
  const [character, colour, drawing] = flowerFaces[code];
  // The picture is a function, so it is built when its tile is asked for. The character goes on
  // last and lies over the picture.
  return goldEdge + group(drawing(), {}) + brush(character, 33, 36, 38, colour, 1.4);
}

// --- whole faces --------------------------------------------------------------------------------------------

/** What is painted on a tile, without its body. */
export function tileMarks(code: number): string {
  const value = code % 10;
  // Must be caught before the last line, as flowerTile has no entry for 41.
  if (code === 41) return redDragon();
  // The tests rise from suit to suit, and each relies on the lower ones having returned: 27 fails
  // this one and gives dotTile its value 7.
  if (code < 20) return characterTile(value);
  if (code < 30) return dotTile(value);
  if (code < 40) return bambooTile(value);
  return flowerTile(code);
}

/** The colours of a tile's back, light and dark. */
export const jadeBack = ['#4cc79b', '#128061'] as const;

/** A drawing of a tile lying face up, as the interface shows it. Without a code its back lies up. */
export function tileCard(code?: number, [light, dark]: readonly [string, string] = jadeBack): string {
  // Face up, two plates of one size lie 6 units apart, and the darker shows below as the edge of
  // the ivory. The marks are shrunk to 101.2 by 127.44 and moved by 4.4 and 3, which leaves 4.4
  // free on either side and ends them above the plate's lower edge at 132.
  const face =
    code === undefined
      ? rect(1, 1, 108, 131, 14, { fill: linear(light, dark) }) +
        rect(8, 8, 94, 117, 9, { fill: 'none', stroke: '#ffffff', strokeWidth: 2, opacity: 0.35 })
      : rect(1, 7, 108, 131, 14, { fill: linear('#d9ceb0', '#b5a47b') }) +
        rect(1, 1, 108, 131, 14, { fill: linear('#fffdf6', '#f5edd7') }) +
        rect(2, 2, 106, 129, 13, { fill: 'none', stroke: '#ffffff', strokeWidth: 2 }) +
        `<g transform="translate(4.4 3) scale(0.92 0.885)">${tileMarks(code)}</g>`;
  // The far side of the tile, in the material that the top does not show: ivory below a back, the
  // given colours below a face.
  const under = code === undefined ? linear('#e9dfc4', '#c9bb95') : linear(light, dark);
  // The far side is drawn first, down to 143, so the rest covers it but for a strip: 5 units below
  // a face, whose edge ends at 138, and 11 below a back, which ends at 132.
  return rect(1, 13, 108, 130, 15, { fill: under }) + face;
}
