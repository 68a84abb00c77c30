import type { Fonts, Media, Pixels } from '../hostMedia';
import { keepTrying } from '../retry';
import { shrink } from '../shrink';
import { PageSpeakers } from './speakers';

/** One wait for all labels: without a server, each would otherwise go on asking by itself. */
let namesFont: Promise<unknown> | undefined;

const fonts: Fonts = {
  async add(family, url) {
    const font = new FontFace(family, `url(${url})`);
    document.fonts.add(font);
    await font.load().catch((error) => {
      document.fonts.delete(font);
      throw error;
    });
    return family;
  },
  fetchGlyphs(families, text) {
    // Players' names may hold any character. This font comes in many small files, each when one of its signs is asked for.
    namesFont ??= keepTrying(
      () => import('@fontsource/noto-sans-sc/500.css'),
      () => true,
    );
    namesFont.then(() => document.fonts.load(`20px ${families}`, text)).catch(() => {});
  },
};

/** The files of the game's own pictures, as they came. */
const files = new WeakMap<Pixels, Blob>();

async function showFile(image: HTMLImageElement, url: string): Promise<void> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`${url} answers ${answer.status}`);
  const file = await answer.blob();
  const address = URL.createObjectURL(file);
  await show(image, address).finally(() => URL.revokeObjectURL(address));
  files.set(image, file);
}

/** Rejected, and not thrown, where a browser has no such function. */
const decodeFile = async (file: Blob, premultiplyAlpha: PremultiplyAlpha) =>
  createImageBitmap(file, { premultiplyAlpha });

function show(image: HTMLImageElement, url: string): Promise<unknown> {
  return new Promise((resolve, reject) => {
    image.onload = resolve;
    image.onerror = () => reject(new Error(`${url} is no picture`));
    image.src = url;
  });
}

export const pageMedia = (): Media => ({
  createCanvas: (width, height) => Object.assign(document.createElement('canvas'), { width, height }),
  async loadImage(url, longest = Number.POSITIVE_INFINITY) {
    const image = new Image();
    if (new URL(url, location.href).origin === location.origin) await showFile(image, url);
    else {
      image.crossOrigin = 'anonymous';
      await show(image, url);
    }
    const picture = shrink(image, longest);
    if (picture === image && !files.has(image)) await image.decode();
    return picture;
  },
  decode(picture, alpha = 'premultiply') {
    const file = files.get(picture);
    return file && decodeFile(file, alpha);
  },
  fonts,
  speakers: typeof AudioContext === 'undefined' ? null : new PageSpeakers(),
});
