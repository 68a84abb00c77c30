import type { Fonts, Media } from '../hostMedia';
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

export const pageMedia = (): Media => ({
  createCanvas: (width, height) => Object.assign(document.createElement('canvas'), { width, height }),
  async loadImage(url, longest = Number.POSITIVE_INFINITY) {
    const image = new Image();
    // Of the page's own pictures, the browser would fetch those again that the style sheet has asked for.
    if (new URL(url, location.href).origin !== location.origin) image.crossOrigin = 'anonymous';
    image.src = url;
    await new Promise((resolve, reject) => {
      image.onload = resolve;
      image.onerror = () => reject(new Error(`${url} is no picture`));
    });
    const picture = shrink(image, longest);
    if (picture === image) await image.decode();
    return picture;
  },
  fonts,
  speakers: typeof AudioContext === 'undefined' ? null : new PageSpeakers(),
});
