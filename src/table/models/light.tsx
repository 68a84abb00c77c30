import { DirectionalLight, HemisphereLight } from 'three';
import type { Node } from '../../engine';
import { Node3D, ThreeObject } from '../../engine/3d';

/** A warm lamp above the table, to the left of the player, and the glow of the room around it. */
export function Evening(): Node {
  const lamp = new DirectionalLight('#ffe6c2', 2.6);
  lamp.castShadow = true;
  lamp.shadow.mapSize.set(2048, 2048);
  Object.assign(lamp.shadow.camera, { left: -48, right: 48, top: 48, bottom: -48, near: 10, far: 160 });
  lamp.shadow.radius = 3;
  lamp.shadow.bias = -0.0006;
  lamp.shadow.normalBias = 0.05;
  const room = new HemisphereLight('#fff0dc', '#6a4a30', 1.5);
  return (
    <Node3D name="light">
      <ThreeObject object={lamp} position={{ x: -34, y: 80, z: 26 }} />
      <ThreeObject object={room} y={1} />
      <ThreeObject object={room.clone()} y={1} layer="MineHandCard" />
      <ThreeObject object={lamp.clone()} position={{ x: -20, y: 50, z: 50 }} layer="MineHandCard" />
    </Node3D>
  );
}
