import { link, type Node } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { sides } from '../seats';
import { meldPrefab } from './meldPrefab';
import { PengGangCards } from './PengGangCards';
import { PengGangList } from './PengGangList';

/** What the seats have claimed, between wall and hands. */
export function melds(): Node {
  const list = new PengGangCards();
  return (
    <Node3D name="Melds" use={[list]}>
      {sides.map(({ name, turn, shift }) => (
        <Node3D name={name} eulerAngles={{ y: turn }}>
          <PengGangList x={-12.8} z={26.9 + shift} cardPrefab={meldPrefab} ref={link(list, name)} />
        </Node3D>
      ))}
    </Node3D>
  );
}
