import { host } from '../host';
import type { Pixels } from '../hostMedia';

/** How a texture is drawn, and on how many pixels. */
export interface TextureDrawing {
  width: number;
  height: number;
  draw(context: CanvasRenderingContext2D): void;
}

/**
 * A picture for the surface of models. Made from an address, or from a drawing that is done when it is first
 * needed; it holds no drawing library, so that lists of assets can name textures without loading one.
 */
export class Texture {
  #image: Pixels | null = null;

  constructor(
    /** What lists are searched by. */
    readonly name: string,
    private readonly source: string | TextureDrawing,
  ) {}

  /** Null until it has been fetched. */
  get image(): Pixels | null {
    if (!this.#image && typeof this.source !== 'string') {
      const canvas = host.createCanvas(this.source.width, this.source.height);
      this.source.draw(canvas.getContext('2d') as CanvasRenderingContext2D);
      this.#image = canvas;
    }
    return this.#image;
  }

  async load(): Promise<this> {
    if (typeof this.source === 'string') this.#image ??= await host.loadImage(this.source);
    return this;
  }
}
