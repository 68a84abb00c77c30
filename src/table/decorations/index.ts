/*
 * Maps the path of each decoration to its asset. Gloves, bracelets, rings and tile skins are
 * functions that import their module when called, so building the map loads none of them. The nail
 * polishes differ: they are imported at once and stand in the map as finished textures.
 */
import type { BundleContents } from '../../engine';
import { nailPolishes } from './nails';

/**
 * The import must stay inside the inner function to remain lazy. Later calls get the same module,
 * and so the same prefab.
 */
const bracelet = (code: number) => async () => (await import('./bracelets')).bracelets[code];
const ring = (code: number) => async () => (await import('./rings')).rings[code];
/**
 * Unlike a bracelet or ring, a skin is composed anew by each call.
 */
const tileSkin = (code: number) => async () => (await import('./tileSkins')).tileSkin(code);

/** What players bring to the table, by the path under which its prop names it. Each is fetched when somebody does. */
export const decorationAssets: BundleContents['assets'] = {
  'model/glove/3101/shoutao01/shoutao01': async () => (await import('./glove')).catGlove,
  'model/wristband/3201/shouhuan01/shouhuan01': bracelet(3201),
  'model/wristband/3202/shoubiao/shoubiao': bracelet(3202),
  'model/wristband/3203/shouhuan_01_fbx/shouhuan_01_fbx': bracelet(3203),
  'model/wristband/3204/shouhuan_02_fbx/shouhuan_02_fbx': bracelet(3204),
  'model/wristband/3205/shouhuan_03_fbx/shouhuan_03_fbx': bracelet(3205),
  'model/wristband/3206/shouhuan_04_fbx/shouhuan_04_fbx': bracelet(3206),
  'model/wristband/3207/shouhuan_05_fbx/shouhuan_05_fbx': bracelet(3207),
  'model/ring/3301/jiezhi01/jiezhi01': ring(3301),
  'model/ring/3302/jiezhi_01_fbx/jiezhi_01_fbx': ring(3302),
  'model/ring/3303/jiezhi_02_fbx/jiezhi_02_fbx': ring(3303),
  'model/ring/3304/jiezhi_03_fbx/jiezhi_03_fbx': ring(3304),
  'model/ring/3305/jiezhi_04_fbx/jiezhi_04_fbx': ring(3305),
  ...nailPolishes,
  'texture/decoration/card/4201/texture': async () => (await import('../models/tile')).tileTexture,
  ...Object.fromEntries(
    [4202, 4203, 4204, 4205].map((code) => [`texture/decoration/card/${code}/texture`, tileSkin(code)]),
  ),
};
