import type { BundleContents } from '../../engine';
import { decorationAssets } from '../decorations';

/** The table's prefabs. They bring the 3D library with them, so they are fetched when first asked for. */
export const roomScenePrefabs: BundleContents['assets'] = {
  'ui/room_scene_prefab/GameScenePrefab': async () => (await import('./GameScenePrefab')).gameScene,
  'ui/room_scene_prefab/Card': async () => (await import('../cards/tilePrefabs')).cardPrefab,
  'ui/room_scene_prefab/MineHandCard': async () => (await import('../cards/tilePrefabs')).mineCardPrefab,
  ...decorationAssets,
};
