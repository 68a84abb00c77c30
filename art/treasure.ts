/** What is won, paid and counted: golden beans, gems, tickets. */
import { gold } from './metal';
import { type Drawings, drawing } from './sheet';
import { circle, clip, ellipse, group, linear, linearAlong, path, place, radial } from './svg';

/** The golden bean, about 100 units wide, around its middle. */
export function bean(): string {
  const outline =
    'M-47 3 C-48 -22 -31 -35 -16 -33 C-6 -31.5 -5 -23 2 -23 C9 -23 12 -32 23 -32 C38 -31 49 -17 47 3 C45 26 25 37 0 37 C-25 37 -46 27 -47 3Z';
  return place(
    path(outline, { fill: '#8d4f0c', transform: 'translate(-1 4.5)' }) +
      path(outline, {
        fill: radial([0.32, 0.24, 0.9], ['#fff8c4', 0], ['#ffd84e', 0.28], ['#f7a71d', 0.66], ['#c4670a', 1]),
        stroke: linear('#fff2ad', '#a8590b'),
        strokeWidth: 2.5,
      }) +
      path('M2 -20 C1 -11 4 -6 9 -2', {
        fill: 'none',
        stroke: '#b4600c',
        strokeWidth: 4.5,
        strokeLinecap: 'round',
        opacity: 0.8,
      }) +
      path('M5.5 -17 C5.5 -11 8 -8 12 -5', {
        fill: 'none',
        stroke: '#fff0a8',
        strokeWidth: 2,
        strokeLinecap: 'round',
      }) +
      ellipse(-24, -18, 12, 6.5, { fill: '#ffffff', opacity: 0.92, transform: 'rotate(-28 -24 -18)' }) +
      ellipse(27, -21, 7, 3.6, { fill: '#ffffff', opacity: 0.75, transform: 'rotate(14 27 -21)' }) +
      path('M-33 19 C-17 31 15 32 33 17', {
        fill: 'none',
        stroke: '#ffe58a',
        strokeWidth: 3.5,
        strokeLinecap: 'round',
        opacity: 0.65,
      }),
    0,
    0,
    1.02,
    -14,
  );
}

/** A cut gem, about 100 units wide, around its middle. */
export function gem(): string {
  const outline = 'M-29 -38 H29 L48 -11 L0 42 L-48 -11Z';
  return (
    path(outline, {
      fill: '#123f6e',
      transform: 'translate(0 4)',
      stroke: '#123f6e',
      strokeWidth: 4,
      strokeLinejoin: 'round',
    }) +
    path(outline, { fill: '#3fb2ee', stroke: '#1a6fb4', strokeWidth: 4, strokeLinejoin: 'round' }) +
    path('M-29 -38 H29 L18 -11 H-18Z', { fill: linear('#e2fbff', '#8fe0ff') }) +
    path('M-29 -38 L-18 -11 H-48Z', { fill: linearAlong([0, 0, 1, 1], '#a5ecff', '#52bdf4') }) +
    path('M29 -38 L18 -11 H48Z', { fill: linearAlong([1, 0, 0, 1], '#6fcdf8', '#2d94dc') }) +
    path('M-48 -11 H-18 L0 42Z', { fill: linear('#57bff5', '#2789d3') }) +
    path('M-18 -11 H18 L0 42Z', { fill: linear('#a7ebff', '#3fa5e6') }) +
    path('M48 -11 H18 L0 42Z', { fill: linear('#2f93dc', '#1b66b0') }) +
    path('M-25 -34 H6 L-2 -26 H-20Z', { fill: '#ffffff', opacity: 0.85 }) +
    sparkle(26, -24, 13)
  );
}

/** A golden ingot, about 120 wide. */
export function ingot(): string {
  return (
    path('M-58 -14 C-40 4 40 4 58 -14 C58 22 40 38 0 38 C-40 38 -58 22 -58 -14Z', {
      fill: linearAlong([0, 0, 1, 1], '#ffe27a', '#f0a426', '#a85f0c'),
      stroke: '#8a4f0c',
      strokeWidth: 2.5,
    }) +
    ellipse(0, -8, 34, 20, { fill: linear('#fff3b8', '#f3b63c'), stroke: '#c07a14', strokeWidth: 2 }) +
    path('M-48 2 C-40 20 -24 28 -6 30', {
      fill: 'none',
      stroke: '#fff6cf',
      strokeWidth: 4,
      strokeLinecap: 'round',
      opacity: 0.8,
    })
  );
}

/** A four-pointed glint. */
export function sparkle(x: number, y: number, r: number, fill = '#ffffff'): string {
  const q = r * 0.16;
  return path(
    `M${x} ${y - r} Q${x + q} ${y - q} ${x + r} ${y} Q${x + q} ${y + q} ${x} ${y + r} Q${x - q} ${y + q} ${x - r} ${y} Q${x - q} ${y - q} ${x} ${y - r}Z`,
    { fill },
  );
}

/** A heap of things around the middle of 180 × 150; `size` 0 is a single one, 6 the highest. */
export function heap(thing: string, size: number): string {
  const rows: [y: number, number: number, scale: number][] = [
    [[0, 1, 1.15]],
    [[14, 2, 0.85], [-24, 1, 0.85]],
    [[24, 3, 0.66], [-4, 2, 0.66], [-32, 1, 0.66]],
    [[32, 4, 0.56], [10, 3, 0.56], [-12, 2, 0.56], [-34, 1, 0.56]],
    [[38, 5, 0.5], [18, 4, 0.5], [-2, 3, 0.5], [-22, 2, 0.5], [-42, 1, 0.5]],
    [[42, 6, 0.46], [24, 5, 0.46], [6, 5, 0.46], [-12, 4, 0.46], [-30, 3, 0.46], [-47, 1, 0.46]],
    [[46, 7, 0.42], [30, 6, 0.42], [14, 6, 0.42], [-2, 5, 0.42], [-18, 4, 0.42], [-34, 3, 0.42], [-49, 2, 0.42]],
  ][size] as [number, number, number][]; // biome-ignore format: one heap a line
  return [...rows]
    .reverse()
    .flatMap(([y, number, scale], row) =>
      Array.from({ length: number }, (_, i) => {
        const wide = Math.min(scale * 92, 150 / number);
        const turn = ((i * 47 + row * 31) % 34) - 17;
        return place(thing, 90 + (i - (number - 1) / 2) * wide, 78 + y + ((i * 5) % 7), scale, turn);
      }),
    )
    .join('');
}

/** A disc that shows one thing, as a coin. */
export function coin(mark: string): string {
  return (
    circle(0, 3, 46, { fill: '#8d4f0c' }) +
    circle(0, 0, 46, { fill: gold }) +
    circle(0, 0, 37, { fill: linear('#e79a1e', '#ffd768') }) +
    group(mark, { clipPath: clip(circle(0, 0, 37, {})) })
  );
}

export const treasure: Drawings = {
  bean: drawing(64, 64, place(bean(), 32, 31, 0.6)),
  gem: drawing(64, 64, place(gem(), 32, 31, 0.6)),
};
