import { Files, filesIn } from './files';
import type { HttpAnswer } from './http';
import { waitingPage } from './waitingPage';

/**
 * The page as it was built last, kept in memory: whoever builds in its folder meanwhile takes nothing from the players.
 * What the build before had under another name stays too, for the pages that are open.
 */
export class BuiltPage extends Files {
  readonly #bodies: Map<string, Uint8Array | null>;

  constructor(folder: string) {
    super(folder);
    this.#bodies = new Map(filesIn(folder).map((file) => [file, super.read(file)]));
  }

  override serve(path: string, host: string): HttpAnswer | null {
    return super.serve(path, host) ?? (path === '/' ? waitingPage : null);
  }

  protected override read(file: string): Uint8Array | null {
    return this.#bodies.get(file) ?? null;
  }

  /** Takes a new build, by the whole paths of its files. */
  renew(build: ReadonlyMap<string, Uint8Array>): void {
    for (const [file, body] of build) this.#bodies.set(file, body);
  }
}
