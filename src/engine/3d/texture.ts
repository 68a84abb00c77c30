import { host } from '../host';
import type { Pixels } from '../hostMedia';

/** How a texture is drawn, and on how many pixels. */
export interface TextureDrawing {
  width: number;
  height: number;
  draw(context: CanvasRenderingContext2D): void;
}

/** Those that are decoded, and wait to be sent to the graphics card. */
export const decodedTextures = new Set<Texture>();

/**
 * A picture for the surface of models. Made from an address, or from a drawing that is done when it is first
 * needed; it holds no drawing library, so that lists of assets can name textures without loading one.
 */
export class Texture {
  #image: Pixels | null = null;
  #bitmap: ImageBitmap | null = null;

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

  /** What the graphics card gets. */
  get pixels(): Pixels | ImageBitmap | null {
    return this.#bitmap ?? this.image;
  }

  /**
   * Right before it is drawn: decoded beside the game, it does not hold up the frame. A picture with holes needs "none",
   * since surfaces take their alpha apart; with any other, that would hold up the game.
   */
  async decode(alpha?: PremultiplyAlpha): Promise<void> {
    if (!this.#image || this.#bitmap) return;
    this.#bitmap = (await host.decode?.(this.#image, alpha)?.catch(() => null)) ?? null;
    if (this.#bitmap) decodedTextures.add(this);
  }

  /** The graphics card has it. Kept, the bitmap would take as much memory again. */
  forgetBitmap(): void {
    this.#bitmap?.close();
    this.#bitmap = null;
    decodedTextures.delete(this);
  }

  async load(): Promise<this> {
    if (typeof this.source === 'string') this.#image ??= await host.loadImage(this.source);
    return this;
  }
}
