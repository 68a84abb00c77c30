import { link, type Node, part } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { cardPrefab } from '../../cards/tilePrefabs';
import type { GameLogic } from '../../GameLogic';
import { sides } from '../seats';
import { tilePart } from '../tilePart';
import { HuaCardList } from './HuaCardList';
import { HuaCards } from './HuaCards';
import { HuCardList } from './HuCardList';
import { HuCards } from './HuCards';

const DISTANCE = 30.5;
const END = 18.2;

/** Right before each hand: the flowers from its left end on, and at its right end the tile that it has won on. */
export function flowers(logic: GameLogic): Node {
  const flowerRows = new HuaCardList();
  const wonRows = new HuCardList();
  logic.huaCardList = flowerRows;
  logic.huCardList = wonRows;
  return (
    <Node3D name="Flowers" use={[flowerRows, wonRows]}>
      {sides.map(({ name, turn, shift }) => (
        <Node3D name={name} eulerAngles={{ y: turn }}>
          <HuaCards x={-END} z={DISTANCE + shift} mjPrefab={cardPrefab} ref={link(flowerRows, name)} />
          {part(HuCards, (won) => {
            wonRows[name] = won;
            return (
              <Node3D x={END} z={DISTANCE + shift}>
                {tilePart(link(won, 'card'))}
              </Node3D>
            );
          })}
        </Node3D>
      ))}
    </Node3D>
  );
}
