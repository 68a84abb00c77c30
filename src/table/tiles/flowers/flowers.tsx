import { link, type Node } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { cardPrefab } from '../../cards/tilePrefabs';
import type { GameLogic } from '../../GameLogic';
import { meldPrefab } from '../melds/meldPrefab';
import { sides } from '../seats';
import { HuaCardList } from './HuaCardList';
import { HuaCards } from './HuaCards';
import { HuaGangCards } from './HuaGangCards';
import { HuaGangList } from './HuaGangList';
import { HuCardList } from './HuCardList';
import { wonPile } from './wonPile';

const DISTANCE = 30.5;
const END = 18.2;
/** In the corner, clear of wall, melds and hands. */
const PILE = { x: 22.2, z: 29.4 };

/** Right before each hand: the flowers from its left end on, and beyond its right end the tiles that it has won on. */
export function flowers(logic: GameLogic): Node {
  const flowerRows = new HuaCardList();
  const wonRows = new HuCardList();
  const kongRows = new HuaGangCards();
  logic.huaGangCards = kongRows;
  logic.huaCardList = flowerRows;
  logic.huCardList = wonRows;
  return (
    <Node3D name="Flowers" use={[flowerRows, kongRows, wonRows]}>
      {sides.map(({ name, turn, shift }) => (
        <Node3D name={name} eulerAngles={{ y: turn }}>
          <HuaCards x={-END} z={DISTANCE + shift} mjPrefab={cardPrefab} ref={link(flowerRows, name)} />
          <HuaGangList z={DISTANCE + shift} cardPrefab={meldPrefab} ref={link(kongRows, name)} />
          {wonPile(PILE, link(wonRows, name))}
        </Node3D>
      ))}
    </Node3D>
  );
}
