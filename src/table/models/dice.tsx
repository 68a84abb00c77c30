/*
 * Builds one rounded die when loaded, with its faces cut from the shared furniture texture; each
 * `Die` reuses that form and material.
 */
import { RoundedBoxGeometry } from 'three/addons/geometries/RoundedBoxGeometry.js';
import type { Node, NodeProps } from '../../engine';
import { type Form, Material, Mesh } from '../../engine/3d';
import { furniture, furnitureUv } from './furniture';

const dieSize = 1.8;

/** Values on the sides +x, −x, +y, −y, +z, −z: unturned, a die shows 1. */
const sides = [3, 5, 1, 6, 2, 4];
const drawnFace = 170;

function makeDie(): Form {
  const geometry = new RoundedBoxGeometry(dieSize, dieSize, dieSize, 3, 0.36);
  const { uv } = geometry.attributes;
  // Relies on the geometry listing its vertices side after side, equally many each, in the order
  // of `sides`.
  const perSide = uv.count / sides.length;
  for (let i = 0; i < uv.count; i++) {
    // Faces are drawn three to a row: value 5 gives 4, thus column 1, row 1.
    const drawn = sides[Math.floor(i / perSide)] - 1;
    const x = ((drawn % 3) + uv.getX(i)) * drawnFace;
    const y = 512 + (Math.floor(drawn / 3) + uv.getY(i)) * drawnFace;
    uv.setXY(i, ...furnitureUv(x, y));
  }
  geometry.clearGroups();
  return { name: 'die', geometry };
}

const die = makeDie();
const ivory = new Material({ roughness: 0.3, mainTexture: furniture });

export function Die(props: NodeProps): Node {
  return <Mesh mesh={die} material={ivory} {...props} />;
}
