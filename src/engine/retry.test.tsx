/*
 * Runs the retry rule through a bundle, a lazy frame, a model's texture and a scene, against a
 * picture source that starts offline. Each test lets time pass, sets `isDown` to false and lets
 * more pass, so that a later try succeeds. The source reads `isDown` at each call and notes the
 * time in `requests`.
 */
import { BoxGeometry, type InstancedMesh, type MeshStandardMaterial, Scene } from 'three';
import { beforeEach, expect, test } from 'vitest';
import { Material, Mesh, Texture } from './3d';
import { Batches } from './3d/batches';
import { HeadlessApp } from './headless';
import type { Pixels } from './hostMedia';
import { Bundle, lazyFrame, resetScenes, root, Sprite, scenes } from './index';

const pixels = { width: 2, height: 2 } as Pixels;

let app: HeadlessApp;
let isDown = true;
/** When the picture was asked for, in seconds from the start. */
let requests: number[] = [];

beforeEach(() => {
  resetScenes();
  app = new HeadlessApp();
  isDown = true;
  requests = [];
  const start = app.host.now();
  app.host.loadImage = async () => {
    requests.push((app.host.now() - start) / 1000);
    if (isDown) throw new Error('offline');
    return pixels;
  };
});

const pass = (seconds: number) => app.run(seconds, undefined, 0.25);

test('an asset is asked for with growing pauses, and its loader hears of one failure and then of it', async () => {
  const bundle = new Bundle('pictures', { assets: { face: () => app.host.loadImage() } });
  const heard: unknown[] = [];
  bundle.load(
    'face',
    null,
    null,
    (error, face) => heard.push(error ?? face),
    () => true,
  );
  await pass(30);
  isDown = false;
  await pass(60);
  // Pauses double from 0.5 s up to the cap of 10 s: 0.5, 1, 2, 4, 8, 10, 10. The source is back at
  // 30 s, but the try at 35.5 s is the first to find it.
  expect(requests).toEqual([0, 0.5, 1.5, 3.5, 7.5, 15.5, 25.5, 35.5]);
  expect(heard).toEqual([new Error('offline'), pixels]);
});

test('a large picture is asked for only while a sprite shows it, and comes for the next one', async () => {
  const cloth = lazyFrame('cloth', 'cloth.webp', pixels);
  const first = root.addChild(<Sprite frame={cloth} />);
  await pass(3);
  first.destroy();
  await pass(60);
  // Tries fall at 0, 0.5 and 1.5 s; the sprite is gone at 3 s, before the one due at 3.5 s.
  expect(requests).toHaveLength(3);

  root.addChild(<Sprite frame={cloth} />);
  await pass(1);
  isDown = false;
  await pass(2);
  expect(cloth.texture.source.resource).toBe(pixels);
});

test('a model gets its texture when that comes', async () => {
  const scene = new Scene();
  const material = new Material({ mainTexture: new Texture('tiles', 'tiles.webp') });
  root.addChild(<Mesh mesh={{ name: 'tile', geometry: new BoxGeometry() }} material={material} />);
  new Batches(scene, () => 0).update();
  // After the try at 35.5 s the next is due at 45.5 s, within the ten seconds that follow.
  await pass(40);
  isDown = false;
  await pass(10);
  expect(((scene.children[0] as InstancedMesh).material as MeshStandardMaterial).map?.image).toBe(pixels);
});

test('a scene waits a while for its pictures, then fails, and can be tried again', async () => {
  scenes.register('slow', async () => ({ default: () => [], fetchAssets: () => app.host.loadImage() }));
  const outcomes: unknown[] = [];
  scenes.load('slow', (error) => outcomes.push(error));
  // `forAWhile` gives up at the fifth failure, which falls at 0.5 + 1 + 2 + 4 = 7.5 s.
  await pass(8);
  expect([outcomes.splice(0), scenes.current]).toEqual([[new Error('offline')], '']);

  // The count of failures starts afresh: tries at 0 and 0.5 s fail, the one at 1.5 s succeeds.
  scenes.load('slow', (error) => outcomes.push(error));
  await pass(1);
  isDown = false;
  await pass(1);
  expect([outcomes, scenes.current]).toEqual([[null], 'slow']);
});
