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

/** Along the lane: the first flower, and the middle of the won tiles. */
const FLOWERS_X = -17.5;
const PILE_X = 14;
/** The own lane begins further right, beside the hint of what the hand waits for. */
const OWN_SHIFT = 2.5;

/** Between wall and hand: the flowers from the owner's left on, and at the right the tiles that the hand has won on. */
export function flowers(logic: GameLogic): Node {
  const flowerRows = new HuaCardList();
  const wonRows = new HuCardList();
  const kongRows = new HuaGangCards();
  logic.huaGangCards = kongRows;
  logic.huaCardList = flowerRows;
  logic.huCardList = wonRows;
  return (
    <Node3D name="Flowers" use={[flowerRows, kongRows, wonRows]}>
      {sides.map(({ name, turn, lane }) => (
        <Node3D name={name} x={name === 'bottom' ? OWN_SHIFT : 0} eulerAngles={{ y: turn }}>
          <HuaCards x={FLOWERS_X} z={lane} mjPrefab={cardPrefab} ref={link(flowerRows, name)} />
          <HuaGangList z={lane} cardPrefab={meldPrefab} ref={link(kongRows, name)} />
          {wonPile({ x: PILE_X, z: lane }, link(wonRows, name))}
        </Node3D>
      ))}
    </Node3D>
  );
}
