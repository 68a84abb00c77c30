/*
 * Builds a row for each side of the table, turned towards its owner, and enters it in a shared
 * list under the side's name. Both the deal and the push-down animation get the same four rows,
 * while the game logic keeps the list and the push-down. Trays are added for the sides after the
 * first, which is the player's own.
 */
import { attach, link, type Node } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { cardPrefab } from '../../cards/tilePrefabs';
import type { GameLogic } from '../../GameLogic';
import { HandTray } from '../../models/tray';
import { before, HAND_DISTANCE, sides } from '../seats';
import { DaoPaiAnim } from './DaoPaiAnim';
import { FaPaiAnimation } from './FaPaiAnimation';
import { OtherHandCardList } from './OtherHandCardList';
import { OtherHandCards } from './OtherHandCards';

/** The hands that stand on the table, how they are dealt and how they are pushed down. */
export function hands(logic: GameLogic): Node {
  const list = new OtherHandCardList();
  const rows = sides.map((side) => (
    <OtherHandCards
      name={side.name}
      position={before(side, HAND_DISTANCE)}
      eulerAngles={{ y: side.turn }}
      cardPrefab={cardPrefab}
      ref={link(list, side.name)}
    >
      <Node3D name="Tiles" />
    </OtherHandCards>
  ));
  // Tiles go under the row's first child. The refs have filled the list by now, which this loop
  // and the next line rely on.
  for (const row of list.views) row.handCardParent = row.node.children[0];
  const { bottom, right, top, left } = list;
  const pushDown = attach(DaoPaiAnim, { bottom, right, top, left });
  logic.otherHandCardList = list;
  logic.daoPaiAnim = pushDown;
  return (
    <Node3D name="Hands" use={[list, attach(FaPaiAnimation, { bottom, right, top, left }), pushDown]}>
      {rows}
      {sides.slice(1).map(({ turn }) => (
        <Node3D eulerAngles={{ y: turn }}>
          <HandTray x={-1.4} z={HAND_DISTANCE} />
        </Node3D>
      ))}
    </Node3D>
  );
}
