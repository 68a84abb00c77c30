import { Component } from '../component';
import { director } from '../director';
import { contain } from '../errors';
import { type Color, color } from '../math';

let stale: Deferred[] = [];
const watchers: Array<() => void> = [];

/**
 * A component whose fields take effect together: at the end of the frame, or when `refresh` is called before.
 * Their order does not matter, and setting an equal value costs nothing.
 *
 * A subclass `declare`s such fields and gives their defaults to `Deferred.fields`.
 */
export abstract class Deferred extends Component {
  #values: Record<string, unknown> = {};
  #isStale = false;

  protected static fields<T extends Deferred>(type: { prototype: T }, defaults: Partial<T>): void {
    for (const [key, standard] of Object.entries(defaults)) {
      Object.defineProperty(type.prototype, key, {
        configurable: true,
        get(this: Deferred) {
          return key in this.#values ? this.#values[key] : standard;
        },
        set(this: Deferred & Record<string, unknown>, given: unknown) {
          const value = isColor(standard) && typeof given === 'string' ? color(given) : given;
          if (isEqual(value, this[key])) return;
          this.#values[key] = value;
          this.touch();
        },
      });
    }
  }

  override onAttach(): void {
    this.touch();
  }

  /** Notes that something has changed. */
  touch(): void {
    if (this.#isStale) return;
    this.#isStale = true;
    stale.push(this);
  }

  /** Makes all changes count at once. */
  refresh(): void {
    if (!this.#isStale) return;
    this.#isStale = false;
    if (this.node && !this.isDestroyed) this.apply();
  }

  protected abstract apply(): void;

  protected copyFields(original: Deferred): void {
    this.#values = { ...original.#values };
    this.touch();
  }
}

/** Runs at the end of each frame, before changes take effect: for those who look for changes themselves. */
export function beforeRefresh(watch: () => void): void {
  watchers.push(watch);
}

/** One refresh may change the size that another one stands on. */
const MOST_ROUNDS = 4;

director.afterFrame.push(() => {
  for (let round = 0; round < MOST_ROUNDS; round++) {
    for (const watch of watchers) watch();
    if (stale.length === 0) return;
    const changed = stale;
    stale = [];
    for (const component of changed) {
      contain(`${component.constructor.name}.refresh`, () => component.refresh());
    }
  }
});

const isColor = (value: unknown): value is Color =>
  typeof value === 'object' && value !== null && 'r' in value && 'a' in value;

function isEqual(a: unknown, b: unknown): boolean {
  if (a === b) return true;
  return isColor(a) && isColor(b) && a.r === b.r && a.g === b.g && a.b === b.b && a.a === b.a;
}
