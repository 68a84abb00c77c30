import type { Host } from '../engine/host';
import { memoryStorage } from '../engine/memoryStorage';

/**
 * The page as the samples get it. Any link can lead a player to the gallery, whose made-up login must neither replace
 * their own nor be told to anybody: it stores in memory, and posts nothing.
 */
export function galleryHost(page: Host): Host {
  const sealed: Partial<Host> = {
    storage: memoryStorage(),
    analytics: undefined,
    request(request) {
      if (request.method === 'POST') throw new Error('The gallery posts nothing');
      return page.request(request);
    },
  };
  return Object.setPrototypeOf(sealed, page);
}
