import { remote } from '../remote';
import type { Sprite } from './sprite';
import type { SpriteFrame } from './spriteFrame';

/** The address whose picture each sprite is to show. */
const wanted = new WeakMap<Sprite, string>();

/**
 * Shows a picture from the web as soon as it is there, and the fallback until then. When the sprite has been
 * given another address in the meantime, the late picture is dropped.
 */
export function showRemote(sprite: Sprite, url: string, fallback: SpriteFrame | null): void {
  if (wanted.get(sprite) === url) return;
  wanted.set(sprite, url);
  sprite.frame = fallback;
  if (!url) return;
  remote.load<SpriteFrame>(url, {}, (error, frame) => {
    if (!error && wanted.get(sprite) === url) sprite.frame = frame;
  });
}
