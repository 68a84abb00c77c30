/** Script values are the host's own. These helpers cover the few cases in which the language differs. */

export type Callable = (...args: unknown[]) => unknown;
export type Constructable = new (...args: unknown[]) => object;

export function isObject(value: unknown): value is object {
  return (typeof value === 'object' && value !== null) || typeof value === 'function';
}

/** `==` of the language: "1" equals 1, and null equals a missing value. */
export function looselyEqual(left: unknown, right: unknown): boolean {
  // biome-ignore lint/suspicious/noDoubleEquals: this is the comparison that scripts ask for.
  return left == right;
}

export function readProperty(holder: unknown, key: unknown): unknown {
  return (holder as Record<PropertyKey, unknown>)[key as PropertyKey];
}

/** Writing what can't be written has no effect, where an assignment in a module would throw. */
export function writeProperty(holder: unknown, key: unknown, value: unknown): void {
  if (isObject(holder)) Reflect.set(holder, key as PropertyKey, value);
}

/** True if the object no longer has the property as its own. */
export function removeProperty(holder: unknown, key: unknown): boolean {
  return !isObject(holder) || Reflect.deleteProperty(holder, key as PropertyKey);
}
