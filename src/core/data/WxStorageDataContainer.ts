import type { IDataContainer } from './IDataContainer';

/** Keeps its value across runs, as JSON text in the device's storage. Reading always yields a record. */
export class WxStorageDataContainer<T extends object = object> implements IDataContainer<T> {
  timestamp = 0;
  #value: T | null = null;

  constructor(
    readonly dataKey: string,
    private readonly storageKey: string,
  ) {}

  read(): T {
    this.#value ??= this.#readStored() ?? this.createEmpty();
    return this.#value;
  }

  write(value: T | null, time: number): void {
    this.#value = value;
    this.timestamp = time;
    if (value) appContext.sdk.setStorageSync(this.storageKey, JSON.stringify(value));
    else appContext.sdk.removeStorageSync(this.storageKey);
  }

  invalidate(time: number): void {
    this.timestamp = time;
  }

  clear(): void {
    this.write(null, 0);
  }

  /** What is read while nothing is stored. */
  protected createEmpty(): T {
    return {} as T;
  }

  #readStored(): T | null {
    const text: unknown = appContext.sdk.getStorageSync(this.storageKey);
    if (typeof text !== 'string' || text === '') return null;
    try {
      return JSON.parse(text);
    } catch (error) {
      console.error(error);
      return null;
    }
  }
}
