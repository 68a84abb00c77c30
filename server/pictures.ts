/*
 * Turns the SVG portraits into bitmaps. Avatars go through a canvas, which encodes them as JPEG,
 * while the shared picture is written as PNG by the renderer itself.
 */
import { createCanvas } from '@napi-rs/canvas';
import { Resvg } from '@resvg/resvg-js';
import { PORTRAIT, portrait } from '../art/portraits';
import { picture, place } from '../art/svg';
import { AVATARS } from './accounts';

/**
 * No system fonts are loaded, so a drawing must not rely on text in one of them.
 */
const render = (width: number, height: number, drawing: string) =>
  new Resvg(picture(width, height, drawing), { font: { loadSystemFonts: false } }).render();

/** The players' pictures, JPEG, the first one being number 1. */
export function drawAvatars() {
  return Array.from({ length: AVATARS }, (_, index) => {
    const canvas = createCanvas(PORTRAIT, PORTRAIT);
    const context = canvas.getContext('2d');
    const pixels = context.createImageData(PORTRAIT, PORTRAIT);
    // The rendering must have the canvas's size, as its pixels are copied in one piece.
    pixels.data.set(render(PORTRAIT, PORTRAIT, portrait(index + 1)).pixels);
    context.putImageData(pixels, 0, 0);
    return canvas.toBuffer('image/jpeg', 90);
  });
}

/** The picture of a shared card, PNG: four players. */
export function drawSharePicture() {
  // Two columns 250 wide, in rows 200 apart. The fourth lands at 250, 184. Portraits are scaled to
  // 250, so the lower row, drawn later, overlaps the upper by 50.
  const four = [2, 3, 9, 6].map((number, i) =>
    place(portrait(number), (i % 2) * 250, Math.floor(i / 2) * 200 - 16, 250 / PORTRAIT),
  );
  return render(500, 400, four.join('')).asPng();
}
