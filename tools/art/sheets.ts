/** Draws the themes of `art/` and packs each into one picture with an index of its frames. */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import sharp from 'sharp';
import { type Sheet, sheets } from '../../art/index';
import { picture } from '../../art/svg';
import { doAll } from '../memory';
import { cachedContent, root } from './cache';
import { type Box, pack } from './pack';
import { type Pixels, renderPixels } from './render';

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

/** The picture without the empty columns on its left and right. */
function trimmed({ width, height, data }: Pixels): Pixels {
  const empty = (x: number) => {
    for (let y = 0; y < height; y++) if (data[(y * width + x) * 4 + 3] > 8) return false;
    return true;
  };
  let left = 0;
  let right = width;
  while (left < right && empty(left)) left++;
  while (right > left && empty(right - 1)) right--;
  if (left === right) throw new Error('A drawing to be trimmed is empty');
  const cut = new Uint8ClampedArray((right - left) * height * 4);
  for (let y = 0; y < height; y++) {
    cut.set(data.subarray((y * width + left) * 4, (y * width + right) * 4), y * (right - left) * 4);
  }
  return { width: right - left, height, data: cut };
}

/** Copies the picture to (x, y), and its edges once more around it. */
function copyWithEdges(image: Pixels, sheet: Pixels, x: number, y: number) {
  const from = new Uint32Array(image.data.buffer);
  const to = new Uint32Array(sheet.data.buffer);
  const { width, height } = image;
  for (let row = -padding; row < height + padding; row++) {
    const source = Math.min(Math.max(row, 0), height - 1) * width;
    const target = (y + row) * sheet.width + x;
    to.set(from.subarray(source, source + width), target);
    to.fill(from[source], target - padding, target);
    to.fill(from[source + width - 1], target + width, target + width + padding);
  }
}

async function drawSheet(
  name: string,
  { scale, quality, isSoft, isStretched, drawings }: Sheet,
): Promise<Buffer> {
  const images = new Map<string, Pixels>();
  await Promise.all(
    Object.entries(drawings).map(async ([frame, { width, height, svg, trim }]) => {
      // The filters inside the icons of the set leave hard edges.
      const oversize = svg.includes('<filter') ? 2 : 1;
      const image = await renderPixels(picture(width, height, svg), scale, oversize);
      images.set(frame, trim ? trimmed(image) : image);
    }),
  );
  const boxes: Box[] = Object.keys(drawings).map((frame) => {
    const { width, height } = images.get(frame) as Pixels;
    return { name: frame, width: width + padding * 2, height: height + padding * 2, x: 0, y: 0 };
  });
  const { width, height } = pack(boxes, sheetLimit);
  const sheet: Pixels = { width, height, data: new Uint8ClampedArray(width * height * 4) };
  const frames: Record<string, Frame> = {};
  for (const box of boxes) {
    const image = images.get(box.name) as Pixels;
    const x = box.x + padding;
    const y = box.y + padding;
    copyWithEdges(image, sheet, x, y);
    const { slice } = drawings[box.name];
    frames[box.name] = { x, y, w: image.width, h: image.height, ...(slice && { slice }) };
  }
  // AVIF would take two thirds of the bytes, but Chromium 156 shows an opacity of 16 in 255 as 0, and so cuts off glows
  // and shadows.
  // An alpha quality of 76 keeps 64 levels, plenty for edges and shadows. Smart subsampling keeps red strokes sharp.
  const webp = await sharp(sheet.data, { raw: { width, height, channels: 4 } })
    .webp({
      quality,
      alphaQuality: isSoft ? 100 : 76,
      smartSubsample: !isStretched,
      effort: isStretched ? 4 : 5,
    })
    .toBuffer();
  // One cached file holds both: the length of the index, the index, the picture.
  const index = JSON.stringify({ image: `${name}.webp`, scale, frames });
  const length = Buffer.alloc(4);
  length.writeUInt32LE(Buffer.byteLength(index));
  return Buffer.concat([length, Buffer.from(index), webp]);
}

/** Raise it when the same drawings shall give another sheet. */
const version = 4;

/** Draws the sheets that changed and writes them all to `src/generated/art`. */
export async function makeSheets() {
  const folder = `${root}src/generated/art/`;
  mkdirSync(folder, { recursive: true });
  const written = new Set(['stamp']);
  let done = 0;
  const jobs = Object.entries(sheets).map(([name, sheet]) => async () => {
    const key = JSON.stringify([version, name, sheet]);
    const content = await cachedContent(key, 'sheet', () => drawSheet(name, sheet));
    const start = 4 + content.readUInt32LE(0);
    writeFileSync(`${folder}${name}.json`, content.subarray(4, start));
    writeFileSync(`${folder}${name}.webp`, content.subarray(start));
    written.add(`${name}.json`).add(`${name}.webp`);
    done++;
  });
  const tell = () => console.log(`Drawing the pictures: ${done} of ${jobs.length} sheets are ready`);
  const timer = setInterval(tell, 5000);
  await doAll(jobs);
  clearInterval(timer);
  for (const file of readdirSync(folder)) if (!written.has(file)) rmSync(folder + file);
}
