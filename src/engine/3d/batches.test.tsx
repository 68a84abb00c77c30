/*
 * Checks `Batches` and `sendInStrips` by what they leave in three.js objects, without a graphics
 * card. Nodes hang below `root`, `update` carries them into the scene, and the tests read
 * matrices, shifts and colours back from the instanced objects. Scene and batches are new for each
 * test, but the geometry is shared, since only meshes with the same one can fall into one batch.
 * The last test hands strips to a fake renderer instead.
 */
import {
  type Box2,
  BoxGeometry,
  type InstancedMesh,
  Matrix4,
  Scene,
  type Texture as ThreeTexture,
  type WebGLRenderer,
} from 'three';
import { beforeEach, expect, test } from 'vitest';
import { host } from '../host';
import { director, resetScenes, root } from '../index';
import { Batches, sendInStrips, threeTexture } from './batches';
import { type Form, Material, Mesh, Node3D, Texture } from './index';

const geometry = new BoxGeometry();
/**
 * The name can be read back from the shift: '9' becomes 0.9, which `instances` multiplies by 10
 * and rounds.
 */
const tile = (name: string): Form => ({ name, geometry, shift: [Number(name) / 10, 0] });

let scene = new Scene();
let batches = new Batches(scene, () => 0);

beforeEach(() => {
  resetScenes();
  scene = new Scene();
  batches = new Batches(scene, () => 0);
});

/**
 * A batch that has lost its members stays in the scene with a count of 0.
 */
const drawn = () => (scene.children as InstancedMesh[]).filter(({ count }) => count > 0);

/** Where the instances of a drawn object stand, and which part of the texture they show. */
function instances(object: InstancedMesh) {
  const matrix = new Matrix4();
  const shifts = object.geometry.attributes.instanceShift;
  // Sorted, because a removal moves the last instance into the gap and so changes the order.
  return Array.from({ length: object.count }, (_, i) => {
    object.getMatrixAt(i, matrix);
    return `${Math.round(shifts.getX(i) * 10)} at ${matrix.elements[12]}`;
  }).sort();
}

test('like meshes are drawn together, and each stays itself when others come and go', () => {
  const ivory = new Material();
  // Twenty outgrow the first room of 8 twice, to 16 and then 32. The smaller objects must leave
  // the scene, or more than one would be found.
  const tiles = Array.from({ length: 20 }, (_, i) => (
    <Mesh mesh={tile(String(i % 7))} material={ivory} x={i} />
  ));
  root.addChild(<Node3D>{tiles}</Node3D>);
  expect(batches.update()).toBe(true);
  expect(drawn()).toHaveLength(1);
  expect(batches.update()).toBe(false);

  // Tile 7 is shown again before the next `update`, so only 0, 3 and 19 go and 17 remain.
  for (const i of [0, 3, 19, 7]) tiles[i].active = false;
  tiles[5].x = 50;
  (tiles[6].getComponent(Mesh) as Mesh).mesh = tile('9');
  tiles[7].active = true;
  batches.update();
  const expected = tiles.flatMap((node, i) =>
    node.active ? [`${i === 6 ? 9 : i % 7} at ${i === 5 ? 50 : i}`] : [],
  );
  expect(instances(drawn()[0])).toEqual(expected.sort());
});

test('what lies below a moved or hidden node follows it', () => {
  const inner = <Mesh mesh={tile('1')} material={new Material()} x={2} />;
  const outer = root.addChild(<Node3D>{inner}</Node3D>);
  batches.update();
  outer.x = 10;
  batches.update();
  expect(instances(drawn()[0])).toEqual(['1 at 12']);
  outer.destroy();
  expect(batches.update()).toBe(true);
  expect(drawn()).toEqual([]);
});

test('of what is out of sight, the first picture has no more than a point', () => {
  const hand = <Mesh mesh={tile('1')} material={new Material()} x={2} />;
  root.addChild(<Node3D>{hand}</Node3D>);
  const matrix = new Matrix4();
  const isPoint = () => {
    const [{ count, instanceMatrix }] = drawn();
    // The first 16 numbers are the matrix of instance 0, which `point` scales to nothing.
    return count === 1 && matrix.fromArray(instanceMatrix.array).getMaxScaleOnAxis() === 0;
  };
  hand.active = false;
  batches.expect([hand.getComponent(Mesh) as Mesh]);
  batches.update(true);
  expect(isPoint()).toBe(true);
  hand.active = true;
  batches.update();
  expect(instances(drawn()[0])).toEqual(['1 at 2']);
  // The next table begins with what the last one has left.
  hand.active = false;
  batches.update();
  batches.update(true);
  expect(isPoint()).toBe(true);
});

test('a tint changes one material, a faded one has an object of its own', () => {
  const ivory = new Material();
  const grey = ivory.copy();
  const light = new Material({ transparent: true });
  root.addChild(
    <Node3D>
      <Mesh mesh={tile('1')} material={ivory} />
      <Mesh mesh={tile('1')} material={grey} />
      <Mesh mesh={tile('1')} material={light} castShadow={false} />
    </Node3D>,
  );
  batches.update();
  grey.mainColor = { r: 0, g: 0, b: 0 };
  // 51 of 255 gives the opacity of 0.2 expected below.
  light.mainColor = { a: 51 };
  director.step(0);
  // Neither moves a shadow.
  expect(batches.update()).toBe(false);
  const [solid, faded] = drawn();
  expect([solid.count, faded.count]).toEqual([2, 1]);
  expect(Array.from(solid.instanceColor?.array.slice(0, 6) ?? [])).toEqual([1, 1, 1, 0, 0, 0]);
  expect((faded.material as { opacity: number }).opacity).toBeCloseTo(0.2);
});

test('a picture cut short on its way to the graphics card is sent anew, and its bitmap goes when all has arrived', async () => {
  let closed = 0;
  host.decode = async () => ({ width: 8, height: 1200, close: () => void closed++ }) as ImageBitmap;
  const texture = new Texture('tiles', 'tiles.webp');
  await texture.load();
  await texture.decode().finally(() => delete host.decode);
  const sent: string[] = [];
  const card = {
    // While strips are under way `dataReady` is false, so this `onUpdate` must not let go of the
    // bitmap.
    initTexture: (made: ThreeTexture) => made.onUpdate?.(made),
    copyTextureToTexture: (_: unknown, _to: unknown, { min, max }: Box2) => sent.push(`${min.y}-${max.y}`),
  } as unknown as WebGLRenderer;

  const picture = threeTexture(texture);
  const { version } = picture;
  const sending = sendInStrips(card, picture);
  sending.next();
  // Ends the generator after its first strip: `finally` finds the mipmaps still off and marks the
  // whole texture to be sent.
  sending.return(null);
  expect(picture.version).toBeGreaterThan(version);
  expect(picture.source.dataReady).toBe(true);
  expect(closed).toBe(0);

  // Even at the last strip the bitmap is still open, since `finally` runs only when the loop asks
  // once more.
  for (const _ of sendInStrips(card, picture)) expect(closed).toBe(0);
  // The first entry is from the sending cut short; then 1200 rows go as 512, 512 and 176.
  expect(sent).toEqual(['0-512', '0-512', '512-1024', '1024-1200']);
  expect(closed).toBe(1);
});
