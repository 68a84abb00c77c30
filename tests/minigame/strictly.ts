/** What the stand-in has refused. The game catches such errors and goes on, so a test must look here. */
export const refusals: string[] = [];

export function refuse(reason: string): never {
  refusals.push(reason);
  throw new TypeError(reason);
}

/** The runtime is less forgiving than a browser. A name that ends with "?" may be left out. */
export function demand(call: string, options: unknown, kinds: Record<string, string>): void {
  if (typeof options !== 'object' || !options) refuse(`${call} takes a record`);
  const all = { 'success?': 'function', 'fail?': 'function', 'complete?': 'function', ...kinds };
  for (const [name, kind] of Object.entries(all)) {
    const value = (options as Record<string, unknown>)[name.replace('?', '')];
    if (value === undefined && name.endsWith('?')) continue;
    if (typeof value !== kind || value === null) refuse(`${call}: ${name} must be a ${kind}`);
  }
}

export function demandAddress(call: string, url: string, scheme: 'http' | 'ws'): void {
  if (!new RegExp(`^${scheme}s?://.`).test(url)) refuse(`${call}: "${url}" is no absolute address`);
}

/** Those who listen to one kind of event. */
export class Listeners<T = void> {
  readonly #all = new Set<(event: T) => void>();

  readonly add = (run: (event: T) => void): void => {
    if (typeof run !== 'function') refuse('a listener must be a function');
    this.#all.add(run);
  };

  tell(event: T): void {
    for (const run of [...this.#all]) run(event);
  }
}
