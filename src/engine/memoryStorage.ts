import type { TextStorage } from './host';

/** A storage that goes with the run. */
export function memoryStorage(entries = new Map<string, string>()): TextStorage {
  return {
    get: (key) => entries.get(key) ?? null,
    set: (key, value) => void entries.set(key, value),
    remove: (key) => void entries.delete(key),
    clear: () => entries.clear(),
  };
}
