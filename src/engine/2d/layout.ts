import type { Size } from '../host';
import type { Node } from '../node';
import { beforeRefresh, Deferred } from './deferred';
import { type Size2D, sizeOf } from './size2d';

type Place = 'start' | 'center' | 'end';
const shares: Record<Place, number> = { start: 0, center: 0.5, end: 1 };

const live = new Set<Layout>();

/**
 * Places its children one after the other; inactive ones take no room.
 *
 * `<Layout direction="column" spacing={12}>{rows}</Layout>`
 *
 * Sides of the node that have no size of their own follow the children. A child may be moved by a tween: it is
 * put back when the row itself changes.
 */
export class Layout extends Deferred {
  declare direction: 'row' | 'column' | 'grid';
  declare spacing: number;
  /** Between the rows of a grid; as `spacing` when unset. */
  declare rowSpacing: number;
  declare padding: number;
  /** Children of a grid in one row; 0 is as many as fit. */
  declare columns: number;
  /** Where the children lie when the node is larger than they are. */
  declare align: Place;
  /** Where the children of a row lie between top and bottom, and those of a column between left and right. */
  declare across: Place;

  static {
    Deferred.fields(Layout, {
      direction: 'row',
      spacing: 0,
      rowSpacing: Number.NaN,
      padding: 0,
      columns: 0,
      align: 'start',
      across: 'center',
    });
  }

  #size!: Size2D;
  /** The children as they were last placed. */
  #placed: Array<Box & { node: Node }> = [];
  #contents: Size = { width: 0, height: 0 };
  #isApplying = false;

  override onAttach(): void {
    this.#size = sizeOf(this.node);
    this.#size.contents = this;
    this.#size.onChange(() => {
      if (!this.#isApplying) this.touch();
    });
    super.onAttach();
  }

  override onEnable(): void {
    live.add(this);
  }

  override onDisable(): void {
    live.delete(this);
  }

  /** The room that the children take, with the padding. */
  measure(): Size {
    const boxes = this.#boxes();
    const { padding, spacing } = this;
    const widest = Math.max(0, ...boxes.map(({ width }) => width));
    const highest = Math.max(0, ...boxes.map(({ height }) => height));
    const gaps = (count: number, gap: number) => Math.max(0, count - 1) * gap;
    let width = widest;
    let height = highest;
    if (this.direction === 'row') {
      width = boxes.reduce((sum, box) => sum + box.width, gaps(boxes.length, spacing));
    } else if (this.direction === 'column') {
      height = boxes.reduce((sum, box) => sum + box.height, gaps(boxes.length, spacing));
    } else {
      const columns = Math.min(this.#columnsFor(widest), boxes.length);
      const rows = Math.ceil(boxes.length / (columns || 1));
      width = columns * widest + gaps(columns, spacing);
      height = rows * highest + gaps(rows, this.#rowGap);
    }
    return { width: width + padding * 2, height: height + padding * 2 };
  }

  /** Places the children now. */
  override refresh(): void {
    this.watch();
    super.refresh();
  }

  /** Looks for children that have come, gone or changed their size. */
  watch(): void {
    const boxes = this.#boxes();
    const isSame = (box: Box & { node: Node }, i: number) => {
      const old = this.#placed[i];
      return old.node === box.node && old.width === box.width && old.height === box.height;
    };
    if (boxes.length !== this.#placed.length || !boxes.every(isSame)) this.touch();
  }

  protected apply(): void {
    const boxes = this.#boxes();
    this.#placed = boxes;
    const contents = this.measure();
    const { left, top, width, height } = this.#size;
    const share = shares[this.align];
    const shareAcross = shares[this.across];
    let x = left + this.padding + (width - contents.width) * share;
    let y = top - this.padding - (height - contents.height) * share;
    if (this.direction === 'row') {
      for (const box of boxes) {
        const below = (height - this.padding * 2 - box.height) * shareAcross;
        box.node.x = x + box.width * box.anchorX;
        box.node.y = top - this.padding - below - box.height * (1 - box.anchorY);
        x += box.width + this.spacing;
      }
    } else if (this.direction === 'column') {
      for (const box of boxes) {
        const beside = (width - this.padding * 2 - box.width) * shareAcross;
        box.node.x = left + this.padding + beside + box.width * box.anchorX;
        box.node.y = y - box.height * (1 - box.anchorY);
        y -= box.height + this.spacing;
      }
    } else {
      y = top - this.padding;
      this.#placeGrid(boxes, x, y);
    }
    if (contents.width === this.#contents.width && contents.height === this.#contents.height) return;
    this.#contents = contents;
    this.#isApplying = true;
    this.#size.changed();
    this.#isApplying = false;
  }

  #placeGrid(boxes: Array<Box & { node: Node }>, left: number, top: number): void {
    const cellWidth = Math.max(...boxes.map(({ width }) => width));
    const cellHeight = Math.max(...boxes.map(({ height }) => height));
    const columns = this.#columnsFor(cellWidth);
    boxes.forEach(({ node, width, height, anchorX, anchorY }, i) => {
      const column = i % columns;
      const row = Math.floor(i / columns);
      const centreX = left + column * (cellWidth + this.spacing) + cellWidth / 2;
      const centreY = top - row * (cellHeight + this.#rowGap) - cellHeight / 2;
      node.setPosition(centreX + width * (anchorX - 0.5), centreY + height * (anchorY - 0.5));
    });
  }

  get #rowGap(): number {
    return Number.isNaN(this.rowSpacing) ? this.spacing : this.rowSpacing;
  }

  #columnsFor(cellWidth: number): number {
    if (this.columns > 0) return this.columns;
    const room = (this.#size.givenWidth ?? Number.POSITIVE_INFINITY) - this.padding * 2;
    return Math.max(1, Math.floor((room + this.spacing) / (cellWidth + this.spacing || 1)));
  }

  #boxes(): Array<Box & { node: Node }> {
    return this.node.children
      .filter((child) => child.active)
      .map((node) => {
        const size = sizeOf(node);
        return { ...size.measure(), node, anchorX: size.anchorX, anchorY: size.anchorY };
      });
  }
}

interface Box {
  width: number;
  height: number;
  anchorX: number;
  anchorY: number;
}

beforeRefresh(() => {
  for (const layout of live) layout.watch();
});
