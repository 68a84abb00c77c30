import type { TextStorage } from '../host';

/** The page's own storage. What it does not take, as it is forbidden or full, stays in memory for this run. */
export function pageStorage(): TextStorage {
  const memory = new Map<string, string>();
  const attempt = <T>(use: (storage: Storage) => T, otherwise: () => T): T => {
    try {
      return use(window.localStorage);
    } catch {
      return otherwise();
    }
  };
  const nothing = () => {};
  return {
    get: (key) =>
      memory.get(key) ??
      attempt(
        (storage) => storage.getItem(key),
        () => null,
      ),
    set: (key, value) => {
      memory.delete(key);
      attempt(
        (storage) => storage.setItem(key, value),
        () => void memory.set(key, value),
      );
    },
    remove: (key) => {
      memory.delete(key);
      attempt((storage) => storage.removeItem(key), nothing);
    },
    clear: () => {
      memory.clear();
      attempt((storage) => storage.clear(), nothing);
    },
  };
}
