/** What the drawings of a theme hand to the packing tool (`tools/art/sheets.ts`). */
export interface Drawing {
  width: number;
  height: number;
  /** SVG elements, drawn into `width` × `height` units. */
  svg: string;
  /** Widths of the left, top, right and bottom edge that keep their size when the picture is stretched. */
  slice?: [left: number, top: number, right: number, bottom: number];
  /** Leave out the empty columns on the left and right. */
  trim?: boolean;
}

/** Drawings by the name of their frame. */
export type Drawings = Record<string, Drawing>;

export function drawing(width: number, height: number, svg: string, slice?: Drawing['slice']): Drawing {
  return slice ? { width, height, svg, slice } : { width, height, svg };
}

/** A drawing that stretches from its middle, with the same edge on all sides. */
export function stretchy(width: number, height: number, edge: number, svg: string): Drawing {
  return drawing(width, height, svg, [edge, edge, edge, edge]);
}

/** A drawing that only grows sideways. */
export function bar(width: number, height: number, edge: number, svg: string): Drawing {
  return drawing(width, height, svg, [edge, 0, edge, 0]);
}
