/** What beans and diamonds are sold in, each in 180 × 150 and filled with the thing that it is given. */
import { gold, type Shades } from './metal';
import { blur, circle, ellipse, linear, linearAlong, path, place, radial, rect, word } from './svg';
import { sparkle } from './treasure';

/**
 * Three tones of one colour: silk blends them over the body of a vessel, and the dark one also
 * paints the inside of an opening or an outline.
 */
export const crimson: Shades = { light: '#ff7d5e', middle: '#cf2f24', dark: '#6d1210' };
export const violet: Shades = { light: '#c19bff', middle: '#7a4bd0', dark: '#34186e' };
export const emerald: Shades = { light: '#7fe0b8', middle: '#2a9a74', dark: '#0a4635' };

const silk = ({ light, middle, dark }: Shades) => radial([0.36, 0.3, 0.85], light, [middle, 0.45], dark);

/** Rows of things from the back to the front, each row `[y, count]`. */
function mound(thing: string, scale: number, rows: number[][]): string {
  // Later rows cover earlier ones, so callers must list them from the top down, with y rising.
  return rows
    .flatMap(([y, count], row) =>
      Array.from({ length: count }, (_, i) => {
        // Centres the row on 90. Things about 100 wide stand 74 apart before scaling and so
        // overlap: at scale 0.38 three of them stand at 61.88, 90 and 118.12.
        const x = 90 + (i - (count - 1) / 2) * scale * 74;
        // Drops a thing by 0 to 5 units and turns it by -25 to 24 degrees, worked out from i and
        // row, so the heap looks loose yet comes out the same each time. For i 1 in row 1 that is
        // 2 units and 3 degrees.
        return place(thing, x, y + ((i * 5 + row * 3) % 6), scale, ((i * 47 + row * 31) % 50) - 25);
      }),
    )
    .join('');
}

/**
 * Bowl, coffer and basin draw it before their mound, so that it glows from behind the heap.
 */
const halo = ellipse(90, 58, 58, 32, { fill: '#fff3b8', opacity: 0.75, filter: blur(9) });

/**
 * Painted last by pouch and coffer, so that the two things lie in front of the vessel.
 */
const spilt = (thing: string, scale: number) =>
  place(thing, 26, 128, scale, -20) + place(thing, 154, 129, scale, 24);

/** A purse of silk, drawn shut below its brim. */
export function pouch(thing: string, paint: Shades): string {
  const edge = { stroke: paint.dark, strokeWidth: 2, strokeLinejoin: 'round' };
  // The dark mouth comes first, then the things, then the silk and the brim, which hide the lower
  // part of the heap and make it stand inside. The gold band, the tassel and the medal have to
  // follow the silk.
  return (
    ellipse(90, 42, 42, 12, { fill: paint.dark }) +
    mound(thing, 0.36, [
      [20, 2],
      [33, 3],
    ]) + // biome-ignore format: rows
    path('M66 64 C30 80 26 142 66 143 H114 C154 142 150 80 114 64Z', { fill: silk(paint), ...edge }) +
    path('M47 41 Q58 54 70 48 Q80 58 90 51 Q100 58 110 48 Q122 54 133 41 Q128 60 114 68 H66 Q52 60 47 41Z', {
      fill: linear(paint.light, paint.middle),
      ...edge,
    }) +
    rect(62, 63, 56, 8, 4, { fill: gold }) +
    path('M112 68 C128 70 134 80 132 94', { fill: 'none', stroke: '#f3c455', strokeWidth: 3 }) +
    path('M132 90 L138 110 H126Z', { fill: gold }) +
    circle(88, 107, 22, { fill: gold }) +
    circle(88, 107, 18.5, { fill: paint.dark }) +
    word('福', 88, 107, 28, 'brush', { fill: '#ffe08a' }) +
    spilt(thing, 0.32)
  );
}

/** A bowl on a foot, heaped. */
export function bowl(thing: string, paint: Shades): string {
  // The ellipse is the far rim and the inside. The wall, painted after the heap, covers the lower
  // part of its last row and the top of the foot; the gold lip follows the same curve as the upper
  // edge of the wall.
  return (
    halo +
    ellipse(90, 78, 72, 14, { fill: paint.dark, stroke: gold, strokeWidth: 4 }) +
    mound(thing, 0.38, [
      [22, 1],
      [37, 3],
      [53, 4],
      [69, 5],
    ]) + // biome-ignore format: rows
    path('M66 126 H114 L122 143 H58Z', { fill: gold, stroke: '#8a5a16', strokeWidth: 1.5 }) +
    path('M18 79 C40 95 140 95 162 79 C158 118 124 132 90 132 C56 132 22 118 18 79Z', { fill: silk(paint) }) +
    path('M18 79 C40 95 140 95 162 79', {
      fill: 'none',
      stroke: gold,
      strokeWidth: 6,
      strokeLinecap: 'round',
    }) +
    path('M46 108 q8 -10 16 2 q8 10 14 2 q14 -16 28 0 q6 8 14 -2 q8 -12 16 -2', {
      fill: 'none',
      stroke: '#ffe08a',
      strokeWidth: 2.6,
      strokeLinecap: 'round',
    })
  );
}

/** An open chest with golden bands. */
export function coffer(thing: string, paint: Shades): string {
  // The raised lid goes behind everything, even the halo. The front, from y 80 down, covers the
  // lower half of the last row, whose middles lie between 75 and 80.
  return (
    path('M30 62 C24 -6 156 -6 150 62Z', {
      fill: linear(paint.middle, paint.dark),
      stroke: gold,
      strokeWidth: 5,
    }) +
    halo +
    mound(thing, 0.34, [
      [34, 2],
      [48, 4],
      [62, 5],
      [75, 5],
    ]) + // biome-ignore format: rows
    rect(22, 82, 136, 60, 8, { fill: silk(paint), stroke: paint.dark, strokeWidth: 2 }) +
    [36, 130].map((x) => rect(x, 82, 14, 60, 2, { fill: gold })).join('') +
    rect(19, 80, 142, 10, 4, { fill: gold }) +
    path('M76 84 H104 V106 L90 118 L76 106Z', { fill: gold, stroke: '#8a5a16', strokeWidth: 1.5 }) +
    circle(90, 99, 5, { fill: paint.dark }) +
    spilt(thing, 0.34)
  );
}

/** The golden basin that never runs empty. */
export function basin(thing: string): string {
  const metal = linearAlong([0, 0, 1, 0.6], '#fff1bd', ['#f3c455', 0.3], ['#b97a1e', 0.8], '#e0a840');
  const edge = { stroke: '#7a4a0c', strokeWidth: 2, strokeLinejoin: 'round' };
  // Handles and legs come before the lip and the body, which cover the places where they join. The
  // red square of 32 is turned by 45 degrees into a lozenge, with its character on the same
  // middle, 90, 114.
  return (
    halo +
    [14, 166].map((x) => circle(x, 100, 9, { fill: 'none', stroke: gold, strokeWidth: 5 })).join('') +
    mound(thing, 0.34, [
      [15, 1],
      [28, 3],
      [42, 4],
      [56, 5],
      [70, 6],
    ]) + // biome-ignore format: rows
    path('M42 124 L34 145 H54 L66 130Z M138 124 L146 145 H126 L114 130Z', { fill: metal, ...edge }) +
    path('M22 88 C6 120 44 138 90 138 C136 138 174 120 158 88Z', { fill: metal, ...edge }) +
    rect(11, 79, 158, 13, 6.5, { fill: gold, ...edge }) +
    place(
      rect(-16, -16, 32, 32, 4, { fill: linear('#f2493c', '#a01a16'), stroke: '#fff0c0', strokeWidth: 2 }),
      90,
      114,
      1,
      45,
    ) +
    word('宝', 90, 114, 25, 'brush', { fill: '#ffe9a8' }) +
    [50, 130].map((x) => circle(x, 110, 6, { fill: linear('#9cf0cd', '#14694f'), ...edge })).join('') +
    sparkle(32, 34, 12, '#fffbe9') +
    sparkle(150, 26, 9, '#fffbe9')
  );
}
