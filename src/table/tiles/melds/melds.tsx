import { link, type Node, type NodeProps } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { type Side, sides } from '../seats';
import { meldPrefab } from './meldPrefab';
import { PengGangCards } from './PengGangCards';
import { PengGangList } from './PengGangList';

/** Melds take the room that their tiles have left in the hand. The own ones lie beside the own tiles, and are larger. */
export const meldPlace = ({ name }: Side): NodeProps =>
  name === 'bottom'
    ? { position: { x: -31.5, y: 0.1, z: 35 }, scale: 1.36 }
    : { position: { x: -20.6, y: 0.05, z: 34.8 }, scale: 1.13 };

/** What the seats have claimed. */
export function melds(): Node {
  const list = new PengGangCards();
  return (
    <Node3D name="Melds" use={[list]}>
      {sides.map((side) => (
        <Node3D name={side.name} eulerAngles={{ y: side.turn }}>
          <PengGangList {...meldPlace(side)} cardPrefab={meldPrefab} ref={link(list, side.name)} />
        </Node3D>
      ))}
    </Node3D>
  );
}
