/*
 * Builds the player's hand around one `MineHandCards`, which gets its tile prefab, its animation
 * and the node `Tiles` as its container; the touches are read through the camera passed in.
 */
import { attach, link, type Node, part } from '../../../engine';
import { type Camera, Node3D } from '../../../engine/3d';
import { MineCardRaycast } from '../../../table/cards/MineCardRaycast';
import { MineHandCardAnim } from '../../../table/cards/MineHandCardAnim';
import { MineHandCards } from '../../../table/cards/MineHandCards';
import { mineCardPrefab } from '../../../table/cards/tilePrefabs';
import type { GameContext } from '../../../table/GameContext';

/** The player's own tiles, and the touches on them. */
export function ownHand(table: GameContext, cam: Camera): Node {
  return part(MineHandCards, (hand) => {
    hand.mjPrefab = mineCardPrefab;
    // The same object is used as a component of the node below; a second one there would not be
    // the one the hand holds.
    hand.anim = new MineHandCardAnim();
    table.mineHandCards = hand;
    return (
      <Node3D name="OwnHand" layer="MineHandCard" use={[hand.anim]}>
        <Node3D name="Tiles" position={{ y: -7.6, z: -6 }} scale={0.85} nodeRef={link(hand, 'container')} />
        <Node3D name="Touches" use={[attach(MineCardRaycast, { cam })]} />
      </Node3D>
    );
  });
}
