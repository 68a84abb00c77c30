import { link, type Node } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { cardPrefab } from '../../cards/tilePrefabs';
import type { GameLogic } from '../../GameLogic';
import { DISCARD_SCALE, sides } from '../seats';
import { lastCardMark } from './lastCardMark';
import { PlayedCardList } from './PlayedCardList';
import { PlayedCards } from './PlayedCards';

/** The four ponds chase each other around the compass, and so fill all the room inside the wall. */
export const pondPlace = { position: { x: -9.5, y: 0.1, z: 10.5 }, scale: DISCARD_SCALE };

/** The discards around the compass, and the mark on the last one. */
export function ponds(logic: GameLogic): Node {
  const list = new PlayedCardList();
  logic.playedCardList = list;
  return (
    <Node3D name="Ponds" use={[list]}>
      {sides.map(({ name, turn }) => (
        <Node3D name={name} eulerAngles={{ y: turn }}>
          <PlayedCards {...pondPlace} mjPrefab={cardPrefab} ref={link(list, name)} />
        </Node3D>
      ))}
      {lastCardMark(pondPlace.position)}
    </Node3D>
  );
}
