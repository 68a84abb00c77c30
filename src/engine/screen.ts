import { contain } from './errors';
import { designSize, type Size } from './host';
import type { Vec2 } from './math';

/**
 * How the design space lies on the screen: its origin in the middle, `scale` CSS pixels to a design unit.
 * Wide windows show more to the sides, tall ones more above and below; the design size is always visible.
 */
class Screen {
  /** Design units that can be seen. */
  visible: Size = { ...designSize };
  /** CSS pixels. */
  window: Size = { ...designSize };
  scale = 1;
  /** Design units of the width that no notch covers. */
  safeWidth = designSize.width;
  readonly #listeners: Array<() => void> = [];

  resize(width: number, height: number, notch = 0): void {
    const safeWidth = width - 2 * notch;
    this.window = { width, height };
    this.scale = Math.min(safeWidth / designSize.width, height / designSize.height) || 1;
    this.visible = { width: width / this.scale, height: height / this.scale };
    this.safeWidth = safeWidth / this.scale;
    for (const listener of this.#listeners) contain('resize', listener);
  }

  onResize(listener: () => void): void {
    this.#listeners.push(listener);
  }

  /** From CSS pixels, counted from the bottom left, to design units from the centre. */
  toDesign(x: number, y: number): Vec2 {
    return { x: x / this.scale - this.visible.width / 2, y: y / this.scale - this.visible.height / 2 };
  }

  /** The way back: where a touch on a point of the design space lies. */
  toPixels({ x, y }: Vec2): Vec2 {
    return { x: (x + this.visible.width / 2) * this.scale, y: (y + this.visible.height / 2) * this.scale };
  }
}

export const screen = new Screen();
