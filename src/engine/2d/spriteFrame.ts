import { ImageSource, Rectangle, Texture } from 'pixi.js';
import { reportError } from '../errors';
import { host, type Size } from '../host';

/** Widths of the borders that keep their size when the picture is stretched: left, top, right, bottom. */
export type Slice = readonly [number, number, number, number];

/** A picture or a part of one. Its size is known before its pixels are, and without a screen. */
export class SpriteFrame {
  constructor(
    readonly name: string,
    readonly texture: Texture,
    readonly slice?: Slice,
  ) {}

  /** Of a picture that is fetched only when something is about to show it. Rejected when that fails. */
  fetch?: () => Promise<void>;

  /** Design units. */
  get width(): number {
    return this.texture.orig.width;
  }

  get height(): number {
    return this.texture.orig.height;
  }
}

/** One white unit square, to be tinted and stretched. */
export const whiteFrame = new SpriteFrame('white', Texture.WHITE);

/** The frames of all sheets loaded so far. */
export const frames = new Map<string, SpriteFrame>();

/** A picture of the loaded sheets. One that is missing is reported, and its place stays empty. */
export function frame(name: string): SpriteFrame | null {
  const found = frames.get(name);
  if (!found) reportError('frame', new Error(`no loaded sheet has a picture "${name}"`));
  return found ?? null;
}

/** What the art tools write beside each sheet: boxes in its pixels, borders in design units. */
export interface SheetManifest {
  image: string;
  /** Pixels to a design unit. */
  scale: number;
  frames: Record<string, { x: number; y: number; w: number; h: number; slice?: readonly number[] }>;
}

/** Makes the frames known at once; the promise waits for their pixels. */
export async function loadSheet(manifest: SheetManifest, imageUrl: string): Promise<void> {
  const { scale } = manifest;
  const textures = Object.entries(manifest.frames).map(([name, { x, y, w, h, slice }]) => {
    const box = new Rectangle(x / scale, y / scale, w / scale, h / scale);
    // A dynamic texture tells the pictures that already show it of its pixels.
    const texture = new Texture({ source: Texture.EMPTY.source, frame: box, dynamic: true });
    frames.set(name, new SpriteFrame(name, texture, slice as Slice | undefined));
    return texture;
  });
  const image = await host.loadImage(imageUrl);
  // Smaller copies take a third more memory, and a coarse sheet is never shown small enough to need them.
  const source = new ImageSource({ resource: image, resolution: scale, autoGenerateMipmaps: scale > 1.2 });
  for (const texture of textures) {
    texture.source = source;
    texture.update();
  }
}

/** The pixels of a side that the graphics card takes: at least 2048. Some browsers own to no more, to hide the machine. */
export const graphicsCard = { longest: Number.POSITIVE_INFINITY };

/** A large picture with a file of its own, fetched once, when it is first shown, and made to fit the graphics card. */
export function lazyFrame(name: string, url: string, { width, height }: Size, slice?: Slice): SpriteFrame {
  const box = new Rectangle(0, 0, width, height);
  const texture = new Texture({ source: Texture.EMPTY.source, frame: box, dynamic: true });
  const load = async () => {
    const image = await host.loadImage(url, graphicsCard.longest);
    texture.source = new ImageSource({ resource: image, resolution: image.width / width });
    texture.update();
  };
  let loading: Promise<void> | undefined;
  const lazy = new SpriteFrame(name, texture, slice);
  lazy.fetch = () => {
    loading ??= load().catch((error) => {
      loading = undefined;
      throw error;
    });
    return loading;
  };
  return lazy;
}
