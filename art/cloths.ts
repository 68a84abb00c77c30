/** The cloths of the table, and what stands in its middle. Each is the texture of a model. */
import { type Drawings, drawing } from './sheet';
import { blur, circle, group, linear, path, place, radial, rect, shadow, word } from './svg';

/** The packing tool repeats the outermost pixels, which brings every texture to a power of two. */
const size = 1020;

const line = (d: string, stroke: string, strokeWidth: number, opacity = 1) =>
  path(d, { fill: 'none', stroke, strokeWidth, opacity, strokeLinecap: 'round', strokeLinejoin: 'round' });

/** A lucky cloud of three curls with a trailing end, about 120 wide. */
const cloud =
  'M-58 22 H44 M-40 22 C-60 22 -62 -4 -42 -5 C-28 -5 -26 12 -38 12 C-44 12 -45 5 -40 4' +
  ' M-44 -5 C-46 -34 -6 -40 -2 -14 C0 2 -22 4 -22 -8 C-22 -15 -13 -16 -12 -10' +
  ' M-4 -20 C6 -40 38 -32 36 -8 C35 6 16 7 17 -5 C18 -12 26 -11 26 -6' +
  ' M36 -4 C48 -10 56 0 50 9 M44 22 C58 22 70 16 82 20';

/** Roof tiles seen from the front: rows of arches. */
function roofs(colour: string): string {
  const rows: string[] = [];
  for (let row = 0; row * 34 < size + 40; row++) {
    let d = '';
    for (let x = row % 2 ? -34 : 0; x < size + 40; x += 68) {
      for (const r of [32, 23, 14]) d += `M${x - r} ${row * 34} A${r} ${r} 0 0 1 ${x + r} ${row * 34} `;
    }
    rows.push(line(d, colour, 2.6, 0.2));
  }
  return rows.join('');
}

function clouds(colour: string): string {
  let drawn = '';
  for (let row = 0; row < 8; row++) {
    for (let column = 0; column < 5; column++) {
      const x = column * 220 + (row % 2 ? 160 : 50);
      drawn += place(line(cloud, colour, 4.5), x, row * 136 + 40, 0.92);
    }
  }
  return group(drawn, { opacity: 0.1 });
}

/** The middle of a square border with notched corners, `at` from the edge. */
function notched(at: number, notch: number): string {
  const a = at;
  const b = size - at;
  return (
    `M${a + notch} ${a} H${b - notch} V${a + notch} H${b} V${b - notch} H${b - notch} V${b} ` +
    `H${a + notch} V${b - notch} H${a} V${a + notch} H${a + notch}Z`
  );
}

/** Short fibres that stand up here and lie down there. */
const fibres =
  '<filter id="fibres" x="0" y="0" width="1" height="1">' +
  '<feTurbulence type="fractalNoise" baseFrequency="0.55 0.7" numOctaves="2" seed="5"/>' +
  '<feColorMatrix values="0 0 0 0 0  0 0 0 0 0  0 0 0 0 0  0 2.4 0 0 -0.95"/></filter>' +
  rect(0, 0, size, size, 0, { filter: 'url(#fibres)', opacity: 0.3 });

function cloth(
  colours: { light: string; middle: string; dark: string; gold: string },
  pattern: string,
): string {
  const { light, middle, dark, gold } = colours;
  return (
    rect(0, 0, size, size, 0, { fill: radial([0.5, 0.5, 0.72], [light, 0], [middle, 0.55], [dark, 1]) }) +
    pattern +
    fibres +
    line(notched(26, 40), gold, 3, 0.7) +
    line(notched(35, 40), gold, 1.4, 0.55)
  );
}

/** Drawn as SVG, by code. */
export const cloths: Record<number, string> = {
  4101: cloth({ light: '#177c8c', middle: '#0f5f74', dark: '#083c52', gold: '#d9b566' }, clouds('#9fdfe3')),
  4102: cloth({ light: '#6d55a3', middle: '#4c3a80', dark: '#2c2056', gold: '#e0c07a' }, clouds('#d8c8ff')),
  4103: cloth({ light: '#b0392f', middle: '#8c2522', dark: '#561213', gold: '#e8bf6a' }, roofs('#ffc9a0')),
};

export const clothSheets: Record<string, Drawings> = Object.fromEntries(
  Object.entries(cloths).map(([code, svg]) => [`cloth-${code}`, { cloth: drawing(size, size, svg) }]),
);

// --- the compass: 508 units square, once dark and once with all its lights on ------------------------------

const compassSize = 508;
const winds = ['东', '南', '西', '北'];

/** A field between the glass in the middle and the edge, for the wind that faces the player. */
const field = 'M-114 122 L114 122 L200 208 Q196 226 172 226 H-172 Q-196 226 -200 208Z';

function fields(draw: (wind: string) => string): string {
  return place(
    winds.map((wind, i) => place(draw(wind), 0, 0, 1, -90 * i)).join(''),
    compassSize / 2,
    compassSize / 2,
  );
}

function darkCompass(): string {
  return (
    rect(0, 0, compassSize, compassSize, 0, { fill: radial([0.5, 0.5, 0.75], '#3a2018', '#190b08') }) +
    rect(14, 14, 480, 480, 86, {
      fill: 'none',
      stroke: linear('#ffe7a3', '#a86a17', '#e9b84f'),
      strokeWidth: 10,
    }) +
    fields(
      (wind) =>
        path(field, { fill: linear('#2a1510', '#3b2018'), stroke: '#8a5a24', strokeWidth: 2.5 }) +
        word(wind, 0, 174, 104, 'brush', { fill: '#d2a45c', stroke: '#d2a45c', strokeWidth: 2 }),
    ) +
    rect(138, 138, 232, 232, 46, { fill: linear('#a86a17', '#ffe7a3', '#a86a17') }) +
    rect(145, 145, 218, 218, 40, { fill: radial([0.5, 0.4, 0.7], '#241a18', '#060404') })
  );
}

function litCompass(): string {
  return fields(
    (wind) =>
      path(field, { fill: '#ff9a1f', filter: blur(9), opacity: 0.9 }) +
      path(field, { fill: linear('#fff0a8', '#ffb42e'), stroke: '#fff0b8', strokeWidth: 3 }) +
      word(wind, 0, 174, 104, 'brush', { fill: '#5c1408', stroke: '#5c1408', strokeWidth: 4 }),
  );
}

// --- dice: six faces in two rows, 170 units each -----------------------------------------------------------

const dieFace = 170;
const pipSpots: Record<number, [x: number, y: number][]> = {
  1: [[0, 0]],
  2: [[-1, -1], [1, 1]], // biome-ignore format: a face a line
  3: [[-1, -1], [0, 0], [1, 1]], // biome-ignore format: a face a line
  4: [[-1, -1], [1, -1], [-1, 1], [1, 1]], // biome-ignore format: a face a line
  5: [[-1, -1], [1, -1], [0, 0], [-1, 1], [1, 1]], // biome-ignore format: a face a line
  6: [[-1, -1], [1, -1], [-1, 0], [1, 0], [-1, 1], [1, 1]], // biome-ignore format: a face a line
};

function die(value: number): string {
  const isRed = value === 1 || value === 4;
  const r = value === 1 ? 36 : 19;
  const pip = (x: number, y: number) =>
    circle(x, y + 2.5, r, { fill: '#ffffff' }) +
    circle(x, y, r, { fill: isRed ? linear('#8e1410', '#d8301f') : linear('#0d1c33', '#25426c') });
  return (
    rect(0, 0, dieFace, dieFace, 0, { fill: '#fdf8ea' }) +
    pipSpots[value].map(([x, y]) => pip(dieFace / 2 + x * 41, dieFace / 2 + y * 41)).join('')
  );
}

function furniture(): string {
  const dice = [1, 2, 3, 4, 5, 6].map((value, i) =>
    place(die(value), (i % 3) * dieFace, Math.floor(i / 3) * dieFace),
  );
  return place(darkCompass(), 0, 0) + place(litCompass(), 512, 0) + place(dice.join(''), 0, 512) + arrow();
}

/** Points up; for the giver of a claimed tile. */
function arrow(): string {
  return place(
    path('M0 -92 L78 -4 H34 V84 Q34 92 26 92 H-26 Q-34 92 -34 84 V-4 H-78Z', {
      fill: linear('#fff0b0', '#f5a623'),
      stroke: '#8a4a08',
      strokeWidth: 8,
      strokeLinejoin: 'round',
      filter: shadow(3, 3),
    }),
    640,
    640,
  );
}

/** Compass, lights, dice and arrow on one texture, `furniture` in the table's models says where. */
export const furnitureSheet: Drawings = { furniture: drawing(size, size, furniture()) };
