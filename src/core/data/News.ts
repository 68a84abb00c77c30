import type { IDataContainer } from './IDataContainer';

/**
 * A container as one reader sees it, who asks in each frame whether it has been written since the last time:
 *
 *     if (this.#rounds.arrived()) this.show(this.#rounds.value);
 */
export class News<T> {
  readonly #container: IDataContainer<T> | null;

  /** The time of what was seen last: here, or in a field of the reader. */
  #memory: Record<string, number>;
  #field = 'seen';

  /** With `seen` -1 the first look is news even if nobody has written yet. */
  constructor(dataKey: string, seen = 0) {
    this.#container = appContext.dataRep.getContainer<T>(dataKey);
    this.#memory = { seen };
  }

  /** Keeps the time in a public field of the reader, where a script can set it back to have the value shown anew. */
  keptIn<Field extends string>(reader: Record<Field, number>, field: Field): this {
    this.#memory = reader;
    this.#field = field;
    return this;
  }

  /** True once for each time the container was written. */
  arrived(): boolean {
    const timestamp = this.#container?.timestamp;
    if (timestamp === undefined || timestamp <= this.#memory[this.#field]) return false;
    this.#memory[this.#field] = timestamp;
    return true;
  }

  get value(): T | null {
    return this.#container?.read() ?? null;
  }
}
