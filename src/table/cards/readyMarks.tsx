import { BufferAttribute, PlaneGeometry } from 'three';
import { attach, frame, type Node, type NodeProps } from '../../engine';
import { BoxCollider, type Form, Material, Mesh, Texture } from '../../engine/3d';
import { tileSize } from '../models/tile';

/** In the order of their strength: a stronger mark covers the plain one. The last is the void suit's. */
const kinds = ['ting', 'da', 'duo', 'que'] as const;

const cell = 128;
const size = 1.45;
/** A mark sits so deep on its tile's upper edge, and so stays below the own flowers and the hint. */
const SUNK = 0.5;

/** The bubbles of the interface's sheet, side by side on a texture of their own. */
function drawMarks(context: CanvasRenderingContext2D): void {
  kinds.forEach((kind, i) => {
    const texture = frame(`hint/${kind}`)?.texture;
    if (!texture) return;
    const { resource, resolution } = texture.source;
    const [x, y, width, height] = [
      texture.frame.x,
      texture.frame.y,
      texture.frame.width,
      texture.frame.height,
    ].map((units) => units * resolution);
    const scale = Math.min(cell / width, cell / height);
    const left = (i + 0.5) * cell - (width * scale) / 2;
    context.drawImage(resource, x, y, width, height, left, 0, width * scale, height * scale);
  });
}

/** From the middle of the tile. */
const center = { x: 0, y: tileSize.length / 2 + size / 2 - SUNK, z: tileSize.length / 2 };
const geometry = new PlaneGeometry(size, size).translate(center.x, center.y, center.z);
const { uv } = geometry.attributes;
for (let i = 0; i < uv.count; i++) uv.setXY(i, uv.getX(i) / kinds.length, 1 - uv.getY(i));
geometry.setAttribute('shift', new BufferAttribute(new Float32Array(uv.count).fill(1), 1));

const forms: Form[] = kinds.map((name, i) => ({ name, geometry, shift: [i / kinds.length, 0] }));

const material = new Material({
  unlit: true,
  transparent: true,
  mainTexture: new Texture('ready marks', { width: cell * kinds.length, height: cell, draw: drawMarks }),
});

/**
 * A bubble on a tile of the own hand: its discard leaves the hand ready, for a big win, or for many tiles.
 * A touch on it is one on the tile.
 */
export function ReadyMark({ kind, ...props }: NodeProps & { kind: (typeof kinds)[number] }): Node {
  const strength = kinds.indexOf(kind);
  return (
    <Mesh
      name={kind}
      active={false}
      mesh={forms[strength]}
      material={material}
      castShadow={false}
      z={0.05 * strength}
      use={[attach(BoxCollider, { center, size: { x: tileSize.width, y: size, z: 0 } })]}
      {...props}
    />
  );
}
