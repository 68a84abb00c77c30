/*
 * Checks `shrink` on pictures drawn and encoded here, and on a bare size that it must refuse
 * before drawing; the host is set first because `shrink` gets its canvas from it.
 */
import { createCanvas, type Image, loadImage } from '@napi-rs/canvas';
import { expect, it } from 'vitest';
import { HeadlessHost } from './headless';
import { setHost } from './host';
import type { Pixels } from './hostMedia';
import { shrink } from './shrink';

setHost(new HeadlessHost());

async function picture(width: number, height: number): Promise<Image> {
  const canvas = createCanvas(width, height);
  const context = canvas.getContext('2d');
  context.fillStyle = '#c00000';
  context.fillRect(0, 0, width, height);
  return loadImage(canvas.toBuffer('image/png'));
}

it('keeps a large picture at the size it is drawn at, and a small one as it came', async () => {
  const large = (await picture(1000, 500)) as unknown as Pixels;
  const small = shrink(large, 100) as HTMLCanvasElement;
  expect([small.width, small.height]).toEqual([100, 50]);
  // The last pixel, opaque and with 0xc0 = 192 as its red, shows that the drawing reaches the far
  // corner.
  expect([...(small.getContext('2d')?.getImageData(99, 49, 1, 1).data ?? [])]).toEqual([192, 0, 0, 255]);
  expect(shrink(large, 1000)).toBe(large);
});

it('refuses what would take too long to decode', () => {
  // That is 64,000,000 pixels against a limit of 4096² = 16,777,216.
  expect(() => shrink({ width: 8000, height: 8000 } as Pixels, 100)).toThrow('too many');
});
