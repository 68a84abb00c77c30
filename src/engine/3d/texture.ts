const hasScreen = typeof document !== 'undefined';

/**
 * A picture for the surface of models. Made from an address, or from a function that draws it when it is first
 * needed; it holds no drawing library, so that lists of assets can name textures without loading one.
 */
export class Texture {
  #image: TexImageSource | null = null;

  constructor(
    /** What lists are searched by. */
    readonly name: string,
    private readonly source: string | (() => TexImageSource),
  ) {}

  /** Null until it has been fetched, and without a screen. */
  get image(): TexImageSource | null {
    if (!this.#image && hasScreen && typeof this.source === 'function') this.#image = this.source();
    return this.#image;
  }

  async load(): Promise<this> {
    if (this.#image || !hasScreen || typeof this.source !== 'string') return this;
    const image = new Image();
    image.src = this.source;
    await image.decode();
    this.#image = image;
    return this;
  }
}
