/**
 * The last message of one kind. Whoever waits for news remembers the timestamp it last acted on and acts again
 * once the container's is greater; all of them are `host.now()`.
 *
 * The value is held by reference: change it in place, then `invalidate` to have it read again.
 */
export interface IDataContainer<T = unknown> {
  readonly dataKey: string;
  /** When the value was last written or invalidated; 0 if never. */
  readonly timestamp: number;
  read(): T | null;
  write(value: T | null, time: number): void;
  /** Marks the value as changed without replacing it. */
  invalidate(time: number): void;
  clear(): void;
}
