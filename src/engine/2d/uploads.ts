import { type Container, ImageSource, type Texture, type WebGLRenderer } from 'pixi.js';
import { host } from '../host';
import type { Pixels } from '../hostMedia';

/** Pixels. What has fewer costs the frame that shows it a few milliseconds: nothing on the screen need stop for that. */
const SMALL = 240_000;

/**
 * Sends pictures to the graphics card that have been decoded beside the game. Left to PixiJS, the browser decodes them
 * within the frame that shows them, which then takes a phone a second.
 */
export class Uploads {
  readonly #coming = new Set<ImageSource>();
  /** Those that the host cannot decode by itself. */
  readonly #plain = new WeakSet<ImageSource>();
  #isLacking = false;

  constructor(private readonly renderer: WebGLRenderer) {}

  /** Whether the card has all that is to be drawn. What it lacks, or has given back, is then on its way. */
  have(...shown: Container[]): boolean {
    this.#isLacking = false;
    if (host.decode) for (const view of shown) this.#request(view);
    return !this.#isLacking;
  }

  #request(view: Container & { texture?: Texture }): void {
    if (!view.visible) return;
    const source = view.texture?.source;
    if (source instanceof ImageSource) {
      if (!source._gpuData[this.renderer.uid]) this.#send(source);
      // After a pause, PixiJS would throw it away with the backdrop, and decode it anew with the interface.
      else source._gcLastUsed = host.elapsed();
    }
    for (const child of view.children) this.#request(child);
  }

  #send(source: ImageSource): void {
    if (source.pixelWidth * source.pixelHeight < SMALL || this.#plain.has(source)) return;
    if (!this.#coming.has(source)) {
      const decoding = host.decode?.(source.resource as Pixels);
      if (!decoding) return;
      this.#coming.add(source);
      decoding
        .then((bitmap) => this.#upload(source, bitmap))
        .catch(() => this.#plain.add(source))
        .finally(() => this.#coming.delete(source));
    }
    this.#isLacking = true;
  }

  /** The bitmap goes at once: those of all sheets would fill a phone's memory. */
  #upload(source: ImageSource, bitmap: ImageBitmap): void {
    const { resource } = source;
    if (!source.destroyed && !this.renderer.context.isLost) {
      source.resource = bitmap;
      this.renderer.texture.initSource(source);
      source.resource = resource;
    }
    bitmap.close();
  }
}
