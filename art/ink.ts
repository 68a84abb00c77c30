/** Marks of a drying brush, and of light, in shades of white: whoever shows them gives them their colour. */
import { thrown } from '../src/core/util/thrown';
import { type Drawings, drawing } from './sheet';
import { circle, ellipse, group, mask, path, radial, rect } from './svg';

/**
 * Draws brush strokes, splashes and specks of light as SVG text. Strokes and splashes take their
 * irregular sizes and places from a sequence of numbers started by a seed. Each call of next takes
 * the following number, so adding, removing or moving a call changes everything drawn after it.
 */
const white = { fill: '#ffffff' };
/** Of the hairs of a brush. */
const shades = ['#ffffff', '#f2f2f2', '#dedede', '#c9c9c9'];

/** A stroke from left to right that runs dry: its end falls apart into the hairs of the brush. */
function stroke(width: number, height: number, seed: number): string {
  const next = thrown(seed);
  const hairs = 46;
  const thick = (height * 0.7) / hairs;
  let drawn = '';
  let gaps = '';
  for (let i = 0; i < hairs; i++) {
    const share = i / (hairs - 1);
    const bow = Math.sin(share * Math.PI);
    const y = height * (0.15 + share * 0.7);
    // The bow is 0 at the outer hairs and 1 in the middle, so middle hairs start earlier and end
    // later, which rounds both ends. At a width of 720 an outer hair ends between 576 and 626, a
    // middle one between 662 and 713, still inside the drawing.
    const from = width * (0.05 - 0.035 * bow + next() * 0.025);
    const to = width * (0.8 + 0.12 * bow + next() * 0.07);
    const bend = height * 0.05;
    const line = `M${from.toFixed(1)} ${(y + bend).toFixed(1)} Q${(width * 0.45).toFixed(1)} ${(y - bend * 1.6).toFixed(1)} ${to.toFixed(1)} ${(y + bend * 0.2).toFixed(1)}`;
    drawn += path(line, {
      fill: 'none',
      stroke: shades[Math.floor(next() * shades.length)],
      strokeWidth: (thick * (1.5 + next() * 0.9)).toFixed(1),
      strokeLinecap: 'round',
    });
    // About half of the hairs leave a gap. In the mask black hides and white shows, so these lines
    // cut the right part of the stroke open, more or less deeply by their opacity.
    if (next() < 0.55) {
      const start = width * (0.45 + next() * 0.4);
      gaps += path(`M${start.toFixed(1)} ${y.toFixed(1)} H${width}`, {
        stroke: '#000000',
        strokeWidth: (thick * (0.3 + next() * 0.9)).toFixed(1),
        strokeLinecap: 'round',
        opacity: (0.35 + next() * 0.65).toFixed(2),
      });
    }
  }
  const paper = rect(0, 0, width, height, 0, white) + gaps;
  let drops = '';
  for (let i = 0; i < 16; i++) {
    // The cube favours small drops: 0.5 becomes 0.125.
    const r = height * (0.006 + next() ** 3 * 0.03);
    drops += circle(
      width * (0.06 + next() * 0.88),
      height * (next() < 0.5 ? 0.05 + next() * 0.07 : 0.88 + next() * 0.07),
      r,
      white,
    );
  }
  // The drops stay outside the mask, or the gaps would cut them too.
  return group(drawn, { mask: mask(paper) }) + drops;
}

/** A ring of splashes that flies apart. */
function splash(size: number, seed: number): string {
  const next = thrown(seed);
  const c = size / 2;
  let drops = '';
  for (let i = 0; i < 54; i++) {
    const angle = (i / 54) * 360 + next() * 5;
    const from = size * (0.27 + next() * 0.07);
    // The ellipse is centred this far beyond from, so its inner end stays on the ring however long
    // it is.
    const long = size * (0.01 + next() ** 2 * 0.13);
    const wide = size * (0.003 + next() ** 2 * 0.011);
    drops += group(ellipse(c + from + long, c, long, wide, white), {
      transform: `rotate(${angle} ${c} ${c})`,
    });
  }
  return drops;
}

/**
 * The round gradients reach opacity 0 at the rim, where the canvas ends, so no hard edge shows.
 */
export const ink: Drawings = {
  'ink/stroke': drawing(720, 190, stroke(720, 190, 21)),
  'ink/splash': drawing(300, 300, splash(300, 5)),
  'ink/strip': drawing(330, 96, stroke(330, 96, 3)),
  'dust/grain': drawing(
    24,
    24,
    circle(12, 12, 12, {
      fill: radial(
        [0.5, 0.5, 0.5],
        ['#ffffff', 0, 1],
        ['#ffffff', 0.28, 0.95],
        ['#ffffff', 0.42, 0.35],
        ['#ffffff', 1, 0],
      ),
    }),
  ),
  'dust/ring': drawing(
    128,
    128,
    circle(64, 64, 64, {
      fill: radial(
        [0.5, 0.5, 0.5],
        ['#ffffff', 0.55, 0],
        ['#ffffff', 0.88, 0.5],
        ['#ffffff', 0.93],
        ['#ffffff', 1, 0],
      ),
    }),
  ),
  'dust/flash': drawing(
    128,
    128,
    circle(64, 64, 64, {
      fill: radial(
        [0.5, 0.5, 0.5],
        ['#ffffff', 0, 1],
        ['#ffffff', 0.25, 0.62],
        ['#ffffff', 0.6, 0.16],
        ['#ffffff', 1, 0],
      ),
    }),
  ),
};
