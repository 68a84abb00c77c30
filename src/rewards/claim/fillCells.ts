import type { Node } from '../../engine';

/** Shows one entry in each cell, as far as both reach, and hides the cells that are left. */
export function fillCells<Cell extends { node: Node }, Entry>(
  cells: readonly Cell[],
  entries: readonly Entry[],
  bind: (cell: Cell, entry: Entry) => void,
): void {
  cells.forEach((cell, i) => {
    cell.node.active = i < entries.length;
    if (i < entries.length) bind(cell, entries[i]);
  });
}
