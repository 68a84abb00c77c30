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
    this.#value ??= parse<T>(this.load()) ?? this.createEmpty();
    return this.#value;
  }

  write(value: T | null, time: number): void {
    this.#value = value ?? this.createEmpty();
    this.timestamp = time;
    this.save(value ? JSON.stringify(value) : '');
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

  /** Has the next reader look into the storage again. */
  protected forget(): void {
    this.#value = null;
  }

  /** The stored text; an empty one when there is none. */
  protected load(): string {
    const text: unknown = appContext.sdk.getStorageSync(this.storageKey);
    return typeof text === 'string' ? text : '';
  }

  protected save(text: string): void {
    if (text) appContext.sdk.setStorageSync(this.storageKey, text);
    else appContext.sdk.removeStorageSync(this.storageKey);
  }
}

/** Null for an empty or a broken text. */
export function parse<T>(text: string): T | null {
  try {
    return text ? JSON.parse(text) : null;
  } catch (error) {
    console.error(error);
    return null;
  }
}
