import { loadFirstLook } from '../../core/ui/kit';
import { instantiate, type Node, type Progress } from '../../engine';
import { tablePictures } from '../../table/models/backdrop';
import { decodeTableThings, fetchTableThings, gameScene } from '../../table/scene/GameScenePrefab';
import { SettlementPrefetch } from '../../table/scene/SettlementPrefetch';
import { chosenCloth } from '../../table/tiles/cloth/TableCloth';

/** The table shows when it can be drawn. To fetch what stands on it is the second half of the way there. */
export const fetchAssets = (progress?: Progress) =>
  Promise.all([
    loadFirstLook((finished, total) => progress?.(finished, total * 2)),
    fetchTableThings(),
    chosenCloth(tablePictures).fetch?.(),
  ]);

export { decodeTableThings as getReady };

/** The table, online. The view over it belongs to the root. */
export default function game2D(): Node[] {
  const table = instantiate(gameScene);
  return table ? [table, <node name="Prefetch" use={[new SettlementPrefetch()]} />] : [];
}
