/** The wood of the table's frame, and the floor of the tea house around it. Each is the texture of a model. */
import { type Drawings, drawing } from './sheet';
import { around, blur, circle, ellipse, group, linear, path, place, radial, rect } from './svg';

/** The packing tool repeats the outermost pixels, which brings every texture to a power of two. */
const size = 1020;

const times = (count: number, draw: (i: number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

/** Dark veins that run from left to right. */
const grain = (id: string, frequency: string, height: number, opacity: number) =>
  `<filter id="${id}" x="0" y="0" width="1" height="1">` +
  `<feTurbulence type="fractalNoise" baseFrequency="${frequency}" numOctaves="3" seed="11"/>` +
  '<feColorMatrix values="0 0 0 0 0.09  0 0 0 0 0.02  0 0 0 0 0.01  0 4.2 0 0 -1.75"/></filter>' +
  rect(0, 0, size, height, 0, { filter: `url(#${id})`, opacity });

// --- the frame: from its outside at the top to the cloth at the bottom ---------------------------------------

const rimHeight = 124;

const rim =
  rect(0, 0, size, rimHeight, 0, { fill: linear('#4a1c0e', ['#a5522a', 0.3], ['#8d3f1e', 0.8], '#5a2410') }) +
  grain('veins', '0.007 0.2', rimHeight, 0.72) +
  grain('pores', '0.12 0.9', rimHeight, 0.22) +
  rect(0, 91, size, 8, 0, { fill: '#2a0e06' }) +
  rect(0, 92.5, size, 5, 0, { fill: '#f3c766' });

export const rimSheet: Drawings = { rim: drawing(size, rimHeight, rim) };

// --- the right half of the floor, 180 units of the room wide and 300 deep ------------------------------------

const thread = { fill: 'none', stroke: '#d9a653' };
/** The far corner of the carpet. */
const carpet = { right: 128, far: 86 };

const planks =
  rect(0, 0, 180, 300, 0, { fill: '#1d0e07' }) +
  times(34 * 4, (i) => {
    const row = Math.floor(i / 4);
    const fill = ['#5d361f', '#52301b', '#684026', '#4a2917'][(row * 3 + i) % 4];
    return rect((i % 4) * 62 - ((row * 23) % 62), row * 9, 61.6, 8.6, 0, { fill });
  });

/** A band of square spirals, from the origin to the right. */
const fret = (count: number) =>
  path(
    times(count, (i) => `M${i * 8} 6 H${i * 8 + 8} V0 H${i * 8 + 2} V4 H${i * 8 + 6} V2 H${i * 8 + 4}`),
    { ...thread, strokeWidth: 0.8 },
  );

const rosette =
  around(8, ellipse(0, -3.4, 1.3, 2.2, { fill: '#c98a45' })) +
  circle(0, 0, 1.2, { fill: '#2d6a70' }) +
  path('M0 -11 L11 0 L0 11 L-11 0Z', { ...thread, strokeWidth: 0.45 });

function rug(): string {
  const { right, far } = carpet;
  const band = (inset: number, fill: string) => rect(-10, far + inset, right + 10 - inset, 260, 1, { fill });
  return (
    group(band(-1, '#000'), { filter: blur(1.2), opacity: 0.6 }) +
    band(0, '#b98a48') +
    band(1, '#1d3c4a') +
    band(11, '#b98a48') +
    band(12, '#7c1f1c') +
    place(fret(15), -3, far + 3) +
    place(fret(27), right - 3, far + 3, 1, 90) +
    group(
      times(50, (i) => place(rosette, (i % 5) * 22 + 16, far + 24 + Math.floor(i / 5) * 22)),
      { opacity: 0.6 },
    )
  );
}

const pool = (x: number, y: number, r: number, colour: string, opacity: number) =>
  circle(x, y, r, { fill: radial([0.5, 0.5, 0.5], [colour, 0, opacity], [colour, 1, 0]) });

const evening =
  rect(0, 0, 180, 300, 0, { fill: radial([0.42, 0.56, 0.7], ['#0b0503', 0.1, 0.3], ['#0b0503', 1, 0.7]) }) +
  pool(92, 165, 62, '#ffae58', 0.24) +
  pool(0, 300, 70, '#ffae58', 0.24) +
  // The shadows of the table and of a stand.
  rect(-20, 156, 88, 120, 10, { fill: '#050201', opacity: 0.72, filter: blur(7) }) +
  pool(76, 198, 17, '#050201', 0.7);

export const floorSheet: Drawings = {
  floor: drawing(
    size,
    size,
    group(planks + rug() + evening, { transform: `scale(${size / 180} ${size / 300})` }),
  ),
};
