import type { Vec2 } from '../../src/engine';

export interface Size {
  width: number;
  height: number;
}

/** CSS pixels of a millimetre on a phone. */
const MM = 6.3;

/** A real thumb on a phone held sideways: each press lands a little beside what it means. The next one does the same. */
export class Thumb {
  #state = 12345;

  constructor(readonly screen: Size) {}

  /**
   * Where the thumb is while it presses this point, from touch to lift, in CSS pixels: it lands around a place one
   * millimetre below and half a one farther from the middle of the screen, and rolls on by 2 to 12 pixels.
   */
  press({ x, y }: Vec2): Vec2[] {
    const outwards = Math.sign(x - this.screen.width / 2);
    const beside = this.#beside(0.5 * outwards, -1);
    const start = this.#onGlass({ x: x + beside.x * MM, y: y + beside.y * MM });
    const way = 2 + 10 * this.#draw();
    const angle = 2 * Math.PI * this.#draw();
    return [0, 0.35, 0.7, 1].map((part) =>
      this.#onGlass({
        x: start.x + Math.cos(angle) * way * part,
        y: start.y + Math.sin(angle) * way * part,
      }),
    );
  }

  /** Millimetres, spread around this place. Nobody misses by more than 6. */
  #beside(x: number, y: number): Vec2 {
    const place = { x: x + 2.1 * this.#spread(), y: y + 2.1 * this.#spread() };
    return Math.hypot(place.x, place.y) > 6 ? this.#beside(x, y) : place;
  }

  #onGlass({ x, y }: Vec2): Vec2 {
    const within = (value: number, end: number) => Math.min(Math.max(value, 1), end - 1);
    return { x: within(x, this.screen.width), y: within(y, this.screen.height) };
  }

  /** Normally distributed. */
  #spread(): number {
    return Math.sqrt(-2 * Math.log(1 - this.#draw())) * Math.cos(2 * Math.PI * this.#draw());
  }

  #draw(): number {
    this.#state = (this.#state * 1664525 + 1013904223) >>> 0;
    return this.#state / 2 ** 32;
  }
}
