import { BufferAttribute, BufferGeometry } from 'three';
import { RELIEF_GRACE } from '../../core/enums/shownTimes';
import { fonts } from '../../core/ui/kit/type';
import { color, type Node, type NodeProps } from '../../engine';
import { type Form, Material, Mesh, Texture } from '../../engine/3d';
import { furniture, furnitureUv } from './furniture';
import { flat, roundEdge, slab } from './slab';
import { surface } from './table';

type MeshProps = NodeProps & { ref?: (mesh: Mesh) => void };

const half = 7.6;
const top = surface + 1.1;

/** Where a point of the compass lies in the drawing that starts at `left`. */
const at = (x: number, z: number, left: number) =>
  furnitureUv(left + (x / half / 2 + 0.5) * 508, (z / half / 2 + 0.5) * 508);

const body: Form = {
  name: 'compass',
  geometry: slab({
    width: half * 2,
    depth: half * 2,
    radius: 3,
    steps: 8,
    rings: [{ y: surface, inset: 0, slope: 0 }, ...roundEdge(top - 0.4, 0.4, 0, 90, 3)],
    top: true,
    uv: (x, z) => at(x, z, 0),
  }),
};

const bodyMaterial = new Material({ roughness: 0.9, mainTexture: furniture });

/** The compass in the middle of the table. Unturned, its East faces the player. */
export function CompassBody(props: MeshProps): Node {
  return <Mesh mesh={body} material={bodyMaterial} {...props} />;
}

/** The lit field of a wind: it covers the dark one on the body. */
function lightForm(wind: number): Form {
  const [cos, sin] = [Math.cos((wind * Math.PI) / 2), Math.sin((wind * Math.PI) / 2)];
  const corners = [
    [-0.43, 0.43],
    [0.43, 0.43],
    [0.94, 0.94],
    [-0.94, 0.94],
  ].map(([x, z]) => [half * (x * cos + z * sin), half * (z * cos - x * sin)]);
  const geometry = new BufferGeometry();
  const set = (name: string, size: number, values: number[]) =>
    geometry.setAttribute(name, new BufferAttribute(new Float32Array(values), size));
  set('position', 3, corners.flatMap(([x, z]) => [x, top + 0.03, z])); // biome-ignore format: one a line
  set(
    'normal',
    3,
    corners.flatMap(() => [0, 1, 0]),
  );
  set('uv', 2, corners.flatMap(([x, z]) => at(x, z, 512))); // biome-ignore format: one a line
  geometry.setIndex([0, 2, 1, 0, 3, 2]);
  return { name: `light ${wind}`, geometry };
}

const lights = [0, 1, 2, 3].map(lightForm);

const shining = { unlit: true, transparent: true, decal: true, mainTexture: furniture };
/** A lit field never goes dark, so that the compass always names somebody. */
const steady = new Material({ ...shining, order: 1, mainColor: color('#e09a58') });
/** All four lights share it; the alpha of its main colour makes them pulse. */
const pulsing = new Material({ ...shining, order: 2 });

/** The light of a wind, to be switched on and off: 0 East, 1 South, 2 West, 3 North. */
export function CompassLight({ wind, ...props }: MeshProps & { wind: number }): Node {
  return (
    <Mesh mesh={lights[wind]} material={pulsing} castShadow={false} {...props}>
      <Mesh mesh={lights[wind]} material={steady} castShadow={false} />
    </Mesh>
  );
}

const digits: Form = { name: 'countdown', geometry: flat(6.6, 7.4).translate(0, top + 0.04, 0) };

/** From here on the seconds are red. */
const HURRY = 5;

function drawNumber(context: CanvasRenderingContext2D, value: number): void {
  context.font = `bold 104px ${fonts.title}`;
  context.textAlign = 'center';
  context.shadowColor = value > HURRY ? '#ff9a2a' : '#ff2a10';
  context.shadowBlur = 10;
  context.fillStyle = value > HURRY ? '#ffe9b0' : '#ff7a5c';
  context.fillText(String(value), 64, 103, 112);
}

/** Entry n − 1 shows the number n. A table waits longest for a player without beans. */
export const countdownTextures = Array.from(
  { length: 60 + RELIEF_GRACE },
  (_, i) =>
    new Texture(String(i + 1), { width: 128, height: 128, draw: (context) => drawNumber(context, i + 1) }),
);

const glowing = new Material({ ...shining, order: 1 });

/** The number in the middle of the compass. Put it beside the compass, not on it: it never turns. */
export function CountdownDigits(props: MeshProps): Node {
  // Not the seconds at which the last table was left.
  glowing.mainTexture = countdownTextures[14];
  return <Mesh mesh={digits} material={glowing} castShadow={false} {...props} />;
}
