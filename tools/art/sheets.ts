/** Draws the themes of `art/` and packs each into one picture with an index of its frames. */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { type Sheet, sheets } from '../../art/index';
import { picture } from '../../art/svg';
import { cachedContent, root } from './cache';
import { drawnCharacters } from './characters';
import { type Box, pack } from './pack';
import { renderToCanvas } from './render';

/** Pixels around each frame that repeat its edge, so that a scaled frame shows nothing of its neighbour. */
const padding = 2;
const sheetLimit = 2048;

interface Frame {
  x: number;
  y: number;
  w: number;
  h: number;
  slice?: number[];
}

/** Draws the picture at (x, y) and its edges once more around it. */
function placeWithEdges(sheet: Canvas, image: Canvas, x: number, y: number) {
  const context = sheet.getContext('2d');
  const { width: w, height: h } = image;
  const p = padding;
  const parts: [number, number, number, number, number, number, number, number][] = [
    [0, 0, 1, h, x - p, y, p, h],
    [w - 1, 0, 1, h, x + w, y, p, h],
    [0, 0, w, 1, x, y - p, w, p],
    [0, h - 1, w, 1, x, y + h, w, p],
    [0, 0, 1, 1, x - p, y - p, p, p],
    [w - 1, 0, 1, 1, x + w, y - p, p, p],
    [0, h - 1, 1, 1, x - p, y + h, p, p],
    [w - 1, h - 1, 1, 1, x + w, y + h, p, p],
  ];
  for (const part of parts) context.drawImage(image, ...part);
  context.drawImage(image, x, y);
}

/** The picture without the empty columns on its left and right. */
function trimmed(image: Canvas): Canvas {
  const { width, height } = image;
  const pixels = image.getContext('2d').getImageData(0, 0, width, height).data;
  const empty = (x: number) => {
    for (let y = 0; y < height; y++) if (pixels[(y * width + x) * 4 + 3] > 8) return false;
    return true;
  };
  let left = 0;
  let right = width;
  while (left < width && empty(left)) left++;
  while (right > left && empty(right - 1)) right--;
  const canvas = createCanvas(Math.max(1, right - left), height);
  canvas.getContext('2d').drawImage(image, -left, 0);
  return canvas;
}

async function drawSheet(name: string, { scale, quality, soft, drawings }: Sheet): Promise<Buffer> {
  const images = new Map<string, Canvas>();
  await Promise.all(
    Object.entries(drawings).map(async ([frame, { width, height, svg, trim }]) => {
      const image = await renderToCanvas(picture(width, height, svg), scale, soft ? 1 : 2);
      images.set(frame, trim ? trimmed(image) : image);
    }),
  );
  const boxes: Box[] = Object.keys(drawings).map((frame) => {
    const image = images.get(frame) as Canvas;
    return { name: frame, width: image.width + padding * 2, height: image.height + padding * 2, x: 0, y: 0 };
  });
  const size = pack(boxes, sheetLimit);
  const sheet = createCanvas(size.width, size.height);
  const frames: Record<string, Frame> = {};
  for (const box of boxes) {
    const image = images.get(box.name) as Canvas;
    const x = box.x + padding;
    const y = box.y + padding;
    placeWithEdges(sheet, image, x, y);
    const { slice } = drawings[box.name];
    frames[box.name] = { x, y, w: image.width, h: image.height, ...(slice && { slice }) };
  }
  const index = JSON.stringify({ image: `${name}.webp`, scale, frames });
  const webp = await sheet.encode('webp', quality);
  // One cached file holds both: the length of the index, the index, the picture.
  const length = Buffer.alloc(4);
  length.writeUInt32LE(Buffer.byteLength(index));
  return Buffer.concat([length, Buffer.from(index), webp]);
}

/** Draws the sheets that changed and writes them all to `src/generated/art`. */
export async function makeSheets() {
  const folder = `${root}src/generated/art/`;
  mkdirSync(folder, { recursive: true });
  const written = new Set(['stamp']);
  for (const [name, sheet] of Object.entries(sheets)) {
    const key = JSON.stringify([1, name, sheet, drawnCharacters()]);
    const content = await cachedContent(key, 'sheet', () => drawSheet(name, sheet));
    const start = 4 + content.readUInt32LE(0);
    writeFileSync(`${folder}${name}.json`, content.subarray(4, start));
    writeFileSync(`${folder}${name}.webp`, content.subarray(start));
    written.add(`${name}.json`).add(`${name}.webp`);
  }
  for (const file of readdirSync(folder)) if (!written.has(file)) rmSync(folder + file);
}
