/** The lit backdrops before which an offer shows its picture, and what those pictures share. */
import { corners, gold, type Shades } from './metal';
import { type Drawing, type Drawings, drawing } from './sheet';
import { around, circle, clip, group, linear, path, place, radial, rect, shadow } from './svg';
import { bean, sparkle } from './treasure';

/**
 * Each key becomes a picture name, so red yields poster/red; a new entry is all a new poster
 * needs.
 */
const themes: Record<string, Shades> = {
  red: { light: '#ffb066', middle: '#c2352a', dark: '#560f12' },
  jade: { light: '#c6f5b8', middle: '#1f8a68', dark: '#06382c' },
  blue: { light: '#bfe6ff', middle: '#2a68ac', dark: '#101f4a' },
  plum: { light: '#ffc9a8', middle: '#8a3590', dark: '#2c0f45' },
};

/** Waves as on a robe's hem, along the lower edge. */
function waves({ middle, dark }: Shades): string {
  // Circles of radius 34, 24 and 14 around one point, largest first; each is filled, so a smaller
  // one covers the middle of the last and only rings remain.
  const wave = (x: number, y: number) =>
    [34, 24, 14].map((r) => circle(x, y, r, { fill: dark, stroke: middle, strokeWidth: 2.5 })).join('');
  // Six scales 66 apart, a little less than their width of 68, so neighbours meet without a gap.
  const row = (from: number, y: number) => [0, 1, 2, 3, 4, 5].map((i) => wave(from + i * 66, y)).join('');
  // The lower row is shifted by half a step, 33, and painted second, so it covers the upper row's
  // feet. Both overrun the card and rely on the clip in backdrop().
  return row(0, 408) + row(33, 430);
}

/**
 * The gold frame is simply a larger rectangle left showing for 5 units around the clipped inside.
 * Rays of 330 reach past the farthest corner, about 280 from the centre of light, and are cut
 * there too.
 */
function backdrop(theme: Shades): string {
  const { light, middle, dark } = theme;
  const ray = path('M0 0 L-24 -330 H24Z', { fill: linear(['#fff3c4', 0, 0], ['#fff3c4', 1, 0.34]) });
  return (
    rect(5, 4, 330, 430, 24, { fill: gold, filter: shadow(2, 2, '#4a2a10', 0.45) }) +
    group(
      rect(0, 0, 340, 440, 0, { fill: linear(dark, middle, dark) }) +
        circle(170, 200, 220, { fill: radial([0.5, 0.5, 0.5], [light, 0, 0.95], [light, 1, 0]) }) +
        place(around(14, ray), 170, 200) +
        waves(theme),
      { clipPath: clip(rect(10, 9, 320, 420, 19, {})) },
    ) +
    group(corners(22, 21, 296, 396, 26, '#ffe7a3'), { opacity: 0.7 })
  );
}

export const posters: Drawings = Object.fromEntries(
  Object.entries(themes).map(([name, theme]) => [`poster/${name}`, drawing(340, 442, backdrop(theme))]),
);

/** A picture for a poster, drawn around its middle within 150 units to each side. */
export const subject = (svg: string): Drawing =>
  drawing(
    320,
    320,
    place(
      group(svg, { filter: shadow(5, 5, '#1a0d06', 0.5) }) +
        sparkle(-122, -96, 15, '#fffbe9') +
        sparkle(124, -58, 11, '#fffbe9') +
        sparkle(96, -128, 17, '#fffbe9'),
      160,
      158,
    ),
  );

/** Beans that lie or fly about. */
export const strewn = (scale: number, ...spots: Array<[x: number, y: number]>): string =>
  spots.map(([x, y], i) => place(bean(), x, y, scale, ((i * 47) % 70) - 35)).join('');

export const lacquer = linear('#f0604a', '#c22a20', '#84140f');
