/** Turns drawings into pixels. */
import { type Canvas, createCanvas, loadImage } from '@napi-rs/canvas';
import { renderAsync } from '@resvg/resvg-js';
import { drawnCharacters } from './characters';
import { drawingFonts } from './fonts';

let fontFiles: Promise<string[]> | undefined;

/** Renders an SVG to a PNG, `scale` pixels for each of its units. */
export async function renderSvg(svg: string, scale: number): Promise<Buffer> {
  fontFiles ??= drawingFonts(drawnCharacters());
  const image = await renderAsync(svg, {
    fitTo: { mode: 'zoom', value: scale },
    font: { loadSystemFonts: false, fontFiles: await fontFiles, defaultFontFamily: 'Noto Sans SC' },
  });
  return image.asPng();
}

/**
 * Renders an SVG onto a canvas of its own. Filters and clips leave hard edges, so it is drawn larger first,
 * `oversize` times.
 */
export async function renderToCanvas(svg: string, scale: number, oversize = 2): Promise<Canvas> {
  const image = await loadImage(await renderSvg(svg, scale * oversize));
  const canvas = createCanvas(Math.round(image.width / oversize), Math.round(image.height / oversize));
  const context = canvas.getContext('2d');
  context.imageSmoothingQuality = 'high';
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas;
}
