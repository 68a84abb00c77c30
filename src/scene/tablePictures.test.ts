/*
 * Loads the pictures of both table scenes from a host that refuses a set of names. Each failed
 * load takes the refused name off the set, so the next one gets further. The scenes share the set:
 * a name left at the end made neither of them fail.
 */
import { expect, test, vi } from 'vitest';
import { GoodsEnum } from '../core/enums/GoodsEnum';
import { HeadlessApp } from '../engine/headless';
import type { Pixels } from '../engine/hostMedia';
import * as game2D from './game2D';
import * as greenRoom from './green_room';

const user = { decorations: [{ type: GoodsEnum.TABLE_CLOTH, code: 4102 }] };
vi.stubGlobal('appContext', { dataRep: { getContainer: () => ({ read: () => user }) } });

test('a table cannot show without any of its pictures, of which the cloth is the one that the player has chosen', async () => {
  const { host } = new HeadlessApp();
  const missing = new Set(['tiles3d', 'furniture', 'table-4102', 'cloth-4102', 'rim', 'floor']);
  host.loadImage = async (url = '') => {
    const name = /([\w-]+)\.webp/.exec(url)?.[1] ?? '';
    if (missing.has(name)) throw new Error(name);
    return { width: 1, height: 1 } as Pixels;
  };
  for (const { fetchAssets } of [game2D, greenRoom]) {
    const fetchOneMore = () =>
      fetchAssets().then(
        () => false,
        ({ message }) => missing.delete(message),
      );
    // Ends when a load succeeds, or when it fails with a message that is not in the set, as
    // `delete` then gives false.
    while (await fetchOneMore());
  }
  expect([...missing]).toEqual([]);
});
