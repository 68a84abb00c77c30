import type { IDataContainer } from './IDataContainer';

/** Keeps its value for this run. */
export class RootDataContainer<T = unknown> implements IDataContainer<T> {
  timestamp = 0;
  #value: T | null = null;

  constructor(readonly dataKey: string) {}

  read(): T | null {
    return this.#value;
  }

  write(value: T | null, time: number): void {
    this.#value = value;
    this.timestamp = time;
  }

  invalidate(time: number): void {
    this.timestamp = time;
  }

  /** Keeps the timestamp: a cleared container is no news. */
  clear(): void {
    this.#value = null;
  }
}
