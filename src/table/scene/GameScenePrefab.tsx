import { loadSheets } from '../../core/ui/kit';
import { IpadCameraAdaptation } from '../../core/ui/widget/IpadCameraAdaptation';
import { type Node, plainPrefab } from '../../engine';
import { Node3D } from '../../engine/3d';
import { CameraHongZhongEffect } from '../effects/CameraHongZhongEffect';
import { tableEffects3D } from '../effects/tableEffects3D';
import { GameContext } from '../GameContext';
import { GameLogic } from '../GameLogic';
import { TableShadows } from '../models/backdrop';
import { TableCamera } from '../models/cameras';
import { furniture } from '../models/furniture';
import { Evening } from '../models/light';
import { tileTexture } from '../models/tile';
import { arms } from '../tiles/arms/arms';
import { cloth } from '../tiles/cloth/cloth';
import { compass } from '../tiles/compass/compass';
import { dice } from '../tiles/dice/dice';
import { flowers } from '../tiles/flowers/flowers';
import { hands } from '../tiles/hands/hands';
import { melds } from '../tiles/melds/melds';
import { ponds } from '../tiles/ponds/ponds';
import { swap } from '../tiles/swap/swap';
import { wall } from '../tiles/wall/wall';
import { ownHand } from './ownHand';
import { tileArt } from './tileArt';

/** What every table needs before it stands: the tiles are found by the names of their pictures, and black without their texture. */
export const fetchTableThings = () =>
  Promise.all([loadSheets('tiles', 'table'), tileTexture.load(), furniture.load()]);

/** Right before it stands. */
export const decodeTableThings = () => Promise.all([tileTexture.decode(), furniture.decode('none')]);

/**
 * The whole table. Each view hangs at a place of its own: a function that returns its node and, if the view follows
 * the round's records, links it to `logic`.
 *
 *     import { wall } from '../tiles/wall/wall';
 *     …
 *     {wall(logic)}
 *
 * The tiles lie on a picture of the table, unless its model is given.
 */
export function tableScene(model?: Node): Node {
  const table = new GameContext();
  const logic = new GameLogic();
  const fit = new IpadCameraAdaptation();
  return (
    // The root's own components come first, so that `gameContext` is there for all others.
    <node name="GameScene" use={[table, tileArt(table), logic]}>
      <TableCamera
        use={[fit, new CameraHongZhongEffect()]}
        ref={(camera) => {
          table.camera3D = camera;
          fit.camera3D = camera;
        }}
      />
      {!model && cloth(table.camera3D)}
      <Node3D name="Table">
        <Evening />
        {model ?? <TableShadows />}
        {compass(logic)}
        {dice()}
        {wall(logic)}
        {ponds(logic)}
        {melds()}
        {flowers(logic)}
        {hands(logic)}
        {arms()}
        {swap(logic)}
        {tableEffects3D()}
      </Node3D>
      {ownHand(table, fit)}
    </node>
  );
}

export const gameScene = plainPrefab(() => tableScene());
