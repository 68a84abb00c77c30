/** The texture of the modelled tiles: every face, and the colours of the body, in one picture. */
import { atlasSize, backCell, cellCorner, face, faceCodes, pitch } from '../src/table/models/tile-atlas';
import { type Drawings, drawing } from './sheet';
import { blur, clip, ellipse, group, linear, place, rect } from './svg';
import { jadeBack, tileMarks } from './tiles';

/** The packing tool repeats the outermost pixel of each side, which makes the texture whole. */
const edge = 1;

const ivory = '#fdf8ea';

/** Polished stone: clouds of light and dark in the green. */
function jade(): string {
  const [light, dark] = jadeBack;
  const cloud = (x: number, y: number, rx: number, ry: number, fill: string, opacity: number) =>
    ellipse(x, y, rx, ry, { fill, opacity });
  const stone =
    rect(0, 0, pitch.x, pitch.y, 0, { fill: linear('#2fae80', '#1d9069') }) +
    group(
      cloud(34, 40, 42, 18, light, 0.5) +
        cloud(98, 84, 38, 22, light, 0.35) +
        cloud(40, 128, 46, 16, light, 0.4) +
        cloud(92, 26, 34, 12, dark, 0.35) +
        cloud(26, 86, 30, 14, dark, 0.4) +
        cloud(96, 142, 40, 14, dark, 0.35),
      { filter: blur(9) },
    );
  return group(stone, { clipPath: clip(rect(0, 0, pitch.x, pitch.y, 0, {})) });
}

function atlas(): string {
  const cells = faceCodes.map((code, cell) => {
    const [x, y] = cellCorner(cell);
    return place(tileMarks(code), x, y);
  });
  const [x, y] = cellCorner(backCell);
  const back = place(jade(), x - (pitch.x - face.width) / 2, y - (pitch.y - face.height) / 2);
  return rect(0, 0, atlasSize, atlasSize, 0, { fill: ivory }) + place(cells.join('') + back, -edge, -edge);
}

export const tiles3d: Drawings = {
  tiles3d: drawing(atlasSize - edge * 2, atlasSize - edge * 2, atlas()),
};
