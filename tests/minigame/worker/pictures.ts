/** Canvases, pictures and fonts. The game gets plain records; the drawing contexts are taught to look inside them. */
import { readSync } from './files';
import { browser } from './globals';

/**
 * Leads from the record that the game holds to the canvas with its pixels. The keys are weak, so a
 * picture the game has dropped can be freed.
 */
const pixelsOf = new WeakMap<object, OffscreenCanvas>();

// Replaces the methods on the prototypes, which covers every context of the worker, whenever it is
// made. Each prototype has only some of the four names; the rest are skipped.
for (const { prototype } of browser.contexts) {
  const methods = prototype as unknown as Record<string, (...values: unknown[]) => unknown>;
  for (const name of ['texImage2D', 'texSubImage2D', 'drawImage', 'createPattern']) {
    const original = methods[name];
    if (!original) continue;
    methods[name] = function (...values) {
      // Numbers and other arguments without an entry pass through unchanged, as a WeakMap answers
      // undefined for them.
      return original.apply(
        this,
        values.map((value) => pixelsOf.get(value as object) ?? value),
      );
    };
  }
}

/**
 * Width and height are accessors, so that setting one on the record resizes the real canvas, which
 * also clears it.
 */
function wrap(real: OffscreenCanvas) {
  const canvas = { getContext: (kind: '2d', options?: object) => real.getContext(kind, options) };
  for (const side of ['width', 'height'] as const) {
    Object.defineProperty(canvas, side, {
      get: () => real[side],
      set: (size) => {
        real[side] = size;
      },
    });
  }
  pixelsOf.set(canvas, real);
  return canvas;
}

function createImage() {
  const image = { width: 0, height: 0, onload: () => {}, onerror: (_error: unknown) => {} };
  const show = async (file: Blob | Promise<Blob>) => {
    const bitmap = await browser.createImageBitmap(await file);
    const real = new browser.OffscreenCanvas(bitmap.width, bitmap.height);
    real.getContext('2d', { willReadFrequently: true })?.drawImage(bitmap, 0, 0);
    pixelsOf.set(Object.assign(image, { width: real.width, height: real.height }), real);
  };
  return Object.defineProperty(image, 'src', {
    set(src: string) {
      // A path in the package is read at once: a missing file throws from the assignment to `src`,
      // while a failed download reaches onerror.
      const file = /^https?:/.test(src)
        ? browser.fetch(src).then((reply) => reply.blob())
        : new browser.Blob([readSync(src)]);
      // The handlers are looked up only when the picture is ready, so the game may set them after
      // `src`.
      show(file).then(
        () => image.onload(),
        (error) => image.onerror(error),
      );
    },
  });
}

/** The family is the runtime's to choose. */
function loadFont(path: string): string | null {
  const file = readSync(path);
  // Compares the first four bytes, read in big-endian order; a font file that starts otherwise
  // yields null and is not registered.
  if (new DataView(file).getUint32(0) !== 0x10000) return null;
  // Numbered by the fonts present before this one is added: with two there, the next is "font2".
  const family = `font${browser.fonts.size}`;
  browser.fonts.add(new browser.FontFace(family, file));
  return family;
}

export function pictureCalls(screen: OffscreenCanvas) {
  // The first canvas the game creates is the visible screen. Once that is popped, each further
  // call gets a new one of 1 by 1 pixel, for the game to resize.
  const first = [screen];
  return {
    createCanvas: () => wrap(first.pop() ?? new browser.OffscreenCanvas(1, 1)),
    createImage,
    loadFont,
  };
}
