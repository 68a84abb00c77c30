import { type BufferGeometry, LatheGeometry, PlaneGeometry, TorusGeometry, Vector2 } from 'three';
import { mergeGeometries } from 'three/addons/utils/BufferGeometryUtils.js';
import { color, type Node, type NodeProps } from '../../engine';
import { type Form, Material, Mesh, Node3D, Texture } from '../../engine/3d';
import floorPicture from '../../generated/art/floor.webp?url';

const FLOOR_Y = -37;
const STAND_Y = -12;

/** The picture shows the right half of the floor; the left one mirrors it. */
function makeFloor(): Form {
  const geometry = new PlaneGeometry(360, 300, 2, 1).rotateX(-Math.PI / 2).translate(0, FLOOR_Y, -90);
  const { uv } = geometry.attributes;
  for (let i = 0; i < uv.count; i++) uv.setXY(i, Math.abs(2 * uv.getX(i) - 1), 1 - uv.getY(i));
  return { name: 'floor', geometry };
}

/** Turned on a lathe, from the foot upwards: radius, height, radius, height … */
function turned(...outline: number[]): BufferGeometry {
  const points = Array.from({ length: outline.length / 2 }, (_, i) =>
    new Vector2().fromArray(outline, 2 * i),
  );
  return new LatheGeometry(points, 28);
}

const form = (name: string, ...parts: BufferGeometry[]): Form => ({ name, geometry: mergeGeometries(parts) });

const floor = makeFloor();
const stand = form(
  'stand',
  turned(6, -28, 5.6, -27, 1.6, -25, 1.3, -3, 9, -1.4, 10.4, -0.8, 10.6, 0.4, 10, 0.7, 9.4, 0.1, 9, 0, 0, 0),
);
const teapot = form(
  'teapot',
  turned(2, 0, 3.2, 0.9, 3.7, 2.2, 3.3, 3.6, 2.1, 4.4, 2.1, 4.7, 1.2, 5.1, 0.4, 5.2, 0.7, 5.8, 0, 6.2),
  turned(0.9, 0, 0.55, 2, 0.4, 3.6, 0, 3.5).rotateZ(-0.9).translate(3, 1.9, 0),
  new TorusGeometry(1.5, 0.32, 8, 16).translate(-3.8, 2.6, 0),
);
const cup = form('cup', turned(0.8, 0, 1.5, 0.7, 1.9, 1.9, 1.7, 1.9, 1.5, 1.4));
const disc = form('disc', turned(1, 0, 0, 0));
const lantern = form(
  'lantern',
  turned(
    0,
    0,
    2.4,
    0,
    2.4,
    0.9,
    3.9,
    2,
    4.7,
    3.6,
    4.9,
    5,
    4.7,
    6.4,
    3.9,
    8,
    2.4,
    9.1,
    2.4,
    9.9,
    1.7,
    9.9,
    0,
    9,
  ),
);

/** Around the lantern, from its foot to its mouth: dark fittings, and ribbed paper with the flame behind it. */
function drawPaper(context: CanvasRenderingContext2D): void {
  const glow = context.createLinearGradient(0, 0, 0, 64);
  const shades = ['#3a1a0c', '#3a1a0c', '#b8301a', '#f0742a', '#ffb24e', '#ffd27a', '#ffb24e', '#e85a22', '#a8281a', '#3a1a0c', '#8a5a20', '#fff0c0']; // biome-ignore format: one for each point of its outline
  shades.forEach((shade, i) => {
    glow.addColorStop(i / (shades.length - 1), shade);
  });
  context.fillStyle = glow;
  context.fillRect(0, 0, 256, 64);
  context.fillStyle = '#7a1c0c66';
  for (let x = 0; x < 256; x += 16) context.fillRect(x, 0, 2, 54);
}

export const floorTexture = new Texture('floor', floorPicture);
const boards = new Material({ unlit: true, mainTexture: floorTexture });
const paper = new Material({
  unlit: true,
  mainTexture: new Texture('paper', { width: 256, height: 64, draw: drawPaper }),
});
const glazed = (colour: string) => new Material({ roughness: 0.25, mainColor: color(colour) });
const [wood, celadon, amber, straw] = ['#5a2410', '#d8f6e6', '#c97a1c', '#c9a262'].map(glazed);

/** Nothing here is near enough to the lamp for shadows. */
const Thing = (props: NodeProps & { mesh: Form; material: Material }): Node => (
  <Mesh castShadow={false} receiveShadow={false} {...props} />
);

const Cup = (props: NodeProps): Node => (
  <Node3D {...props}>
    <Thing mesh={cup} material={celadon} />
    <Thing mesh={disc} material={amber} y={1.45} scale={1.6} />
  </Node3D>
);

/** Things stand on its mat of straw. */
const Stand = ({ x, children }: { x: number; children: Node[] }): Node => (
  <Node3D position={{ x, y: STAND_Y, z: -33 }} scale={0.88}>
    <Thing mesh={stand} material={wood} />
    <Thing mesh={disc} material={straw} y={0.05} scale={8.4} />
    <Thing mesh={disc} material={wood} y={0.1} scale={7.7} />
    <Thing mesh={disc} material={straw} y={0.15} scale={7.4} />
    {children}
  </Node3D>
);

/** What wide and high screens show beside the table: a carpet, tea on the left, a lantern on the right. */
export function TeaRoom(): Node {
  return (
    <Node3D name="room">
      <Thing mesh={floor} material={boards} />
      <Stand x={-64}>
        <Thing mesh={teapot} material={celadon} x={-1.5} z={-1.5} />
        <Cup x={5.5} z={1.5} />
        <Cup x={2} z={5.5} />
      </Stand>
      <Stand x={64}>
        <Thing mesh={lantern} material={paper} />
        <Cup x={-5} z={4.5} />
      </Stand>
    </Node3D>
  );
}
