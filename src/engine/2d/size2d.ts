import { Component } from '../component';
import type { Size } from '../host';
import type { Vec2, Vec3 } from '../math';
import type { Node } from '../node';
import { Body2D } from './body2d';

/**
 * How large a 2D node is, and where in that box its origin lies. Children and conversions count from the
 * origin: another anchor moves the node's own picture, not its children.
 *
 * A width or height that nobody has set is that of the contents: a text, a picture, a row of children.
 */
export class Size2D extends Component {
  /** What the node shows, for the sides that nobody has set. */
  contents: { measure(): Size } | null = null;

  #width: number | null = null;
  #height: number | null = null;
  #anchorX = 0.5;
  #anchorY = 0.5;
  readonly #listeners: Array<() => void> = [];

  get width(): number {
    return this.#width ?? this.contents?.measure().width ?? 0;
  }

  set width(width: number) {
    if (width === this.#width) return;
    this.#width = width;
    this.changed();
  }

  get height(): number {
    return this.#height ?? this.contents?.measure().height ?? 0;
  }

  set height(height: number) {
    if (height === this.#height) return;
    this.#height = height;
    this.changed();
  }

  /** Both sides, with one look at the contents. */
  measure(): Size {
    const isGiven = this.#width !== null && this.#height !== null;
    const contents = isGiven ? null : this.contents?.measure();
    return { width: this.#width ?? contents?.width ?? 0, height: this.#height ?? contents?.height ?? 0 };
  }

  set(width: number, height: number): void {
    this.width = width;
    this.height = height;
  }

  /** The width somebody has set, or null when it follows the contents. */
  get givenWidth(): number | null {
    return this.#width;
  }

  get givenHeight(): number | null {
    return this.#height;
  }

  get anchorX(): number {
    return this.#anchorX;
  }

  set anchorX(x: number) {
    this.setAnchor(x, this.#anchorY);
  }

  get anchorY(): number {
    return this.#anchorY;
  }

  set anchorY(y: number) {
    this.setAnchor(this.#anchorX, y);
  }

  setAnchor(x: number, y: number): void {
    if (x === this.#anchorX && y === this.#anchorY) return;
    this.#anchorX = x;
    this.#anchorY = y;
    this.changed();
  }

  /** The edges of the box in the node's own space. */
  get left(): number {
    return -this.width * this.#anchorX;
  }

  get right(): number {
    return this.width * (1 - this.#anchorX);
  }

  get bottom(): number {
    return -this.height * this.#anchorY;
  }

  get top(): number {
    return this.height * (1 - this.#anchorY);
  }

  toLocal(worldPoint: Vec2): Vec3 {
    return (this.node.body as Body2D).toLocal(worldPoint);
  }

  toWorld(localPoint: Vec2): Vec3 {
    return (this.node.body as Body2D).toWorld(localPoint.x, localPoint.y);
  }

  /** Whether a point of the screen lies in the box. */
  contains(worldPoint: Vec2): boolean {
    if (!(this.node.body instanceof Body2D)) return false;
    const { x, y } = this.toLocal(worldPoint);
    return x >= this.left && x <= this.right && y >= this.bottom && y <= this.top;
  }

  /** For the pictures on the same node, which follow the box. */
  onChange(listener: () => void): void {
    this.#listeners.push(listener);
  }

  /** Called by the contents when their size has changed. */
  changed(): void {
    if (this.isDestroyed) return;
    for (const listener of this.#listeners) listener();
  }

  override copyFrom(original: Size2D): void {
    if (original.#width !== null) this.width = original.#width;
    if (original.#height !== null) this.height = original.#height;
    this.setAnchor(original.anchorX, original.anchorY);
  }
}

/** The node's size; every 2D component has one beside it. */
export function sizeOf(node: Node): Size2D {
  return node.getComponent(Size2D) ?? node.addComponent(Size2D);
}
