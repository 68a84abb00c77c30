import { IpadCameraAdaptation } from '../../../core/ui/widget/IpadCameraAdaptation';
import { plainPrefab } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { CameraHongZhongEffect } from '../../../table/effects/CameraHongZhongEffect';
import { tableEffects3D } from '../../../table/effects/tableEffects3D';
import { GameContext } from '../../../table/GameContext';
import { GameLogic } from '../../../table/GameLogic';
import { TableShadows } from '../../../table/models/backdrop';
import { TableCamera } from '../../../table/models/cameras';
import { Evening } from '../../../table/models/light';
import { arms } from '../../../table/tiles/arms/arms';
import { cloth } from '../../../table/tiles/cloth/cloth';
import { compass } from '../../../table/tiles/compass/compass';
import { dice } from '../../../table/tiles/dice/dice';
import { flowers } from '../../../table/tiles/flowers/flowers';
import { hands } from '../../../table/tiles/hands/hands';
import { melds } from '../../../table/tiles/melds/melds';
import { ponds } from '../../../table/tiles/ponds/ponds';
import { wall } from '../../../table/tiles/wall/wall';
import { ownHand } from './ownHand';
import { tileArt } from './tileArt';

/**
 * The whole table. Each view hangs at a place of its own: a function that returns its node and, if the view follows
 * the round's records, links it to `logic`.
 *
 *     import { wall } from '../../../table/tiles/wall/wall';
 *     …
 *     {wall(logic)}
 */
export const gameScene = plainPrefab(() => {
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
      {cloth(table.camera3D)}
      <Node3D name="Table">
        <Evening />
        <TableShadows />
        {compass(logic)}
        {dice()}
        {wall(logic)}
        {ponds(logic)}
        {melds()}
        {flowers(logic)}
        {hands(logic)}
        {arms()}
        {/* The swap of three tiles. */}
        <Node3D name="Swap" />
        {tableEffects3D()}
      </Node3D>
      {ownHand(table, fit)}
    </node>
  );
});
