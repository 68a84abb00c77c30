import { loadSheets } from '../../core/ui/kit';
import { instantiate, type Node } from '../../engine';
import { gameScene } from '../../table/scene/GameScenePrefab';

/** The tiles are found by the names of their pictures, so these must be known before the table stands. */
export const fetchAssets = () => loadSheets('tiles', 'table');

/** The table, online. The view over it belongs to the root. */
export default function game2D(): Node[] {
  const table = instantiate(gameScene);
  return table ? [table] : [];
}
