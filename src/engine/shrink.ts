import { host } from './host';
import type { Pixels } from './hostMedia';

/** More than a phone's photographs have. Decoding four times as many holds up a slow device for seconds. */
const MOST_PIXELS = 4096 ** 2;

/**
 * Makes a picture so small that no side is longer than `longest`. Browsers decode a picture that has just loaded
 * only when it is drawn, so hand it over before: one that is far too large is then refused at no cost.
 */
export function shrink(picture: Pixels, longest: number): Pixels {
  const { width, height } = picture;
  const scale = longest / Math.max(width, height);
  if (scale >= 1) return picture;
  if (width * height > MOST_PIXELS) throw new Error(`${width} × ${height} pixels are too many`);
  const canvas = host.createCanvas(Math.ceil(width * scale), Math.ceil(height * scale));
  // A canvas that is read stays in the main memory. Otherwise the graphics card would take the whole picture first.
  const context = canvas.getContext('2d', { willReadFrequently: true }) as CanvasRenderingContext2D;
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas;
}
