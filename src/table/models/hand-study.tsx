/*
 * Shows three hands frozen at the same moment of the throw, each with another seat's sleeve and
 * turned by another quarter.
 */
import type { Node } from '../../engine';
import { Camera, Mesh, Node3D } from '../../engine/3d';
import { Hand, sleeves, throwClip } from './hand';
import { Evening } from './light';
import { normalTile, tileForm } from './tile';

export function handStudy(time = 0.9): Node {
  const view = (x: number, y: number, seat: number) => {
    let holder: Node | undefined;
    const hand = (
      <Hand
        sleeve={sleeves[seat]}
        layer="default"
        finger={(node) => {
          holder = node;
        }}
      />
    );
    holder?.addChild(<Mesh mesh={tileForm(28)} material={normalTile} />);
    // Posing directly runs no clip events, hence the empty callback. It also switches on the arm,
    // which is built inactive; from 1.35 seconds on it would be hidden again.
    throwClip(() => {}).pose?.(time, hand);
    return (
      <Node3D x={x} eulerAngles={{ y }}>
        {hand}
      </Node3D>
    );
  };
  return (
    <Node3D>
      <Camera position={{ y: 36, z: 36 }} eulerAngles={{ x: -45 }} />
      <Evening />
      {view(-18, 0, 0)}
      {view(0, 90, 1)}
      {view(16, 180, 2)}
    </Node3D>
  );
}
