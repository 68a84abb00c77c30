/*
 * Makes the five ring prefabs from a shared band and an ornament that differs. Each ornament is
 * passed as a function and called inside the prefab's own function, so its nodes are made with the
 * ring's. Geometry and colours are made once, at module load, and shared.
 */
import { CatmullRomCurve3, LatheGeometry, TubeGeometry, Vector2, Vector3 } from 'three';
import { type Node, type Prefab, plainPrefab } from '../../engine';
import { type Form, type Material, Mesh, Node3D } from '../../engine/3d';
import { Bead, Flower, gold, hoop, pair, pink, red, roseGold, silver, tinted, white } from './jewellery';

/**
 * Reaches from 0.94 - 0.17 = 0.77 to 1.11 around the finger, and 0.3 to either side along it.
 */
const band = hoop(0.94, 0.17, 0.3);

const green = tinted('#14b070');
const violet = tinted('#9a6cf0');
const blue = tinted('#4aa8f0');

/** The finger points down, away from the eye: the ornament is large, and leans back towards the wrist. */
const ring = (material: Material, ornament: () => Node): Prefab =>
  plainPrefab(() => (
    <Mesh name="ring" mesh={band} material={material}>
      <Node3D y={1.4} eulerAngles={{ x: 30 }} scale={1.2}>
        {ornament()}
      </Node3D>
    </Mesh>
  ));

/**
 * Turns the outline around the upright axis in eight steps. Facets must stop sharing vertices
 * before the normals are computed, or the light would blend across the edges and the stone would
 * look round.
 */
function cutStone(): Form {
  const outline = [new Vector2(0.74, 0), new Vector2(0.42, 0.42), new Vector2(0, 0.42)];
  const geometry = new LatheGeometry(outline, 8).toNonIndexed();
  geometry.computeVertexNormals();
  return { name: 'stone', geometry };
}

const stoneForm = cutStone();

/**
 * The stone is open below. At 0.12 its rim is sunk in the gold, which is about 0.15 high at radius
 * 0.74.
 */
const stone = (material: Material) => () => (
  <Node3D>
    <Bead of={gold} size={[0.95, 0.24, 0.95]} />
    <Mesh mesh={stoneForm} material={material} y={0.12} />
  </Node3D>
);

const lotus = () => (
  <Flower of={pink} petals={8}>
    <Flower of={white} y={0.2} scale={0.6} />
  </Flower>
);

/**
 * The tilt takes the sign of the side, so both wings rise away from the body.
 */
const butterfly = () => (
  <Node3D>
    <Bead of={gold} size={[0.13, 0.15, 0.6]} />
    {pair((side) => (
      <Node3D eulerAngles={{ z: side * 16 }}>
        <Bead of={violet} size={[0.66, 0.1, 0.42]} x={side * 0.62} z={-0.34} turn={side * 30} />
        <Bead of={blue} size={[0.46, 0.1, 0.32]} x={side * 0.44} z={0.36} turn={side * -35} />
      </Node3D>
    ))}
  </Node3D>
);

/**
 * The points run from z = 0.9 down to -0.78, where the bead of the head, at z = -0.82, covers the
 * end of the tube.
 */
const bends = [0, 0.6, 0, -0.6, 0].map((x, i) => new Vector3(x, 0, 0.9 - i * 0.42));
const coil: Form = { name: 'snake', geometry: new TubeGeometry(new CatmullRomCurve3(bends), 24, 0.2, 8) };

const snake = () => (
  <Mesh mesh={coil} material={green}>
    <Bead of={green} size={[0.42, 0.24, 0.32]} x={0.2} z={-0.82} />
    <Bead of={red} size={0.1} x={0.34} y={0.18} z={-0.82} />
  </Mesh>
);

/** By the code of the prop. */
export const rings: Record<number, Prefab> = {
  3301: ring(gold, stone(red)),
  3302: ring(roseGold, lotus),
  3303: ring(silver, butterfly),
  3304: ring(gold, snake),
  3305: ring(gold, stone(green)),
};
