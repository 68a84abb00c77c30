/*
 * Runs the pool without a scene: one test calls the maker frame by frame and records the size of
 * both lists by the number of tiles made, the other gives nodes back by hand.
 */
import { afterEach, expect, it } from 'vitest';
import { LoadStatics } from '../core/LoadStatics';
import { instantiate, type Prefab, setResources } from '../engine';
import { settled } from '../engine/headless';
import { Card } from './cards/Card';
import { MineHandCard } from './cards/MineHandCard';
import { cardPrefab } from './cards/tilePrefabs';
import { HandCardPool } from './HandCardPool';
import { roomScenePrefabs } from './scene/scenePrefabs';

afterEach(() => {
  // The flag is static and outlives a test; left set, it would no longer hold back the pool of the
  // next one.
  LoadStatics.isHallLoad = false;
});

it('is filled tile by tile once the table has been fetched, and no further', async () => {
  setResources({ assets: roomScenePrefabs });
  const pool = new HandCardPool();
  pool.loadCardPrefab();
  await settled();
  expect(pool.curIndex).toBe(0);

  LoadStatics.isHallLoad = true;
  const sizes = () => [pool.handCardPool.length, pool.mineHandCardPool.length];
  const seen = new Map<number, number[]>();
  // A call whose prefab has not arrived makes nothing, so 184 tiles take more than 184 turns; 400
  // ends the loop should a fetch never finish.
  for (let frame = 0; frame < 400 && pool.curIndex < 184; frame++) {
    pool.loadCardPrefab();
    seen.set(pool.curIndex, sizes());
    await settled();
  }
  pool.loadCardPrefab();
  expect([seen.get(1), seen.get(170), seen.get(171), sizes()]).toEqual([
    [1, 0],
    [170, 0],
    [170, 1],
    [170, 14],
  ]);
  expect(pool.getHandCardPrefab()?.getComponent(Card)).toBeTruthy();
  expect(pool.getMineHandCardPrefab()?.getComponent(MineHandCard)).toBeTruthy();
});

it('takes back no tile that is gone or there already', () => {
  const pool = new HandCardPool();
  const [tile, broken] = [cardPrefab, cardPrefab].map((prefab: Prefab) => instantiate(prefab));
  broken?.destroy();
  for (const node of [tile, tile, broken, null]) pool.putHandCardPool(node);
  expect(pool.handCardPool).toEqual([tile]);
});
