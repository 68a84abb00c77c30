/** The texture of the modelled tiles: every face, and the colours of the body, in one picture. */
import { atlasSize, backCell, cellCorner, face, faceCodes, pitch } from '../src/table/models/tile-atlas';
import type { Shades } from './metal';
import { type Drawings, drawing } from './sheet';
import { linear, path, place, radial, rect } from './svg';
import { tileBacks } from './tileBacks';
import { tileMarks } from './tiles';

/** The packing tool repeats the outermost pixel of each side, which makes the texture whole. */
const edge = 1;

const ivory = '#fdf8ea';

const sheen = path('M8 22 Q8 8 22 8 H88 Q102 8 102 22 V30 Q50 34 8 62Z', {
  fill: linear(['#ffffff', 0, 0.24], ['#ffffff', 1, 0.03]),
});

/** Polished stone: lit from within, with the lamp's sheen on it. Seen from behind, the inlay is its mirror image. */
function stone({ light, middle, dark }: Shades, inlay = ''): string {
  const [left, top] = [(pitch.x - face.width) / 2, (pitch.y - face.height) / 2];
  const fill = radial([0.4, 0.35, 0.75], light, [middle, 0.6], dark);
  const back =
    rect(2, 2, face.width - 4, face.height - 4, 14, { fill }) +
    place(inlay, face.width / 2, face.height / 2) +
    sheen;
  return rect(0, 0, pitch.x, pitch.y, 0, { fill: middle }) + place(back, left, top);
}

const jade = stone({ light: '#5ad694', middle: '#2caf6e', dark: '#1f9a5e' });

/** Polished ivory: a sheen across the upper part, and warmer towards the edges, which parts a tile from the next. */
function polished(marks: string): string {
  const { width, height } = face;
  const [left, top] = [(width - pitch.x) / 2, (height - pitch.y) / 2];
  return (
    rect(left, top, pitch.x, pitch.y, 0, { fill: '#e9dfc6' }) +
    rect(2, 2, width - 4, height - 4, 14, { fill: linear('#ffffff', [ivory, 0.4], '#eee2c4') }) +
    place(marks, width * 0.035, height * 0.035, 0.93) +
    sheen
  );
}

function atlas(): string {
  const cells = faceCodes.map((code, cell) => {
    const [x, y] = cellCorner(cell);
    return place(polished(tileMarks(code)), x, y);
  });
  const [x, y] = cellCorner(backCell);
  const back = place(jade, x - (pitch.x - face.width) / 2, y - (pitch.y - face.height) / 2);
  return rect(0, 0, atlasSize, atlasSize, 0, { fill: ivory }) + place(cells.join('') + back, -edge, -edge);
}

export const tiles3d: Drawings = {
  tiles3d: drawing(atlasSize - edge * 2, atlasSize - edge * 2, atlas()),
};

/** The cell of the back alone, a sheet for each that is sold. */
export const tileBackSheets: Record<string, Drawings> = Object.fromEntries(
  Object.entries(tileBacks).map(([code, { shades, inlay }]) => [
    `tile-back-${code}`,
    { back: drawing(pitch.x - edge * 2, pitch.y - edge * 2, place(stone(shades, inlay), -edge, -edge)) },
  ]),
);
