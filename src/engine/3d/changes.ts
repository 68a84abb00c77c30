import type { Container } from 'pixi.js';
import {
  Box2,
  type Box3,
  type Camera,
  Color,
  Frustum,
  InstancedMesh,
  Light,
  Matrix4,
  type Scene,
  Vector3,
} from 'three';

/** Something drawn, as it was last seen. */
interface Sight {
  look: unknown[];
  /** The part of the picture that it may have a share in. */
  place: Box2;
}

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
    for (const object of scene.children) {
      if (!(object instanceof InstancedMesh)) {
        frame.push(...lookOfThing(object), ...object.matrixWorld.elements);
        // Of anything else nobody can tell whether it has changed.
        if (!(object instanceof Light)) frame.push(Symbol());
        continue;
      }
      const { count, geometry, instanceMatrix, material } = object;
      const look = [count, instanceMatrix.version, material.map?.version];
      for (const name in geometry.attributes) look.push(geometry.attributes[name].version);
      const last = this.#seen.get(object);
      if (last && isSame(last.look, look)) continue;
      const place = placeOf(object, views, whole);
      this.#seen.set(object, { look, place });
      changed.union(place);
      if (last) changed.union(last.place);
    }
    for (const [object, { place }] of this.#seen) {
      if (object.parent === scene) continue;
      this.#seen.delete(object);
      changed.union(place);
    }
    if (!isSame(this.#frame, frame)) {
      changed.copy(whole);
      // Another camera or window shows them elsewhere.
      for (const [object, sight] of this.#seen) sight.place = placeOf(object, views, whole);
    }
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

/** Whatever throws a shadow may change any part of the picture. */
function placeOf(object: InstancedMesh, views: readonly Camera[], whole: Box2): Box2 {
  if (object.castShadow) return whole;
  const place = new Box2();
  if (object.count === 0) return place;
  object.computeBoundingBox();
  const { min, max } = object.boundingBox as Box3;
  for (const view of views) {
    if (!view.layers.test(object.layers)) continue;
    const toScreen = new Matrix4().multiplyMatrices(view.projectionMatrix, view.matrixWorldInverse);
    if (!new Frustum().setFromProjectionMatrix(toScreen).intersectsBox(object.boundingBox as Box3)) continue;
    for (let i = 0; i < 8; i++) {
      const corner = new Vector3((i & 1 ? min : max).x, (i & 2 ? min : max).y, (i & 4 ? min : max).z);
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
