import { isValid } from '../node';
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
  const isWanted = () => wanted.get(sprite) === url && isValid(sprite);
  remote.load<SpriteFrame>(url, { isWanted }, (error, frame) => {
    if (!error && isWanted()) sprite.frame = frame;
  });
}
