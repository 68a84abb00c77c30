import type { Container } from 'pixi.js';
import {
  Box2,
  type Box3,
  type Camera,
  Color,
  Frustum,
  type InstancedBufferAttribute,
  InstancedMesh,
  Light,
  Matrix4,
  type Scene,
  SpotLight,
  Vector3,
} from 'three';

/** Things drawn together, as they were last seen. */
interface Sight {
  /** One of these is another whenever something may have changed. */
  versions: unknown[];
  /** Where each thing stands, by all that makes its look. */
  things: ReadonlyMap<string, Matrix4>;
}

/** No shadow falls on anything lower. */
const GROUND = -1;
/** How far the soft edge of a shadow reaches. */
const EDGE = 0.5;

/**
 * Finds out which part of the 3D picture has changed, by looking at all that it is made of. So nobody who changes
 * anything has to tell.
 */
export class Changes {
  readonly #seen = new Map<InstancedMesh, Sight>();
  /** What the whole picture depends on: cameras, lights, backdrop. */
  #frame: unknown[] = [];

  /** Since the last call, in pixels from the bottom left. `whole` is the box of all pixels. */
  find(scene: Scene, views: readonly Camera[], backdrop: Container, whole: Box2): Box2 {
    const changed = new Box2();
    const frame = [...whole.max, ...lookOfContainer(backdrop), ...lookOfThing(scene)];
    for (const view of views) {
      frame.push(view, view.layers.mask, ...view.projectionMatrix.elements, ...view.matrixWorld.elements);
    }
    const lamps: Vector3[] = [];
    for (const object of scene.children) {
      if (object instanceof InstancedMesh) continue;
      frame.push(...lookOfThing(object), ...object.matrixWorld.elements);
      // Of anything else nobody can tell whether it has changed.
      if (!(object instanceof Light)) frame.push(Symbol());
      if (object instanceof SpotLight && object.shadow.intensity > 0)
        lamps.push(new Vector3().setFromMatrixPosition(object.matrixWorld));
    }
    for (const object of new Set([...scene.children, ...this.#seen.keys()])) {
      if (!(object instanceof InstancedMesh)) continue;
      const { parent, count, instanceMatrix, instanceColor, geometry, material } = object;
      const parts = [instanceMatrix, instanceColor, geometry.attributes.instanceShift];
      const look = [material.opacity, material.map?.id, material.map?.version];
      const versions = [parent, count, ...look, ...parts.map(({ version }) => version)];
      const last = this.#seen.get(object);
      if (last && isSame(last.versions, versions)) continue;
      const before = last?.things ?? new Map<string, Matrix4>();
      const things = new Map(parent ? thingsOf(parts, count, look) : []);
      if (parent) this.#seen.set(object, { versions, things });
      else this.#seen.delete(object);
      for (const [key, matrix] of [...before, ...things]) {
        if (!before.has(key) || !things.has(key)) changed.union(placeOf(object, matrix, lamps, views, whole));
      }
    }
    if (!isSame(this.#frame, frame)) changed.copy(whole);
    this.#frame = frame;
    return changed.intersect(whole);
  }

  /** The next picture counts as a new one. */
  forget(): void {
    this.#frame = [];
  }
}

const isSame = (some: readonly unknown[], others: readonly unknown[]) =>
  some.length === others.length && some.every((value, i) => value === others[i]);

function thingsOf(
  parts: InstancedBufferAttribute[],
  count: number,
  look: unknown[],
): Array<[string, Matrix4]> {
  return Array.from({ length: count }, (_, i) => {
    const numbers = parts.flatMap(({ array, itemSize }) => [
      ...array.slice(i * itemSize, (i + 1) * itemSize),
    ]);
    return [[...numbers, ...look].join(), new Matrix4().fromArray(numbers)];
  });
}

/** The part of the picture that a thing and its shadows may have a share in. */
function placeOf(
  { castShadow, geometry, layers }: InstancedMesh,
  matrix: Matrix4,
  lamps: readonly Vector3[],
  views: readonly Camera[],
  whole: Box2,
): Box2 {
  if (!geometry.boundingBox) geometry.computeBoundingBox();
  const reach = (geometry.boundingBox as Box3).clone().applyMatrix4(matrix);
  const { min, max } = reach.clone();
  for (const lamp of castShadow && max.y > GROUND ? lamps : []) {
    if (lamp.y <= max.y) return whole;
    // The top throws the longest shadow.
    for (const { x, z } of [min, max])
      reach.expandByPoint(new Vector3(x, max.y, z).lerp(lamp, (GROUND - max.y) / (lamp.y - max.y)));
    reach.expandByScalar(EDGE);
  }
  const place = new Box2();
  for (const view of views) {
    if (!view.layers.test(layers)) continue;
    const toScreen = new Matrix4().multiplyMatrices(view.projectionMatrix, view.matrixWorldInverse);
    if (!new Frustum().setFromProjectionMatrix(toScreen).intersectsBox(reach)) continue;
    for (let i = 0; i < 8; i++) {
      const corner = new Vector3(
        (i & 1 ? reach.min : reach.max).x,
        (i & 2 ? reach.min : reach.max).y,
        (i & 4 ? reach.min : reach.max).z,
      );
      corner.applyMatrix4(toScreen);
      // What reaches behind the eye has no box on the screen.
      if (Math.abs(corner.z) > 1) return whole;
      place.expandByPoint(whole.max.clone().multiply({ x: (corner.x + 1) / 2, y: (corner.y + 1) / 2 }));
    }
  }
  place.min.floor().subScalar(1);
  place.max.ceil().addScalar(1);
  return place;
}

/** PixiJS counts the changes of its containers. */
function lookOfContainer(container: Container): unknown[] {
  const { _didContainerChangeTick, _didViewChangeTick, children } = container;
  return [container, _didContainerChangeTick, _didViewChangeTick, ...children.flatMap(lookOfContainer)];
}

function lookOfThing(thing: object): unknown[] {
  return Object.values(thing).flatMap((value) => [
    value,
    value instanceof Color ? value.getHex() : value?.version,
  ]);
}
