import { IpadCameraAdaptation } from '../../../core/ui/widget/IpadCameraAdaptation';
import { plainPrefab } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { GameContext } from '../../../table/GameContext';
import { GameLogic } from '../../../table/GameLogic';
import { loadTablePictures, TablePicture, TableShadows } from '../../../table/models/backdrop';
import { TableCamera } from '../../../table/models/cameras';
import { Evening } from '../../../table/models/light';
import { ownHand } from './ownHand';
import { tileArt } from './tileArt';

/**
 * The whole table. Each view hangs at a place of its own: a function that returns its node and, if the view follows
 * the round's records, links it to `logic`.
 *
 *     import { wall } from '../../../table/tiles/wall';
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
        use={[fit]}
        ref={(camera) => {
          table.camera3D = camera;
          fit.camera3D = camera;
        }}
      />
      {/* The cloth: a picture below everything. */}
      <TablePicture name="Cloth" camera={table.camera3D} frame={loadTablePictures().frames[0]} />
      <Node3D name="Table">
        <Evening />
        <TableShadows />
        {/* Compass with lights and countdown. */}
        <Node3D name="Compass" />
        <Node3D name="Dice" />
        {/* Wall, and how it rises. */}
        <Node3D name="Wall" />
        {/* Discards, and the arrow over the last one. */}
        <Node3D name="Ponds" />
        <Node3D name="Melds" />
        {/* Flowers, kongs of flowers, won tiles. */}
        <Node3D name="Flowers" />
        {/* The hands of the others, how tiles are dealt, and how all hands are pushed down. */}
        <Node3D name="Hands" />
        {/* The arms that throw the tiles. */}
        <Node3D name="Arms" />
        {/* The swap of three tiles. */}
        <Node3D name="Swap" />
        <Node3D name="Effects" />
      </Node3D>
      {ownHand(table, fit)}
    </node>
  );
});
