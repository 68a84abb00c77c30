/** Turns drawings into pixels. */
import { renderAsync } from '@resvg/resvg-js';
import { drawnCharacters } from './characters';
import { drawingFonts } from './fonts';

/** A picture, four bytes a pixel: red, green, blue, opacity. */
export interface Pixels {
  width: number;
  height: number;
  data: Uint8ClampedArray;
}

let fontFiles: Promise<string[]> | undefined;

/** Renders an SVG, `scale` pixels for each of its units. */
async function render(svg: string, scale: number) {
  fontFiles ??= drawingFonts(drawnCharacters());
  return renderAsync(svg, {
    fitTo: { mode: 'zoom', value: scale },
    font: {
      loadSystemFonts: false,
      fontFiles: await fontFiles,
      defaultFontFamily: 'Noto Sans SC Thin Medium',
    },
  });
}

/** Renders an SVG. With `oversize` it is drawn so many times as large, and each pixel is the mean of what lies on it. */
export async function renderPixels(svg: string, scale: number, oversize = 1): Promise<Pixels> {
  const image = await render(svg, scale * oversize);
  const width = Math.max(1, Math.floor(image.width / oversize));
  const height = Math.max(1, Math.floor(image.height / oversize));
  const source = image.pixels;
  const data = new Uint8ClampedArray(width * height * 4);
  for (let y = 0, at = 0; y < height; y++) {
    for (let x = 0; x < width; x++, at += 4) {
      let [r, g, b, a] = [0, 0, 0, 0];
      for (let row = 0; row < oversize; row++) {
        let from = ((y * oversize + row) * image.width + x * oversize) * 4;
        for (let column = 0; column < oversize; column++, from += 4) {
          r += source[from];
          g += source[from + 1];
          b += source[from + 2];
          a += source[from + 3];
        }
      }
      if (a === 0) continue;
      // The renderer's colours are multiplied with their opacity; a picture file's are not.
      data[at] = (r * 255) / a;
      data[at + 1] = (g * 255) / a;
      data[at + 2] = (b * 255) / a;
      data[at + 3] = a / (oversize * oversize);
    }
  }
  return { width, height, data };
}
