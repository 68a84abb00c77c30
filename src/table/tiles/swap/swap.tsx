/*
 * Builds one node with a group of tiles before each of the four sides and puts two components on
 * it. The list is linked to the component of each group, to fill it with tiles, while the
 * animation is linked to the node of each group, to move it.
 */
import { attach, link, type Node } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { cardPrefab } from '../../cards/tilePrefabs';
import type { GameLogic } from '../../GameLogic';
import { before, sides } from '../seats';
import { ExchangeCardAnim, SWAP_DISTANCE } from './ExchangeCardAnim';
import { ExchangeCardList } from './ExchangeCardList';
import { ExchangeCards } from './ExchangeCards';

/** The swap of three tiles, where the discards will lie later. */
export function swap(logic: GameLogic): Node {
  // Made before the list, which needs it to start the movement. It sits on the node around all
  // groups, so turning its own node carries the four round together.
  const anim = new ExchangeCardAnim();
  const groups = attach(ExchangeCardList, { anim });
  logic.exchangeCardList = groups;
  return (
    <Node3D name="Swap" use={[groups, anim]}>
      {sides.map((side) => (
        <ExchangeCards
          position={before(side, SWAP_DISTANCE)}
          eulerAngles={{ y: side.turn }}
          mjPrefab={cardPrefab}
          ref={link(groups, side.name)}
          nodeRef={link(anim, side.name)}
        />
      ))}
    </Node3D>
  );
}
