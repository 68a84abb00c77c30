import { contain } from './errors';
import { designSize, type Size } from './host';
import type { Box } from './hostOverlays';
import type { Vec2 } from './math';

/** Which side of the design size fills the window. Along the other, the window shows as much as it has. */
export const ResolutionPolicy = { FIXED_HEIGHT: 0, FIXED_WIDTH: 1 } as const;
export type ResolutionPolicy = (typeof ResolutionPolicy)[keyof typeof ResolutionPolicy];

/** How the design space lies on the screen: its origin in the middle, `scale` CSS pixels to a design unit. */
class Screen {
  /** Design units that can be seen. */
  visible: Size = { ...designSize };
  /** CSS pixels. */
  window: Size = { ...designSize };
  scale = 1;
  /** Design units of the width that no notch covers. */
  safeWidth = designSize.width;
  /** The lower left point of the host's own menu, in the design space. What lies above and right of it is the host's. */
  menuCorner: Vec2 | null = null;
  #policy: ResolutionPolicy = ResolutionPolicy.FIXED_HEIGHT;
  #notch = 0;
  #menu: Box | undefined;
  readonly #listeners: Array<() => void> = [];

  /** Design units at each side that a notch may cover. */
  get notch(): number {
    return this.#notch / this.scale;
  }

  resize(width: number, height: number, notch = 0, menu?: Box): void {
    this.window = { width, height };
    this.#notch = notch;
    this.#menu = menu;
    this.#fit();
  }

  setPolicy(policy: ResolutionPolicy): void {
    if (policy === this.#policy) return;
    this.#policy = policy;
    this.#fit();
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

  #fit(): void {
    const { width, height } = this.window;
    const safeWidth = width - 2 * this.#notch;
    const isWidthFixed = this.#policy === ResolutionPolicy.FIXED_WIDTH;
    this.scale = (isWidthFixed ? safeWidth / designSize.width : height / designSize.height) || 1;
    this.visible = { width: width / this.scale, height: height / this.scale };
    this.safeWidth = safeWidth / this.scale;
    const menu = this.#menu;
    this.menuCorner = menu ? this.toDesign(menu.left, height - menu.top - menu.height) : null;
    for (const listener of this.#listeners) contain('resize', listener);
  }
}

export const screen = new Screen();
