/*
 * Checks with a fake collector and a headless game that the sweep after a scene change waits for a
 * drawn frame, then happens just once.
 */
import type { WebGLRenderer } from 'pixi.js';
import { expect, it } from 'vitest';
import { director } from './director';
import { sweepAfterScenes } from './drawing';
import { HeadlessApp } from './headless';
import { scenes } from './scenes';

it('gives back what only the last scene showed once the new one has been drawn, however late that is', async () => {
  const app = new HeadlessApp();
  const sweeps: number[] = [];
  // Notes the limit in force during the call, because the sweep puts the usual one back right
  // afterwards.
  const gc = { now: 0, maxUnusedTime: 0, run: () => sweeps.push(gc.maxUnusedTime) };
  let areLeftOut = false;
  director.afterFrame.push(() => {
    if (areLeftOut) return;
    gc.now += 100;
    director.drawnFrame = director.frame;
  });
  sweepAfterScenes({ gc } as unknown as WebGLRenderer);
  scenes.register('next', async () => ({ default: () => [] }));
  await app.loadScene('next');
  await app.run(1, undefined, 0.1);
  areLeftOut = true;
  await app.run(5, undefined, 0.1);
  expect(sweeps).toEqual([]);
  gc.now += 5000;
  areLeftOut = false;
  await app.run(5, undefined, 0.1);
  // A precision of -3 accepts anything within 500 of 6000.
  expect(sweeps).toEqual([expect.closeTo(6000, -3)]);
});
