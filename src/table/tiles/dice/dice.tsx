import { attach, type Node } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { Die } from '../../models/dice';
import { DiceMove } from './DiceMove';
import { DicesShow } from './DicesShow';

/** Half the side of the square in whose opposite corners the dice lie. */
const HALF = 1.7;

/** Two dice that chase each other around the middle of the compass and come back to where they started. */
export function dice(): Node {
  const diceOne = attach(DiceMove, { rotate: 2, moveDistance: HALF });
  const diceTwo = attach(DiceMove, { rotate: 2, moveDistance: -HALF });
  return (
    <Node3D name="Dice" y={1.75} use={[attach(DicesShow, { diceOne, diceTwo })]}>
      <Die position={{ x: -HALF, z: -HALF }} scale={1.7} active={false} use={[diceOne]} />
      <Die position={{ x: HALF, z: HALF }} scale={1.7} active={false} use={[diceTwo]} />
    </Node3D>
  );
}
