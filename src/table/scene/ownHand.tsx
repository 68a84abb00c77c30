/*
 * Builds the node tree of the player's own tiles, with a camera of its own. On the way the hand is
 * registered on the table context, and its camera is handed to both the screen adaptation and the
 * touch handling.
 */
import type { IpadCameraAdaptation } from '../../core/ui/widget/IpadCameraAdaptation';
import { link, type Node, part } from '../../engine';
import { Node3D } from '../../engine/3d';
import { MineCardRaycast } from '../cards/MineCardRaycast';
import { MineHandCardAnim } from '../cards/MineHandCardAnim';
import { MineHandCards } from '../cards/MineHandCards';
import { mineCardPrefab } from '../cards/tilePrefabs';
import type { GameContext } from '../GameContext';
import { OwnHandCamera } from '../models/cameras';

/** The player's own tiles, seen from straight ahead over everything else, and the touches on them. */
export function ownHand(table: GameContext, fit: IpadCameraAdaptation): Node {
  // `hand.anim` is set before the tree is built, because `use` reads it there; `touches` exists
  // early so that the camera's ref can reach it.
  return part(MineHandCards, (hand) => {
    const touches = new MineCardRaycast();
    hand.mjPrefab = mineCardPrefab;
    hand.anim = new MineHandCardAnim();
    table.mineHandCards = hand;
    return (
      <Node3D name="OwnHand" layer="MineHandCard" use={[hand.anim]}>
        <OwnHandCamera
          ref={(camera) => {
            fit.camera2D = camera;
            touches.cam = camera;
          }}
        />
        <Node3D name="Tiles" position={{ y: -7.9, z: -6 }} scale={0.85} nodeRef={link(hand, 'container')} />
        {/* Dragged tiles hang here. */}
        <Node3D name="Touches" use={[touches]} />
      </Node3D>
    );
  });
}
