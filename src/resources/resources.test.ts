/*
 * Checks that the pictures and sounds named by the configuration can be loaded through the engine.
 * Paths are built from the same JSON tables and enum that the game uses, so a new entry without
 * its asset fails under its own path.
 */
import { beforeAll, expect, test } from 'vitest';
import { AudioEnum } from '../core/enums/AudioEnum';
import { AudioClip, resources as bundle, SpriteFrame, setResources } from '../engine';
import { resources } from '.';
import props from './config/PropConfig.json';
import ranks from './config/rank.json';

beforeAll(() => setResources(resources));

/**
 * Turns the loader's callback into a promise. A null asset still resolves, and the `?.` in the
 * tests then makes the expectation fail.
 */
const load = <T>(path: string, type: new (...args: never[]) => T) =>
  new Promise<T | null>((resolve, reject) =>
    bundle.load(path, type, null, (error, asset) => (error ? reject(error) : resolve(asset))),
  );

/**
 * Props may share an image; the set keeps each path to one test.
 */
const images = [...new Set(props.propConfigData.map(({ image }) => image))];
const frames = props.propConfigData.map(({ code }) => code).filter((code) => code >= 5000);

test.each([
  ...['big', 'mid', 'small'].flatMap((size) => images.map((image) => `texture/prop/${size}/${image}`)),
  ...['hall', 'room'].flatMap((place) =>
    frames.map((code) => `texture/decoration/avatar_frame/${code}_${place}`),
  ),
  ...[0, 1, 2, 3].flatMap((size) => ranks.map(({ image }) => `texture/rank/${size}/${image}`)),
])('has a picture under %s', async (path) => {
  expect((await load(`${path}/spriteFrame`, SpriteFrame))?.width).toBeGreaterThan(0);
});

test('tells of a prop without a picture through the callback', async () => {
  await expect(load('texture/prop/mid/9999/spriteFrame', SpriteFrame)).rejects.toThrow();
});

test.each([
  ...Object.values(AudioEnum),
  ...[201, 202, 203, 204, 205].map((code) => `interaction/action/${code}`),
])('has a sound under %s', async (path) => {
  expect((await load(path, AudioClip))?.name).toBe(path);
});
