import {
  DataTexture,
  DirectionalLight,
  EquirectangularReflectionMapping,
  FloatType,
  HemisphereLight,
  LinearFilter,
  RGBAFormat,
  SpotLight,
} from 'three';
import type { Node } from '../../engine';
import { Node3D, scene, ThreeObject } from '../../engine/3d';

/** What shiny surfaces mirror: a dim warm room with a large paper lamp above and a window behind the player. */
function room(): DataTexture {
  const width = 64;
  const height = 32;
  const texels = new Float32Array(width * height * 4);
  const glow = (u: number, v: number, atU: number, atV: number, size: number, soft: number) => {
    const du = Math.abs(((u - atU + 1.5) % 1) - 0.5) * 2;
    const distance = Math.max(du, Math.abs(v - atV));
    return Math.min(Math.max((size - distance) / soft + 0.5, 0), 1);
  };
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const u = (x + 0.5) / width;
      const up = (y + 0.5) / height;
      const wall = 0.1 + 0.25 * up;
      const lamp = up > 0.9 ? 2.6 : 0;
      const window = glow(u, up, 0.25, 0.7, 0.1, 0.05) * 2.2 + glow(u, up, 0.75, 0.66, 0.12, 0.05) * 1.4;
      const at = (y * width + x) * 4;
      texels[at] = wall * 1.15 + lamp * 1 + window * 1;
      texels[at + 1] = wall * 0.95 + lamp * 0.88 + window * 0.86;
      texels[at + 2] = wall * 0.75 + lamp * 0.68 + window * 0.66;
      texels[at + 3] = 1;
    }
  }
  const texture = new DataTexture(texels, width, height, RGBAFormat, FloatType);
  texture.mapping = EquirectangularReflectionMapping;
  texture.magFilter = texture.minFilter = LinearFilter;
  texture.needsUpdate = true;
  return texture;
}

/** A warm lamp above the table, to the left of the player, and the glow of the room around it. */
export function Evening(): Node {
  const lamp = new SpotLight('#ffe0b4', 31000, 0, 0.6, 1, 2);
  lamp.castShadow = true;
  lamp.shadow.mapSize.set(2048, 2048);
  lamp.shadow.radius = 3;
  lamp.shadow.bias = -0.0004;
  lamp.shadow.normalBias = 0.04;
  lamp.shadow.camera.near = 40;
  lamp.shadow.camera.far = 160;
  scene.environment = room();
  scene.environmentIntensity = 0.35;
  const sky = new HemisphereLight('#ffeed8', '#4a3a30', 0.55);
  return (
    <Node3D name="light">
      <ThreeObject object={lamp} position={{ x: -30, y: 92, z: 22 }} />
      <ThreeObject object={sky} y={1} />
      <ThreeObject object={new HemisphereLight('#fffaf2', '#e2d4bf', 1.75)} y={1} layer="MineHandCard" />
      <ThreeObject
        object={new DirectionalLight('#fff6ea', 1.6)}
        position={{ x: -20, y: 50, z: 70 }}
        layer="MineHandCard"
      />
    </Node3D>
  );
}
