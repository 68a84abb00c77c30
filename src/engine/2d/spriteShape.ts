import type { SpriteFrame } from './spriteFrame';

/** Triangles of a stretched, cut or rounded picture, counted from its top left corner. */
export interface Shape {
  positions: Float32Array;
  uvs: Float32Array;
  indices: Uint32Array;
}

/** A line across the picture: where it lies in the box and where in the texture (0 to 1). */
interface Cut {
  at: number;
  uv: number;
}

/** Borders keep their size, what lies between them is stretched; only the left share `fill` is shown. */
export function slicedShape(frame: SpriteFrame, width: number, height: number, fill: number): Shape {
  const [left, top, right, bottom] = frame.slice ?? [0, 0, 0, 0];
  const columns = cutAt(cuts(frame.width, width, left, right), width * fill);
  const rows = cuts(frame.height, height, top, bottom);
  const positions: number[] = [];
  const uvs: number[] = [];
  const indices: number[] = [];
  for (const row of rows) {
    for (const column of columns) {
      positions.push(column.at, row.at);
      uvs.push(column.uv, row.uv);
    }
  }
  for (let r = 0; r < rows.length - 1; r++) {
    for (let c = 0; c < columns.length - 1; c++) {
      const a = r * columns.length + c;
      const b = a + columns.length;
      indices.push(a, a + 1, b, a + 1, b + 1, b);
    }
  }
  return toShape(positions, uvs, indices);
}

function cuts(frameLength: number, length: number, start: number, end: number): Cut[] {
  // Borders that do not fit share the room there is.
  const shrink = Math.min(1, length / (start + end || 1));
  const lines: Cut[] = [{ at: 0, uv: 0 }];
  if (start > 0) lines.push({ at: start * shrink, uv: start / frameLength });
  if (end > 0) lines.push({ at: length - end * shrink, uv: 1 - end / frameLength });
  lines.push({ at: length, uv: 1 });
  return lines;
}

function cutAt(lines: Cut[], limit: number): Cut[] {
  const next = lines.findIndex(({ at }) => at >= limit);
  if (next <= 0) return lines.slice(0, 1);
  const before = lines[next - 1];
  const after = lines[next];
  const share = (limit - before.at) / (after.at - before.at);
  return [...lines.slice(0, next), { at: limit, uv: before.uv + (after.uv - before.uv) * share }];
}

/** Steps around each corner; an avatar's edge lies below its ring, so few will do. */
const cornerSteps = 8;

/** The whole picture within a box with round corners; a radius of half the side makes a disc. */
export function roundedShape(width: number, height: number, radius: number): Shape {
  const r = Math.min(radius, width / 2, height / 2);
  const positions = [width / 2, height / 2];
  const indices: number[] = [];
  const centres = [
    [width - r, height - r],
    [r, height - r],
    [r, r],
    [width - r, r],
  ];
  centres.forEach(([x, y], quarter) => {
    for (let step = 0; step <= cornerSteps; step++) {
      const angle = ((quarter + step / cornerSteps) * Math.PI) / 2;
      positions.push(x + r * Math.cos(angle), y + r * Math.sin(angle));
    }
  });
  const around = positions.length / 2 - 1;
  for (let i = 0; i < around; i++) indices.push(0, 1 + i, 1 + ((i + 1) % around));
  const uvs = positions.map((value, i) => value / (i % 2 === 0 ? width : height));
  return toShape(positions, uvs, indices);
}

const toShape = (positions: number[], uvs: number[], indices: number[]): Shape => ({
  positions: new Float32Array(positions),
  uvs: new Float32Array(uvs),
  indices: new Uint32Array(indices),
});
