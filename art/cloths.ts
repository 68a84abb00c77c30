/** The cloths of the table, and what stands in its middle. Each is the texture of a model. */
import { type Drawings, drawing } from './sheet';
import { blur, circle, ellipse, group, linear, path, place, radial, rect, shadow, word } from './svg';

/** The packing tool repeats the outermost pixels, which brings every texture to a power of two. */
const size = 1020;
const half = size / 2;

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
  return group(drawn, { opacity: 0.16 });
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
    line(notched(42, 46), gold, 4, 0.75) +
    line(notched(56, 46), gold, 1.8, 0.6) +
    circle(half, half, 112, { fill: 'none', stroke: gold, strokeWidth: 3, opacity: 0.55 }) +
    circle(half, half, 121, { fill: 'none', stroke: gold, strokeWidth: 1.4, opacity: 0.45 })
  );
}

const cloths = {
  4101: cloth({ light: '#2a8a6c', middle: '#1c6b54', dark: '#0f4a3c', gold: '#d9b566' }, clouds('#9fe3c4')),
  4102: cloth({ light: '#6d55a3', middle: '#4c3a80', dark: '#2c2056', gold: '#e0c07a' }, clouds('#d8c8ff')),
  4103: cloth({ light: '#b0392f', middle: '#8c2522', dark: '#561213', gold: '#e8bf6a' }, roofs('#ffc9a0')),
};

export const clothSheets: Record<string, Drawings> = Object.fromEntries(
  Object.entries(cloths).map(([code, svg]) => [`cloth-${code}`, { cloth: drawing(size, size, svg) }]),
);

// --- the floor of the tea house below the table ------------------------------------------------------------

function floor(): string {
  const plank = size / 12;
  let drawn = rect(0, 0, size, size, 0, { fill: '#3a2114' });
  for (let row = 0; row < 12; row++) {
    const y = row * plank;
    for (let piece = 0; piece < 4; piece++) {
      const x = ((row * 0.37 + piece * 0.31) % 1.24) * size - size * 0.12;
      const shade = ['#4a2b1a', '#432616', '#52311e', '#3d2214'][(row * 3 + piece) % 4];
      drawn += rect(x, y, size * 0.31 - 2, plank - 2.5, 1, { fill: linear(shade, '#341c10') });
      for (const vein of [0.25, 0.45, 0.7]) {
        const at = y + plank * vein;
        const bow = 5 * Math.sin(row * 2 + piece + vein * 9);
        drawn += line(
          `M${x + 8} ${at} q${size * 0.07} ${bow} ${size * 0.14} 0 t${size * 0.14} 0`,
          '#23110a',
          1.4,
          0.45,
        );
      }
    }
  }
  const lantern = (x: number, y: number, r: number, opacity: number) =>
    ellipse(x, y, r, r * 0.8, {
      fill: radial([0.5, 0.5, 0.5], ['#ffb765', 0, 0.75], ['#ff9a3c', 1, 0]),
      opacity,
    });
  return (
    drawn +
    rect(0, 0, size, size, 0, {
      fill: radial([0.5, 0.5, 0.62], ['#0b0503', 0, 0.86], ['#0b0503', 0.45, 0.6], ['#080302', 1, 0.93]),
    }) +
    lantern(235, 470, 190, 0.42) +
    lantern(785, 470, 190, 0.42) +
    lantern(510, 230, 230, 0.2)
  );
}

export const floorSheet: Drawings = { floor: drawing(size, size, floor()) };

// --- the compass: 508 units square, once dark and once with all its lights on ------------------------------

const compassSize = 508;
const winds = ['东', '南', '西', '北'];

/** A field between the glass in the middle and the edge, for the wind that faces the player. */
const field = 'M-112 122 L112 122 L178 200 Q182 214 168 214 H-168 Q-182 214 -178 200Z';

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
    rect(16, 16, 476, 476, 78, {
      fill: 'none',
      stroke: linear('#ffe7a3', '#a86a17', '#e9b84f'),
      strokeWidth: 7,
    }) +
    fields(
      (wind) =>
        path(field, { fill: linear('#2a1510', '#3b2018'), stroke: '#8a5a24', strokeWidth: 2.5 }) +
        word(wind, 0, 169, 76, 'brush', { fill: '#b88a46' }),
    ) +
    rect(138, 138, 232, 232, 46, { fill: linear('#a86a17', '#ffe7a3', '#a86a17') }) +
    rect(145, 145, 218, 218, 40, { fill: radial([0.5, 0.4, 0.7], '#241a18', '#060404') })
  );
}

function litCompass(): string {
  return fields(
    (wind) =>
      path(field, { fill: '#ff9a1f', filter: blur(9), opacity: 0.9 }) +
      path(field, { fill: linear('#ffd36a', '#ff8a1c'), stroke: '#fff0b8', strokeWidth: 3 }) +
      word(wind, 0, 169, 80, 'brush', { fill: '#5c1408', stroke: '#5c1408', strokeWidth: 2 }),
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
