import { PlaneGeometry } from 'three';
import { link, prefab } from '../../../engine';
import { type Form, Material, Mesh, Node3D } from '../../../engine/3d';
import { furniture, furnitureUv } from '../../models/furniture';
import { tilePart } from '../tilePart';
import { PengGangCard } from './PengGangCard';

const PITCH = 2.8;

function makeArrow(): Form {
  const geometry = new PlaneGeometry(2.1, 2.1);
  const { uv } = geometry.attributes;
  for (let i = 0; i < uv.count; i++) {
    uv.setXY(i, ...furnitureUv(540 + 200 * uv.getX(i), 540 + 200 * (1 - uv.getY(i))));
  }
  return { name: 'meld arrow', geometry };
}

/** Points to its own +y. */
const arrow = makeArrow();
const paint = new Material({ unlit: true, transparent: true, order: 1, mainTexture: furniture });

/** A little smaller than its place in the row, which leaves a gap to the next one. */
export const meldPrefab = prefab(PengGangCard, (meld) => (
  <Node3D name="Meld" scale={0.85}>
    {[-PITCH, 0, PITCH].map((x) => tilePart((card) => meld.cards.push(card), { x }))}
    {tilePart(link(meld, 'upCard'))}
    {/* Before the tiles, where it covers no face. */}
    <Node3D name="Source" position={{ y: -0.3, z: -3 }} scale={{ x: 1, y: 0.4, z: 1 }}>
      <Mesh name="Arrow" mesh={arrow} material={paint} castShadow={false} nodeRef={link(meld, 'upArrow')} />
    </Node3D>
  </Node3D>
));
