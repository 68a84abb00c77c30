import { link, type Node } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { cardPrefab } from '../../cards/tilePrefabs';
import type { GameLogic } from '../../GameLogic';
import { sides } from '../seats';
import { HuaCardList } from './HuaCardList';
import { HuaCards } from './HuaCards';
import { HuCardList } from './HuCardList';
import { HuCards } from './HuCards';

const DISTANCE = 30.5;
const END = 18.2;

/** Right before each hand: the flowers from its left end on, the won tiles from its right end. */
export function flowers(logic: GameLogic): Node {
  const flowerRows = new HuaCardList();
  const wonRows = new HuCardList();
  logic.huaCardList = flowerRows;
  logic.huCardList = wonRows;
  return (
    <Node3D name="Flowers" use={[flowerRows, wonRows]}>
      {sides.map(({ name, turn }) => (
        <Node3D name={name} eulerAngles={{ y: turn }}>
          <HuaCards position={{ x: -END, z: DISTANCE }} mjPrefab={cardPrefab} ref={link(flowerRows, name)} />
          <HuCards position={{ x: END, z: DISTANCE }} mjPrefab={cardPrefab} ref={link(wonRows, name)} />
        </Node3D>
      ))}
    </Node3D>
  );
}
