import type { IDataContainer } from './IDataContainer';

/**
 * A container as one reader sees it, who asks in each frame whether it has been written since the last time:
 *
 *     if (this.#rounds.arrived) this.show(this.#rounds.value);
 */
export class News<T> {
  readonly #container: IDataContainer<T> | null;

  /** With `seen` -1 the first look is news even if nobody has written yet. */
  constructor(
    dataKey: string,
    private seen = 0,
  ) {
    this.#container = appContext.dataRep.getContainer<T>(dataKey);
  }

  /** True once for each time the container was written. */
  get arrived(): boolean {
    const timestamp = this.#container?.timestamp ?? this.seen;
    if (timestamp <= this.seen) return false;
    this.seen = timestamp;
    return true;
  }

  get value(): T | null {
    return this.#container?.read() ?? null;
  }
}
