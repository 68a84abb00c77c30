/** Materials that many drawings share: gold, wood, paper, jade, glass. */
import { colours } from '../src/core/ui/kit/colours';
import { linear, path, rect } from './svg';

/** One colour in light, as it is, and in shadow. */
export interface Shades {
  light: string;
  middle: string;
  dark: string;
}

export const gold = linear(['#fff1bd', 0], ['#f3c455', 0.3], ['#b97a1e', 0.72], ['#ecc268', 1]);
export const wood = linear([colours.woodLight, 0], [colours.wood, 0.35], [colours.woodDeep, 1]);
export const paper = linear('#fff9ea', colours.paper, colours.paperShade);
export const jade = linear(['#58c79e', 0], [colours.jade, 0.45], [colours.jadeDeep, 1]);
export const glass = linear(['#2a1c16', 0, 0.82], ['#120b09', 1, 0.82]);

/** The frame line of a box whose corners are cut inwards. */
export function notched(x: number, y: number, width: number, height: number, notch: number): string {
  const r = x + width;
  const b = y + height;
  const arc = `A${notch} ${notch} 0 0 0`;
  return (
    `M${x + notch} ${y} H${r - notch} ${arc} ${r} ${y + notch} V${b - notch} ${arc} ${r - notch} ${b} ` +
    `H${x + notch} ${arc} ${x} ${b - notch} V${y + notch} ${arc} ${x + notch} ${y}Z`
  );
}

/** A meander in the four corners of a box, open towards its middle. */
export function corners(
  x: number,
  y: number,
  width: number,
  height: number,
  size: number,
  stroke: string,
): string {
  const s = size / 4;
  const line = `M0 ${s * 4} V0 H${s * 4} V${s * 2} H${s * 2} V${s * 3.1} H${s * 3.1}`;
  const at = (dx: number, dy: number, flipX: number, flipY: number) =>
    `<g transform="translate(${dx} ${dy}) scale(${flipX} ${flipY})">${path(line, {
      fill: 'none',
      stroke,
      strokeWidth: size / 11,
      strokeLinejoin: 'round',
      strokeLinecap: 'round',
    })}</g>`;
  return (
    at(x, y, 1, 1) + at(x + width, y, -1, 1) + at(x, y + height, 1, -1) + at(x + width, y + height, -1, -1)
  );
}

/** A box with a thin line around it. */
export function edged(
  x: number,
  y: number,
  width: number,
  height: number,
  r: number,
  fill: string,
  stroke: string,
  strokeWidth = 2,
): string {
  const half = strokeWidth / 2;
  return rect(x + half, y + half, width - strokeWidth, height - strokeWidth, r - half, {
    fill,
    stroke,
    strokeWidth,
  });
}
