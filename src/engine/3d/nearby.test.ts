/*
 * Checks that a partial redraw narrows an instanced mesh to the cubes near the given part, and
 * only once that mesh itself is about to be drawn. Until then all six instances must be there for
 * the shadows, and afterwards they must be back in their old order.
 */
import {
  Box2,
  BoxGeometry,
  InstancedBufferAttribute,
  InstancedMesh,
  Matrix4,
  MeshBasicMaterial,
  PerspectiveCamera,
  Scene,
  Vector2,
} from 'three';
import { expect, test } from 'vitest';
import { drawNearby } from './nearby';

const whole = new Box2(new Vector2(), new Vector2(1000, 500));
const box = (left: number, bottom: number, right: number, top: number) =>
  new Box2(new Vector2(left, bottom), new Vector2(right, top));

/** Five cubes in a row from left to right, 100 pixels apart, and one out of sight. */
function row() {
  const geometry = new BoxGeometry();
  // The first number of each shift is the cube's index, so a cube can still be told after
  // instances are reordered.
  const shifts = new InstancedBufferAttribute(new Float32Array([0, 1, 2, 3, 4, 5].flatMap((i) => [i, 0])), 2);
  geometry.setAttribute('instanceShift', shifts);
  const cubes = new InstancedMesh(geometry, new MeshBasicMaterial(), 6);
  cubes.instanceColor = new InstancedBufferAttribute(new Float32Array(18), 3);
  for (const [i, x] of [-20, -10, 0, 10, 20, 100].entries())
    cubes.setMatrixAt(i, new Matrix4().setPosition(x, 0, 0));
  const view = new PerspectiveCamera(90, 2, 1, 100);
  // Stands for a camera at z 25. With 90 degrees it sees 25 units up and down, so a unit is 10
  // pixels and the cubes stand at x 300, 400, 500, 600, 700 and, out of sight, 1500.
  view.matrixWorldInverse.setPosition(0, 0, -25);
  return { cubes, view, scene: new Scene().add(cubes) };
}

test.each([
  { where: 'left', part: box(290, 240, 310, 260), drawn: [0] },
  { where: 'right of the middle', part: box(580, 200, 950, 300), drawn: [3, 4] },
  { where: 'above them', part: box(0, 400, 1000, 500), drawn: [] },
  { where: 'whole', part: whole, drawn: [0, 1, 2, 3, 4, 5] },
])(
  'for the part $where draws $drawn after the shadows of all, and leaves them as they were',
  ({ part, drawn }) => {
    const { cubes, view, scene } = row();
    const shown = () =>
      Array.from({ length: cubes.count }, (_, i) => {
        const place = new Matrix4();
        cubes.getMatrixAt(i, place);
        const piece = cubes.geometry.attributes.instanceShift.getX(i);
        // Matrix and shift have to move together; element 12 is the x of the place.
        expect(place.elements[12]).toBe([-20, -10, 0, 10, 20, 100][piece]);
        return piece;
      });
    let seen: number[] = [];
    drawNearby(scene, view, part, whole, () => {
      expect(shown().sort()).toEqual([0, 1, 2, 3, 4, 5]);
      // Called by hand, as the renderer would just before drawing the mesh, after the shadow pass.
      (cubes.onBeforeRender as () => void)();
      seen = shown();
    });
    expect(seen).toEqual(drawn);
    expect(shown()).toEqual([0, 1, 2, 3, 4, 5]);
  },
);
