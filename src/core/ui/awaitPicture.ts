import { isValid, type Sprite } from '../../engine';

/** What each sprite has been promised last. */
const promised = new WeakMap<Sprite, symbol>();

/**
 * For a picture that may come late: tells whether the sprite still waits for it. The next call for the sprite ends
 * that, also one for the same picture, so that a picture that fails is never asked for by two at the same time.
 */
export function awaitPicture(sprite: Sprite): () => boolean {
  const promise = Symbol();
  promised.set(sprite, promise);
  return () => promised.get(sprite) === promise && isValid(sprite);
}
