import { link, type Node, part } from '../../engine';
import { Node3D } from '../../engine/3d';
import { before, sides } from '../tiles/seats';
import { TableEffect3DManager } from './TableEffect3DManager';

/** Between a seat's discards and its melds. */
const DISTANCE = 25;

/** The places of the effects that stand on the table. */
export function tableEffects3D(): Node {
  return part(TableEffect3DManager, (effects) => {
    const fields = { bottom: 'bottomSeat', right: 'rightSeat', top: 'upSeat', left: 'leftSeat' } as const;
    return (
      <Node3D name="Effects">
        {sides.map((side) => (
          <Node3D name={side.name} position={before(side, DISTANCE)} ref={link(effects, fields[side.name])} />
        ))}
        <Node3D name="center" ref={link(effects, 'centerSeat')} />
      </Node3D>
    );
  });
}
