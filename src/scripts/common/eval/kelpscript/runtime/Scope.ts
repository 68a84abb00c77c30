/** Names and their values. It has no base, so nothing is found in it that was not declared. */
export class Scope {}
Object.setPrototypeOf(Scope.prototype, null);

/** What holds declared names: a scope, or a function or instance, which keep them as their own properties. */
export type NameHolder = Scope | object;

export function hasName(holder: NameHolder, name: string): boolean {
  return Object.hasOwn(holder, name);
}

export function readName(holder: NameHolder, name: string): unknown {
  return (holder as Record<string, unknown>)[name];
}

/**
 * Gives the holder a property of its own. A plain assignment would do something else where the name is that of
 * an inherited accessor, such as `caller` on functions.
 */
export function declareName(holder: NameHolder, name: string, value: unknown): void {
  if (holder instanceof Scope || hasName(holder, name)) (holder as Record<string, unknown>)[name] = value;
  else Object.defineProperty(holder, name, { value, writable: true, enumerable: true, configurable: true });
}
