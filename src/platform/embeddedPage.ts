import { LocalStorageEnum } from '../core/enums/LocalStorageEnum';
import type { Host, TextStorage } from '../engine/host';

/**
 * The page as it is for a player whom the page of a host names in the game's address: with entries of their own in the
 * device's storage. Anybody can send such an address, and it must not touch what the player without one has stored.
 */
export function embeddedPage(page: Host, openId: string | undefined): Host {
  const own: Partial<Host> = { storage: storageWithin(page.storage, `host/${openId}/`) };
  return Object.setPrototypeOf(own, page);
}

function storageWithin(storage: TextStorage, prefix: string): TextStorage {
  const remove = (key: string) => storage.remove(prefix + key);
  return {
    get: (key) => storage.get(prefix + key),
    set: (key, value) => storage.set(prefix + key, value),
    remove,
    clear: () => Object.values(LocalStorageEnum).forEach(remove),
  };
}
