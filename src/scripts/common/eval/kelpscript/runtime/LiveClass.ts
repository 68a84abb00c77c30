import type { CodeClass } from '../tree';
import type { Constructable } from './values';

/** A class that a script has brought to life. */
export interface LiveClass {
  readonly node: CodeClass;
  /** Its modules and name, joined by points. */
  readonly classPath: string;
  /** The base: another live class, or a class of the application. */
  readonly parent: Constructable | null;
  /** The class itself, as scripts and the application see it. */
  readonly value: Constructable;
  /** Does on a ready-made object what `new` does on a fresh one. */
  readonly build: (instance: object, args: readonly unknown[]) => void;
}

/** Every live class of every script, so that a script can extend what an earlier one has left behind. */
const liveClasses = new WeakMap<object, LiveClass>();

export function register(live: LiveClass): void {
  liveClasses.set(live.value, live);
}

export function getLiveClass(value: object): LiveClass | undefined {
  return liveClasses.get(value);
}

/** The nearest base that belongs to the application. */
export function getHostBase(live: LiveClass): Constructable | null {
  let base = live.parent;
  while (base) {
    const known = getLiveClass(base);
    if (!known) return base;
    base = known.parent;
  }
  return null;
}
