import { Component } from '../component';
import type { Vec2, Vec3 } from '../math';
import type { Body2D } from './body2d';

/**
 * How large a 2D node is, and where in that box its origin lies. Children and conversions count from the
 * origin: another anchor moves the node's own picture, not its children.
 */
export class Size2D extends Component {
  #width = 0;
  #height = 0;
  #anchorX = 0.5;
  #anchorY = 0.5;
  readonly #listeners: Array<() => void> = [];

  get width(): number {
    return this.#width;
  }

  set width(width: number) {
    this.set(width, this.#height);
  }

  get height(): number {
    return this.#height;
  }

  set height(height: number) {
    this.set(this.#width, height);
  }

  set(width: number, height: number): void {
    if (width === this.#width && height === this.#height) return;
    this.#width = width;
    this.#height = height;
    this.#changed();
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
    this.#changed();
  }

  /** The edges of the box in the node's own space. */
  get left(): number {
    return -this.#width * this.#anchorX;
  }

  get right(): number {
    return this.#width * (1 - this.#anchorX);
  }

  get bottom(): number {
    return -this.#height * this.#anchorY;
  }

  get top(): number {
    return this.#height * (1 - this.#anchorY);
  }

  toLocal(worldPoint: Vec2): Vec3 {
    return (this.node.body as Body2D).toLocal(worldPoint);
  }

  toWorld(localPoint: Vec2): Vec3 {
    return (this.node.body as Body2D).toWorld(localPoint.x, localPoint.y);
  }

  /** Whether a point of the screen lies in the box. */
  contains(worldPoint: Vec2): boolean {
    const { x, y } = this.toLocal(worldPoint);
    return x >= this.left && x <= this.right && y >= this.bottom && y <= this.top;
  }

  /** For the pictures on the same node, which follow the box. */
  onChange(listener: () => void): void {
    this.#listeners.push(listener);
  }

  override copyFrom(original: Size2D): void {
    this.set(original.width, original.height);
    this.setAnchor(original.anchorX, original.anchorY);
  }

  #changed(): void {
    for (const listener of this.#listeners) listener();
  }
}
