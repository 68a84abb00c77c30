import { BufferAttribute, BufferGeometry } from 'three';
import type { Node, NodeProps } from '../../engine';
import { type Form, Material, Mesh, Texture } from '../../engine/3d';
import { furniture, furnitureUv } from './furniture';
import { flat, roundEdge, slab } from './slab';
import { surface } from './table';

type MeshProps = NodeProps & { ref?: (mesh: Mesh) => void };

const half = 6;
const top = surface + 1.1;

/** Where a point of the compass lies in the drawing that starts at `left`. */
const at = (x: number, z: number, left: number) =>
  furnitureUv(left + (x / half / 2 + 0.5) * 508, (z / half / 2 + 0.5) * 508);

const body: Form = {
  name: 'compass',
  geometry: slab({
    width: half * 2,
    depth: half * 2,
    radius: 2.4,
    steps: 8,
    rings: [{ y: surface, inset: 0, slope: 0 }, ...roundEdge(top - 0.4, 0.4, 0, 90, 3)],
    top: true,
    uv: (x, z) => at(x, z, 0),
  }),
};

const bodyMaterial = new Material({ roughness: 0.25, mainTexture: furniture });

/** The compass in the middle of the table. Unturned, its East faces the player. */
export function CompassBody(props: MeshProps): Node {
  return <Mesh mesh={body} material={bodyMaterial} {...props} />;
}

/** The lit field of a wind: it covers the dark one on the body. */
function lightForm(wind: number): Form {
  const turn = (wind * Math.PI) / 2;
  const corners = [
    [-2.55, 2.55],
    [2.55, 2.55],
    [5.6, 5.6],
    [-5.6, 5.6],
  ].map(([x, z]) => [x * Math.cos(turn) + z * Math.sin(turn), z * Math.cos(turn) - x * Math.sin(turn)]);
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

/** All four lights share it; the alpha of its main colour makes them blink. */
const lightMaterial = new Material({
  unlit: true,
  transparent: true,
  decal: true,
  order: 1,
  mainTexture: furniture,
});

/** The light of a wind, to be switched on and off: 0 East, 1 South, 2 West, 3 North. */
export function CompassLight({ wind, ...props }: MeshProps & { wind: number }): Node {
  return <Mesh mesh={lights[wind]} material={lightMaterial} castShadow={false} {...props} />;
}

const digits: Form = { name: 'countdown', geometry: flat(6.2, 6).translate(0, top + 0.04, 0) };

/** Which of a digit's seven bars shine: top, upper left, upper right, middle, lower left, lower right, bottom. */
const bars = ['1110111', '0010010', '1011101', '1011011', '0111010', '1101011', '1101111', '1010010', '1111111', '1111011']; // biome-ignore format: a table
const barPlaces = [
  [8, 0, 1],
  [0, 8, 0],
  [40, 8, 0],
  [8, 40, 1],
  [0, 48, 0],
  [40, 48, 0],
  [8, 80, 1],
];

function drawNumber(context: CanvasRenderingContext2D, value: number): void {
  const text = String(value);
  context.lineCap = 'round';
  context.lineWidth = 11;
  context.shadowColor = '#ff5a1c';
  context.transform(1, 0, -0.08, 1, 8, 0);
  [...text].forEach((digit, i) => {
    const left = 64 + (i - text.length / 2) * 58 + 9;
    barPlaces.forEach(([x, y, lies], bar) => {
      const isOn = bars[Number(digit)][bar] === '1';
      context.strokeStyle = isOn ? '#ffc56e' : '#1d100d';
      context.shadowBlur = isOn ? 12 : 0;
      context.beginPath();
      context.moveTo(left + x, y + 24);
      context.lineTo(left + x + (lies ? 24 : 0), y + 24 + (lies ? 0 : 24));
      context.stroke();
    });
  });
}

/** Entry n − 1 shows the number n. */
export const countdownTextures = Array.from(
  { length: 60 },
  (_, i) =>
    new Texture(String(i + 1), { width: 128, height: 128, draw: (context) => drawNumber(context, i + 1) }),
);

/** The number in the middle of the compass. Put it beside the compass, not on it: it never turns. */
export function CountdownDigits(props: MeshProps): Node {
  const material = new Material({
    unlit: true,
    transparent: true,
    decal: true,
    order: 1,
    mainTexture: countdownTextures[14],
  });
  return <Mesh mesh={digits} material={material} castShadow={false} {...props} />;
}
