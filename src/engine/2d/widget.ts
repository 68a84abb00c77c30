import { screen } from '../screen';
import { beforeRefresh, Deferred } from './deferred';
import { Size2D, sizeOf } from './size2d';

type Side = 'top' | 'bottom' | 'left' | 'right';
const sides: readonly Side[] = ['top', 'bottom', 'left', 'right'];

const live = new Set<Widget>();

/**
 * Keeps a node at a distance from the edges of its parent, or of the screen where the parent has no size.
 * Two opposite sides stretch it. What holds to one side of the screen keeps out of a notch; what stretches, as a
 * veil does, reaches below it.
 *
 * `<Button width={80} height={80} use={[attach(Widget, { right: 30, top: 26 })]} />`
 *
 * The sides that a prefab names are the ones that hold; setting another one later changes nothing. The node
 * may be moved by hand or by a tween: it is put back only when a distance, its size or the parent's changes.
 */
export class Widget extends Deferred {
  declare top: number;
  declare bottom: number;
  declare left: number;
  declare right: number;

  static {
    Deferred.fields(Widget, { top: Number.NaN, bottom: Number.NaN, left: Number.NaN, right: Number.NaN });
  }

  #holding: readonly Side[] = [];
  #edges: Record<Side, number> | null = null;

  override onAttach(): void {
    sizeOf(this.node).onChange(() => this.touch());
    super.onAttach();
  }

  override onLoad(): void {
    this.#holding = sides.filter((side) => !Number.isNaN(this[side]));
  }

  override onEnable(): void {
    live.add(this);
    this.touch();
  }

  override onDisable(): void {
    live.delete(this);
  }

  /** Aligns again when the parent's size has changed. */
  watch(): void {
    const edges = this.#parentEdges();
    if (sides.some((side) => edges[side] !== this.#edges?.[side])) this.touch();
  }

  /** A live widget aligns at once. */
  override touch(): void {
    super.touch();
    if (this.isLive) this.refresh();
  }

  protected apply(): void {
    if (!this.isLive) return;
    const edges = this.#parentEdges();
    this.#edges = edges;
    const size = sizeOf(this.node);
    const { top, bottom, left, right } = this.#margins();
    if (left !== undefined && right !== undefined) size.width = edges.right - right - (edges.left + left);
    if (top !== undefined && bottom !== undefined) size.height = edges.top - top - (edges.bottom + bottom);
    if (left !== undefined) this.node.x = edges.left + left - size.left;
    else if (right !== undefined) this.node.x = edges.right - right - size.right;
    if (top !== undefined) this.node.y = edges.top - top - size.top;
    else if (bottom !== undefined) this.node.y = edges.bottom + bottom - size.bottom;
  }

  #margins(): Partial<Record<Side, number>> {
    const holding = this.#holding.length > 0 ? this.#holding : sides;
    return Object.fromEntries(
      holding.filter((side) => !Number.isNaN(this[side])).map((side) => [side, this[side]]),
    );
  }

  #parentEdges(): Record<Side, number> {
    const size = this.node.parent?.getComponent(Size2D);
    if (size && size.width > 0 && size.height > 0) {
      return { top: size.top, bottom: size.bottom, left: size.left, right: size.right };
    }
    const { height } = screen.visible;
    const stretches = this.#holding.includes('left') && this.#holding.includes('right');
    const width = stretches ? screen.visible.width : screen.safeWidth;
    return { top: height / 2, bottom: -height / 2, left: -width / 2, right: width / 2 };
  }
}

beforeRefresh(() => {
  for (const widget of live) widget.watch();
});
