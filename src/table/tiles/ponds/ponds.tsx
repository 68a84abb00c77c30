import { link, type Node } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { cardPrefab } from '../../cards/tilePrefabs';
import type { GameLogic } from '../../GameLogic';
import { sides } from '../seats';
import { lastCardMark } from './lastCardMark';
import { PlayedCardList } from './PlayedCardList';
import { PlayedCards } from './PlayedCards';

/** The discards around the compass, and the mark over the last one. */
export function ponds(logic: GameLogic): Node {
  const list = new PlayedCardList();
  logic.playedCardList = list;
  return (
    <Node3D name="Ponds" use={[list]}>
      {sides.map(({ name, turn }) => (
        <Node3D name={name} eulerAngles={{ y: turn }}>
          <PlayedCards position={{ x: -12.6, z: 12.6 }} mjPrefab={cardPrefab} ref={link(list, name)} />
        </Node3D>
      ))}
      {lastCardMark()}
    </Node3D>
  );
}
