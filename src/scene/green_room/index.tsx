import type { Node } from '../../engine';
import { LocalServer } from '../../localserver/LocalServer';
import { tableScene } from '../../table/scene/GameScenePrefab';
import { modelledTable } from '../../table/tiles/cloth/modelledTable';

export { fetchAssets } from '../game2D';

/** The table, offline: a model that the wall rises out of, with the server that plays its rounds. */
export default function greenRoom(): Node[] {
  return [tableScene(modelledTable()), <node name="LocalServer" use={[new LocalServer()]} />];
}
