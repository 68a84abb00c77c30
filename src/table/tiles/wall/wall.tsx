import { attach, type Node } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { cardPrefab } from '../../cards/tilePrefabs';
import type { GameLogic } from '../../GameLogic';
import { surface } from '../../models/table';
import { tileSize } from '../../models/tile';
import { before, sides } from '../seats';
import { MoPaiCards } from './MoPaiCards';
import { MoPaiStartAnimation } from './MoPaiStartAnimation';

const DISTANCE = 23;
/** Nothing is to be read on the wall: it is small and low, and hides no tile behind it. */
export const WALL_SCALE = { x: 0.86, y: 0.62, z: 0.86 };
/** Its lower tiles still lie on the cloth. */
export const WALL_Y = surface + (WALL_SCALE.y * tileSize.thickness) / 2;

/** The wall around the discards. */
export function wall(logic: GameLogic): Node {
  const [bottom, right, top, left] = sides.map((side) => (
    <Node3D
      name={side.name}
      position={before(side, DISTANCE)}
      eulerAngles={{ y: side.turn }}
      scale={WALL_SCALE}
    />
  ));
  const cards = attach(MoPaiCards, {
    bottomCardParents: bottom,
    rightCardParents: right,
    upCardParents: top,
    leftCardParents: left,
    cardPrefab,
  });
  logic.moPaiCards = cards;
  return (
    <Node3D name="Wall" y={WALL_Y} use={[cards, attach(MoPaiStartAnimation, { bottom, right, top, left })]}>
      {[bottom, right, top, left]}
    </Node3D>
  );
}
