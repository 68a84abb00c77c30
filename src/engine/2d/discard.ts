import { type Container, Mesh, Sprite, Texture } from 'pixi.js';

/** Destroys a view and all below it. A texture notes who shows it, and would keep them for as long as it lives. */
export function discard(view: Container): void {
  for (const child of [...view.children]) discard(child);
  if (view instanceof Sprite || view instanceof Mesh) view.texture = Texture.EMPTY;
  view.destroy();
}
