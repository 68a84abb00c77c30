import { IpadCameraAdaptation } from '../../../core/ui/widget/IpadCameraAdaptation';
import { attach, type Node, plainPrefab } from '../../../engine';
import { Camera, Node3D } from '../../../engine/3d';
import { GameContext } from '../../../table/GameContext';
import { GameLogic } from '../../../table/GameLogic';
import { Evening } from '../../../table/models/light';
import { TableBody } from '../../../table/models/table';
import { ownHand } from './ownHand';
import { tileArt } from './tileArt';

/**
 * The whole table. Each view hangs at a place of its own: a function that takes `logic`, links itself there if it
 * follows the round's records, and returns its node.
 *
 *     import { wall } from '../../../table/tiles/wall';
 *     …
 *     {wall(logic)}
 */
export const gameScene = plainPrefab(() => {
  const table = new GameContext();
  const logic = new GameLogic();
  const ownCamera = new Camera();
  return (
    // The root's own components come first, so that `gameContext` is there for all others.
    <node name="GameScene" use={[table, tileArt(table), logic]}>
      {cameras(table, ownCamera)}
      <Node3D name="Table">
        <Evening />
        {/* Cloth and frame. */}
        <TableBody />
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
      {ownHand(table, ownCamera)}
    </node>
  );
});

/** One looks down on the table; the other draws the own tiles over it, flat and close. */
function cameras(table: GameContext, own: Camera): Node {
  const overview = new Camera();
  table.camera3D = overview;
  const fit = attach(IpadCameraAdaptation, { camera2D: own, camera3D: overview });
  return (
    <Node3D name="Cameras">
      <Node3D
        name="Overview"
        position={{ y: 93, z: 96 }}
        eulerAngles={{ x: -48 }}
        use={[Object.assign(overview, { layers: ['default', 'PlayerHand'] }), fit]}
      />
      <Node3D name="OwnHand" z={60} use={[Object.assign(own, { layers: ['MineHandCard'], order: 1 })]} />
    </Node3D>
  );
}
