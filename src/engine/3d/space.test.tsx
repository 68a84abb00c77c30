/*
 * Checks the arithmetic and wiring of 3D nodes, cameras, colliders and materials by comparing
 * numbers, with no picture drawn. The tests hang their nodes on the one shared `root` and measure
 * against the one shared `screen`, so both are set anew before each test. Where a test needs a
 * component from inside a tree, a `ref` swaps it in for a placeholder.
 */
import { beforeEach, expect, test } from 'vitest';
import { director, Node, part, resetScenes, root, tween } from '../index';
import { screen } from '../screen';
import { BoxCollider, Camera, Material, Mesh, Node3D, raycast } from './index';

/**
 * Adding 0 turns -0 into 0, which `toEqual` would tell apart.
 */
const rounded = ({ x, y, z }: { x: number; y: number; z: number }) =>
  [x, y, z].map((value) => Math.round(value * 100) / 100 + 0);

beforeEach(() => {
  resetScenes();
  // The ray test counts in pixels of this size, and the window test leaves another one behind.
  screen.resize(1334, 750);
});

test('angles turn about x first, then z, then y, and are kept as they were set', () => {
  const tip = new Node3D();
  const node = root.addChild(
    <Node3D position={{ x: 10 }} eulerAngles={{ x: 90, y: 90 }}>
      {tip}
    </Node3D>,
  );
  tip.position = { y: 1 };
  // About x the tip swings to +z, about y from there to +x.
  expect(rounded(tip.worldPosition)).toEqual([11, 0, 0]);
  node.eulerAngles = { x: -90, y: 270, z: 0 };
  expect(node.eulerAngles).toEqual({ x: -90, y: 270, z: 0 });
  tween(node)
    .to(1, { eulerAngles: { x: 90 } })
    .start();
  // Halfway from -90 to 90 is 0. The angles not named in the tween stay, and 270 is not folded
  // into -90.
  director.step(0.5);
  expect(node.eulerAngles).toEqual({ x: 0, y: 270, z: 0 });
});

test('world positions follow every node above, and can be set', () => {
  const child = new Node3D();
  const parent = root.addChild(
    <Node3D scale={2} eulerAngles={{ y: 90 }}>
      {child}
    </Node3D>,
  );
  expect(rounded(child.worldPosition)).toEqual([0, 0, 0]);
  parent.x = 5;
  // The position was already read once above, so a stored result must not outlive the parent's
  // move.
  expect(rounded(child.worldPosition)).toEqual([5, 0, 0]);
  // From the parent this is (0, 4, -2). Undoing the turn about y gives (2, 4, 0), and halving for
  // the scale gives (1, 2, 0).
  child.worldPosition = { x: 5, y: 4, z: -2 };
  expect(rounded(child.position)).toEqual([1, 2, 0]);
});

test('a ray through the screen hits the closest active box', () => {
  let camera = new Camera();
  let near = new BoxCollider();
  root.addChild(
    <Node3D>
      <Camera ref={(it) => (camera = it)} orthoHeight={10} z={50} />
      <Node3D name="far tile" x={-6}>
        <BoxCollider size={{ x: 4, y: 4, z: 1 }} />
      </Node3D>
      <Node3D name="near tile" x={-6} z={5}>
        <BoxCollider ref={(it) => (near = it)} size={{ x: 4, y: 4, z: 1 }} />
      </Node3D>
    </Node3D>,
  );
  // Half the height, 375 pixels, shows 10 units, so one unit is 37.5 pixels and x = -6 lies 225
  // left of the middle.
  const x = 1334 / 2 - 6 * 37.5;
  expect(raycast(camera.ray(x, 375))?.node.parent?.name).toBe('near tile');
  // The ray starts at z = 49, and the near box's front face is at 5 + 0.5.
  expect(raycast(camera.ray(x, 375))?.distance).toBeCloseTo(43.5);
  near.node.active = false;
  expect(raycast(camera.ray(x, 375))?.node.parent?.name).toBe('far tile');
  // 85 pixels above the middle is about 2.27 units, past the box's half height of 2.
  expect(raycast(camera.ray(x, 460))).toBeNull();
  expect(rounded(camera.toWorld(x, 0, 0))).toEqual([-6, -10, 49]);
});

test('a camera tells where the interface sees a place, whatever the window', () => {
  let camera = new Camera();
  root.addChild(<Camera ref={(it) => (camera = it)} position={{ y: 93, z: 96 }} eulerAngles={{ x: -48 }} />);
  const panel = root.addChild(new Node('panel'));
  panel.setPosition(100, 50);
  // Where the camera's axis meets the ground: 93 / tan 48° is about 83.7 ahead, so z is about
  // 12.3. That point is mid-picture in any window.
  const middle = { x: 0, y: 0, z: 96 - 93 / Math.tan((48 * Math.PI) / 180) };
  for (const [width, height] of [
    [1334, 750],
    [2000, 900],
  ]) {
    screen.resize(width, height);
    expect(rounded(camera.toNode(middle, panel))).toEqual([-100, -50, 0]);
    expect(camera.toNode({ ...middle, x: 10 }, panel).x).toBeGreaterThan(0);
  }
});

test('a copied material has colours of its own', () => {
  const normal = new Material({ roughness: 0.3 });
  const grey = normal.copy();
  grey.mainColor = { r: 180, g: 180, b: 180 };
  expect(normal.mainColor).toEqual({ r: 255, g: 255, b: 255, a: 255 });
  expect(grey.finish).toBe(normal.finish);
});

test('elements of 3D components make 3D nodes', () => {
  class Tile extends Mesh {}
  const node = part(Tile, () => (
    <Node3D>
      <Mesh name="body" />
    </Node3D>
  ));
  expect(node.children[0]).toBeInstanceOf(Node3D);
  expect(node.children[0].getComponent(Mesh)?.node.name).toBe('body');
});
