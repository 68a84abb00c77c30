/**
 * Where each tile face lies on the texture of the modelled tiles. The drawing tool lays the texture out by this
 * table, the models read it by the same.
 */
export const faceCodes = [
  ...[11, 12, 13, 14, 15, 16, 17, 18, 19],
  ...[21, 22, 23, 24, 25, 26, 27, 28, 29],
  ...[31, 32, 33, 34, 35, 36, 37, 38, 39],
  ...[41, 42, 43, 44],
  ...[51, 52, 53],
  ...[61, 62, 63, 64, 65, 66, 67, 68],
] as const;

/** Holds no face but the colour of a tile's back. */
export const backCell = 42;

/** Units of the drawing: a face, and the distance from one cell to the next. */
export const face = { width: 110, height: 144 };
export const pitch = { x: 128, y: 170 };
export const atlasSize = 1024;
const columns = 8;

/** The upper left corner of a cell's face. */
export function cellCorner(cell: number): [x: number, y: number] {
  const column = cell % columns;
  const row = Math.floor(cell / columns);
  return [column * pitch.x + (pitch.x - face.width) / 2, row * pitch.y + (pitch.y - face.height) / 2];
}
