/*
 * Checks how much of the picture the change finder reports: all of it, a box or nothing. `table`
 * builds a fresh scene for each case, and its `find` first lets the batches update the scene's
 * instanced meshes, then asks what differs since the call before. Each call moves that baseline
 * on, so the first one in a test only sets it, and a repeat with no change between is expected to
 * be empty.
 */
import { Container } from 'pixi.js';
import {
  Box2,
  BoxGeometry,
  type InstancedMesh,
  Points,
  Scene,
  SpotLight,
  type Texture as Uploaded,
  Vector2,
} from 'three';
import { beforeEach, expect, test } from 'vitest';
import { resetScenes, root } from '../index';
import { screen } from '../screen';
import { Batches } from './batches';
import { Changes } from './changes';
import { Camera, Material, Mesh, Node3D, Texture } from './index';

const whole = new Box2(new Vector2(), new Vector2(1000, 500));
const form = { name: 'cube', geometry: new BoxGeometry() };

/** A tile that throws a shadow, and a mark that throws none. */
function table() {
  const scene = new Scene();
  const batches = new Batches(scene, () => 0);
  const changes = new Changes();
  const backdrop = new Container({ children: [new Container()] });
  const lamp = new SpotLight();
  scene.add(lamp);
  const paint = new Material({ transparent: true, mainTexture: new Texture('late', 'late.webp') });
  const tile = <Mesh mesh={form} material={new Material()} />;
  const mark = <Mesh mesh={form} material={paint} castShadow={false} />;
  // Half the height seen at z 0 is 50 * tan 15° = 13.4 units, so a unit there takes 250 / 13.4 =
  // 18.7 pixels.
  const eye = <Camera z={50} />;
  root.addChild(<Node3D>{[tile, mark, eye]}</Node3D>);
  const camera = eye.getComponent(Camera) as Camera;
  const find = () => {
    batches.update();
    return changes.find(scene, [camera.view], backdrop, whole);
  };
  return { scene, backdrop, lamp, paint, tile, mark, eye, camera, changes, find };
}

type Table = ReturnType<typeof table>;

beforeEach(() => {
  resetScenes();
  screen.resize(1000, 500);
});

// The tile changes everything only because the lamp's world matrix is left at the origin, below
// the tile's top at 0.5. The points get a new symbol in each call, so they never settle.
test.each<[string, (table: Table) => unknown]>([
  ['a tile', ({ tile }) => (tile.x = 1)],
  ['a hidden tile', ({ tile }) => (tile.active = false)],
  ['the camera', ({ eye }) => (eye.x = 1)],
  ['the angle that it sees', ({ camera }) => (camera.fov = 31)],
  ['the colour of a lamp', ({ lamp }) => lamp.color.set('red')],
  ['its brightness', ({ lamp }) => (lamp.intensity = 2)],
  ['the room that is mirrored', ({ scene }) => (scene.environmentIntensity = 0.5)],
  ['the backdrop', ({ backdrop }) => (backdrop.children[0].alpha = 0.5)],
  ['another backdrop', ({ backdrop }) => (backdrop.children = [new Container()])],
  ['a lost context', ({ changes }) => changes.forget()],
  ['what nobody can watch', ({ scene }) => scene.add(new Points())],
])('%s changes the whole picture, once', (what, change) => {
  const it = table();
  expect(it.find()).toEqual(whole);
  expect(it.find().isEmpty()).toBe(true);
  change(it);
  expect(it.find()).toEqual(whole);
  expect(it.find().isEmpty()).toBe(what !== 'what nobody can watch');
});

test('what throws a shadow changes the picture as far as that falls', () => {
  const { lamp, tile, find } = table();
  // Set by hand, as no renderer runs here to do it. From height 8 the raised tile's top at 3.5
  // throws its right edge from x 0.5 to x 2 on the ground at -1, and the soft edge adds 0.5.
  lamp.matrixWorld.setPosition(-1, 8, 0);
  find();
  tile.y = 3;
  const { min, max } = find();
  const height = (y: number) => 250 + 18.7 * y;
  expect(min.y).toBeLessThan(height(-1));
  expect(max.x).toBeGreaterThan(500 + 18.7 * 2);
  expect(max.x - min.x).toBeLessThan(150);
  expect(max.y).toBeLessThan(height(5));
  expect(find().isEmpty()).toBe(true);
});

test('what throws no shadow changes the picture where it was and where it is', async () => {
  const { scene, paint, mark, find } = table();
  find();
  const middle = new Vector2(500, 250);
  const changes = () => {
    const { min, max } = find();
    // In tens of pixels from the middle, so that rounding swallows perspective and the one pixel
    // margin.
    return { left: Math.round((min.x - 500) / 10), right: Math.round((max.x - 500) / 10) };
  };
  paint.mainColor = { a: 100 };
  const place = find();
  expect(place.containsPoint(middle)).toBe(true);
  expect(place.getSize(new Vector2()).length()).toBeLessThan(50);
  mark.x = 10;
  expect(changes()).toEqual({ left: -1, right: 20 });
  // Its picture arrives.
  const drawn = scene.children.find((object) => 'count' in object && !object.castShadow) as InstancedMesh;
  // Raises the texture's version, which is part of the mark's look though its place stays the
  // same.
  (drawn.material as unknown as { map: Uploaded }).map.needsUpdate = true;
  expect(changes()).toEqual({ left: 17, right: 20 });
  paint.mainTexture = new Texture('another', 'another.webp');
  expect(changes()).toEqual({ left: 17, right: 20 });
  mark.active = false;
  expect(changes()).toEqual({ left: 17, right: 20 });
  expect(find().isEmpty()).toBe(true);
  // Far outside the camera's frustum, so its appearance adds no box.
  mark.x = 1000;
  mark.active = true;
  expect(find().isEmpty()).toBe(true);
});

test('what goes after the camera has moved changes the picture where it was last', () => {
  const { eye, mark, find } = table();
  find();
  eye.x = 10;
  find();
  mark.active = false;
  // Seen from x 10, the mark stood 187 pixels left of the middle, at about 313. Its matrix is
  // kept, not its box, so the place follows the present view.
  expect(find().containsPoint(new Vector2(315, 250))).toBe(true);
});
