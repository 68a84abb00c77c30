/*
 * Runs `Uploads` on a stage with one sprite, with a host whose decoding is faked and a renderer
 * that only notes what it is sent. A first `have` asks for the missing picture, `settled` lets
 * decoding and upload finish, and the next `have` shows the outcome. Counters, source and stage
 * are made anew before each test.
 */
import { Container, ImageSource, Sprite, Texture, type WebGLRenderer } from 'pixi.js';
import { beforeEach, expect, it } from 'vitest';
import { HeadlessHost, settled } from '../headless';
import { type Host, setHost } from '../host';
import type { Pixels } from '../hostMedia';
import { Uploads } from './uploads';

/**
 * 999 × 999 is 998,001 pixels, well above the 240,000 below which `Uploads` does not wait.
 */
const picture = { width: 999, height: 999 } as Pixels;
let host: HeadlessHost & Host;
let sent: unknown[];
let closed: number;
let source: ImageSource;
let stage: Container;
let uploads: Uploads;

beforeEach(() => {
  host = new HeadlessHost();
  setHost(host);
  sent = [];
  closed = 0;
  host.decode = async () => ({ ...picture, close: () => void closed++ }) as ImageBitmap;
  source = new ImageSource({ resource: picture });
  stage = new Container({ children: [new Sprite(new Texture({ source }))] });
  const initSource = ({ resource, _gpuData }: ImageSource) => {
    // `#upload` puts the bitmap into `resource` only for the length of this call, so it must be
    // noted here. The entry under 1, the renderer's `uid`, is what `have` looks for.
    sent.push(resource);
    Object.assign(_gpuData, { 1: {} });
  };
  uploads = new Uploads({ uid: 1, context: {}, texture: { initSource } } as unknown as WebGLRenderer);
});

it('sends a picture decoded when it is first shown and when the card has given it back, and keeps no bitmap', async () => {
  for (const times of [1, 2]) {
    expect(uploads.have(stage)).toBe(false);
    await settled();
    expect(uploads.have(stage)).toBe(true);
    expect([sent.length, closed]).toEqual([times, times]);
    expect(sent).not.toContain(picture);
    expect(source.resource).toBe(picture);
    // Without its entry the source counts as given back, so the second round must decode again.
    source._gpuData = {};
  }
});

it('counts what is shown as used before anything is drawn, however long the page was hidden', async () => {
  uploads.have(stage);
  await settled();
  host.pass(60_000);
  uploads.have(stage);
  expect(source._gcLastUsed).toBe(host.elapsed());
});

it('decodes nothing that is hidden', () => {
  stage.children[0].visible = false;
  expect(uploads.have(stage)).toBe(true);
});

it('waits for no picture of a view that has gone meanwhile', () => {
  expect(uploads.have(stage)).toBe(false);
  stage.removeChildren();
  expect(uploads.have(stage)).toBe(true);
});

it('stops nothing for a small picture, such as the face of a player who comes', () => {
  // 400 × 400 is 160,000 pixels, below the limit. The big sprite is hidden so that only this one
  // counts.
  stage.addChild(
    new Sprite(new Texture({ source: new ImageSource({ resource: { width: 400, height: 400 } as Pixels }) })),
  );
  stage.children[0].visible = false;
  expect(uploads.have(stage)).toBe(true);
});

it('leaves a picture to the frame that shows it where it cannot be decoded beside the game', async () => {
  // The rejection puts the source into `#plain`, so the second `have` no longer waits for it.
  host.decode = () => Promise.reject(new Error('no'));
  expect(uploads.have(stage)).toBe(false);
  await settled();
  expect(uploads.have(stage)).toBe(true);
  expect(sent).toEqual([]);
});
