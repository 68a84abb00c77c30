import { ColorMatrixFilter, Mesh, MeshGeometry, Sprite as PlainSprite, Texture } from 'pixi.js';
import { reportError } from '../errors';
import type { Size } from '../host';
import { type Color, clamp } from '../math';
import { deliver } from '../retry';
import { Deferred } from './deferred';
import { Picture, toTint } from './picture';
import type { SpriteFrame } from './spriteFrame';
import { roundedShape, type Shape, slicedShape } from './spriteShape';

/**
 * A picture, stretched into the node's box. A frame with borders keeps them.
 *
 * `<Sprite frame={frame('bar')} width={300} fill={0.5} />` shows the left half of a bar.
 */
export class Sprite extends Picture {
  /** Null shows nothing. */
  declare frame: SpriteFrame | null;
  /** Tint and opacity. */
  declare color: Color;
  declare grey: boolean;
  /** The share that is shown, from the left: 0 to 1. */
  declare fill: number;
  /** Rounds the corners; half the side makes a disc. */
  declare radius: number;

  static {
    Deferred.fields(Sprite, {
      frame: null,
      color: { r: 255, g: 255, b: 255, a: 255 },
      grey: false,
      fill: 1,
      radius: 0,
    });
  }

  #plain: PlainSprite | null = null;
  #shaped: Mesh<MeshGeometry> | null = null;
  /** The last frame that was shown. */
  #shown: SpriteFrame | null = null;

  measure(): Size {
    return { width: this.frame?.width ?? 0, height: this.frame?.height ?? 0 };
  }

  protected apply(): void {
    const { frame, color } = this;
    const { left, top, width, height } = this.size;
    const fill = clamp(this.fill, 0, 1);
    if (!frame || width <= 0 || height <= 0 || fill === 0) {
      this.show(null);
      return;
    }
    const view =
      this.radius > 0
        ? this.#shape(roundedShape(width, height, this.radius))
        : frame.slice || fill < 1
          ? this.#shape(slicedShape(frame, width, height, fill))
          : this.#stretch(width / frame.width, height / frame.height);
    this.#fetch(frame);
    view.texture = frame.texture;
    view.position.set(left, -top);
    view.tint = toTint(color);
    view.alpha = color.a / 255;
    if (this.grey !== view.filters?.length > 0) view.filters = this.grey ? [greyFilter()] : [];
    this.show(view);
  }

  /** A texture knows who shows it; what is not on show lets go of it. */
  protected override show(view: PlainSprite | Mesh | null): void {
    for (const own of [this.#plain, this.#shaped]) if (own && own !== view) own.texture = Texture.EMPTY;
    super.show(view);
  }

  #fetch(frame: SpriteFrame): void {
    if (frame === this.#shown) return;
    this.#shown = frame;
    if (!frame.fetch) return;
    const isWanted = () => this.#shown === frame && !this.isDestroyed;
    deliver(frame.name, frame.fetch, (error) => error && reportError(frame.name, error), isWanted);
  }

  #stretch(x: number, y: number): PlainSprite {
    this.#plain ??= new PlainSprite();
    this.#plain.scale.set(x, y);
    return this.#plain;
  }

  #shape({ positions, uvs, indices }: Shape): Mesh<MeshGeometry> {
    this.#shaped ??= new Mesh({ geometry: new MeshGeometry({}) });
    const { geometry } = this.#shaped;
    geometry.positions = positions;
    geometry.uvs = uvs;
    geometry.indices = indices;
    return this.#shaped;
  }
}

let sharedGrey: ColorMatrixFilter | undefined;

function greyFilter(): ColorMatrixFilter {
  if (!sharedGrey) {
    sharedGrey = new ColorMatrixFilter({ resolution: 'inherit' });
    sharedGrey.desaturate();
  }
  return sharedGrey;
}
