import {
  DataTexture,
  EquirectangularReflectionMapping,
  FloatType,
  HemisphereLight,
  LinearFilter,
  RGBAFormat,
  SpotLight,
} from 'three';
import type { Node } from '../../engine';
import { Node3D, scene, ThreeObject, useLeanShadowMap } from '../../engine/3d';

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

const mirrored = room();

function lamp(colour: string, candela: number, angle: number): SpotLight {
  const light = new SpotLight(colour, candela, 0, angle, 1);
  light.castShadow = true;
  return light;
}

/**
 * A warm lamp above the table, to the left of the player, and the glow of the room around it.
 *
 * The own hand has lights of its own. Each camera has to see the same kinds of lights: the drawing library would
 * otherwise look for other shaders twice a frame.
 */
export function Evening(): Node {
  const table = lamp('#fff2dc', 25800, 0.86);
  const { shadow } = table;
  shadow.mapSize.set(2048, 2048);
  shadow.radius = 3;
  shadow.bias = -0.0004;
  shadow.normalBias = 0.04;
  shadow.camera.near = 40;
  shadow.camera.far = 160;
  useLeanShadowMap(shadow);
  const hand = lamp('#fff6ea', 19000, 0.9);
  hand.shadow.intensity = 0;
  scene.environment = mirrored;
  scene.environmentIntensity = 0.35;
  return (
    <Node3D name="light">
      <ThreeObject object={table} position={{ x: -22, y: 92, z: 30 }} />
      <ThreeObject object={new HemisphereLight('#fff6ea', '#6a6258', 0.8)} y={1} />
      <Node3D layer="MineHandCard">
        <ThreeObject object={hand} position={{ x: -22, y: 26, z: 82 }} />
        <ThreeObject object={new HemisphereLight('#e6e0d4', '#f4e8d4', 1.3)} y={1} />
      </Node3D>
    </Node3D>
  );
}
