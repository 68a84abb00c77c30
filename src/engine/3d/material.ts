import type { Color } from '../math';
import type { Texture } from './texture';

/** How a surface takes the light. Materials copied from each other share their finish. */
export interface Finish {
  /** 0 mirrors, 1 is chalk. */
  roughness: number;
  metalness: number;
  /** Shows its colour as it is, whatever the light. */
  unlit: boolean;
  /** Lets things behind it through, by the alpha of colour and texture. */
  transparent: boolean;
  /** Adds its light to what lies behind it. */
  glowing: boolean;
  /** Seen from both sides. */
  doubleSided: boolean;
  /** Lies flat on another surface and is drawn over it. */
  decal: boolean;
  /** Among see-through surfaces: higher ones are drawn later. */
  order: number;
  /** Shows nothing but the shadows that fall on it. */
  onlyShadows: boolean;
}

const plainFinish: Finish = {
  roughness: 0.6,
  metalness: 0,
  unlit: false,
  transparent: false,
  glowing: false,
  doubleSided: false,
  decal: false,
  order: 0,
  onlyShadows: false,
};

/** The look of a surface, shared by everything that wears it: a change shows on all of them. */
export class Material {
  readonly finish: Readonly<Finish>;
  /** Grows with every change. */
  version = 0;

  #mainColor: Color = { r: 255, g: 255, b: 255, a: 255 };
  #mainTexture: Texture | null = null;

  constructor(
    look: Partial<Finish> & { mainColor?: Color; mainTexture?: Texture } = {},
    finish?: Readonly<Finish>,
  ) {
    const { mainColor, mainTexture, ...given } = look;
    this.finish = finish ?? {
      ...plainFinish,
      ...given,
      transparent: !!(given.transparent || given.onlyShadows),
    };
    if (mainColor) this.#mainColor = { ...mainColor };
    if (mainTexture) this.#mainTexture = mainTexture;
  }

  /** Multiplies the texture. Reading it gives a copy. */
  get mainColor(): Color {
    return { ...this.#mainColor };
  }

  set mainColor(color: Partial<Color>) {
    this.#mainColor = { ...this.#mainColor, ...color };
    this.version++;
  }

  get mainTexture(): Texture | null {
    return this.#mainTexture;
  }

  set mainTexture(texture: Texture | null) {
    if (texture === this.#mainTexture) return;
    this.#mainTexture = texture;
    this.version++;
  }

  copy(): Material {
    return new Material(
      { mainColor: this.#mainColor, mainTexture: this.#mainTexture ?? undefined },
      this.finish,
    );
  }
}
