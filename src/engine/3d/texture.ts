/**
 * A picture for the surface of models. Made from an address or from something already drawn; it holds no
 * drawing library, so that lists of assets can name textures without loading one.
 */
export class Texture {
  image: TexImageSource | null = null;

  constructor(
    /** What lists are searched by. */
    readonly name: string,
    private readonly source: string | (() => TexImageSource),
  ) {}

  /** Fetches the picture. Without a screen there is nothing to fetch. */
  async load(): Promise<this> {
    if (this.image || typeof document === 'undefined') return this;
    if (typeof this.source === 'string') {
      const image = new Image();
      image.src = this.source;
      await image.decode();
      this.image = image;
    } else {
      this.image = this.source();
    }
    return this;
  }
}
