/** Turns drawings into pixels. */
import { readdirSync, readFileSync } from 'node:fs';
import { type Canvas, createCanvas, loadImage } from '@napi-rs/canvas';
import { renderAsync } from '@resvg/resvg-js';
import { root } from './cache';
import { drawingFonts } from './fonts';

let fontFiles: Promise<string[]> | undefined;

/** Every character that stands in a source file of `art/`, and ASCII. */
function drawnCharacters(): string {
  const characters = new Set<string>();
  for (let code = 32; code < 127; code++) characters.add(String.fromCharCode(code));
  for (const file of readdirSync(`${root}art`, { recursive: true, encoding: 'utf8' })) {
    if (!/\.tsx?$/.test(file)) continue;
    for (const character of readFileSync(`${root}art/${file}`, 'utf8')) {
      if (character > '~') characters.add(character);
    }
  }
  return [...characters].sort().join('');
}

/** Renders an SVG to a PNG, `scale` pixels for each of its units. */
export async function renderSvg(svg: string, scale: number): Promise<Buffer> {
  fontFiles ??= drawingFonts(drawnCharacters());
  const image = await renderAsync(svg, {
    fitTo: { mode: 'zoom', value: scale },
    font: { loadSystemFonts: false, fontFiles: await fontFiles, defaultFontFamily: 'Noto Sans SC' },
  });
  return image.asPng();
}

/** Renders an SVG onto a canvas of its own. */
export async function renderToCanvas(svg: string, scale: number): Promise<Canvas> {
  const image = await loadImage(await renderSvg(svg, scale));
  const canvas = createCanvas(image.width, image.height);
  canvas.getContext('2d').drawImage(image, 0, 0);
  return canvas;
}
