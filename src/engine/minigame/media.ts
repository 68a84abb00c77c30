/*
 * Supplies canvases, pictures, fonts and sound by way of the runtime. Files go through `fetchFile`
 * first, so that one in a subpackage is loaded before it is read. Each call of `runtimeMedia`
 * makes an audio context with listeners of its own.
 */
import type { Media, Pixels, Speakers } from '../hostMedia';
import { limiterOf } from '../limiter';
import { shrink } from '../shrink';
import { promised, runtime } from './runtime';
import { fetchFile } from './subpackages';

/** The drawing libraries listen for a lost context, of which this runtime never tells. */
export function createCanvas(width = 1, height = 1): HTMLCanvasElement {
  const canvas = Object.assign(runtime().createCanvas(), { width, height });
  canvas.addEventListener ??= () => {};
  canvas.removeEventListener ??= () => {};
  return canvas;
}

function speakers(): Speakers {
  const wx = runtime();
  const context = wx.createWebAudioContext();
  let isSeen = true;
  // Without an argument it applies the last known state again: an interruption that ends while the
  // game is hidden leaves the sound suspended.
  const follow = (isNowSeen = isSeen) => {
    isSeen = isNowSeen;
    void (isSeen ? context.resume() : context.suspend());
  };
  wx.onHide(() => follow(false));
  wx.onShow(() => follow(true));
  wx.onAudioInterruptionEnd(() => follow());
  return {
    input: limiterOf(context),
    async decode(filePath) {
      await fetchFile(filePath);
      const { data } = await promised<{ data: ArrayBuffer }>((answer) =>
        wx.getFileSystemManager().readFile({ filePath, ...answer }),
      );
      // The result comes through the two callbacks; whatever the call itself returns is ignored.
      return new Promise((resolve, reject) => void context.decodeAudioData(data, resolve, reject));
    },
  };
}

export const runtimeMedia = (): Media => ({
  createCanvas,
  async loadImage(src, longest = Number.POSITIVE_INFINITY) {
    await fetchFile(src);
    const picture = await new Promise<Pixels>((resolve, reject) => {
      const image = runtime().createImage();
      image.onload = () => resolve(image);
      image.onerror = () => reject(new Error(`${src} is no picture`));
      // Set last, so that both handlers are in place before loading starts.
      image.src = src;
    });
    return shrink(picture, longest);
  },
  fonts: {
    // Where a font cannot be read, the device's own letters are better than no game.
    add: (family, path) => fetchFile(path).then(() => runtime().loadFont(path) ?? family),
  },
  speakers: speakers(),
});
