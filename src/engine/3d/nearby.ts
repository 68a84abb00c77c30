import {
  type Box2,
  type Camera,
  Frustum,
  InstancedBufferAttribute,
  InstancedMesh,
  Matrix4,
  type Scene,
  Sphere,
  Vector2,
} from 'three';

/**
 * Draws only those pieces of the scene that may reach into `part` of the picture. The graphics card would work out the
 * corners of all others too, and most of a table's 150 tiles lie elsewhere.
 */
export function drawNearby(scene: Scene, view: Camera, part: Box2, whole: Box2, draw: () => void): void {
  const seen = seenThrough(part, whole, view);
  const batches = part.containsBox(whole) ? [] : scene.children.filter((it) => it instanceof InstancedMesh);
  const undo = batches.map((batch) => thinOut(batch, seen));
  draw();
  for (const putBack of undo) putBack();
}

/** What the camera sees in a part of the picture. */
function seenThrough(part: Box2, whole: Box2, view: Camera): Frustum {
  const { x, y } = part.getCenter(new Vector2()).divide(whole.max).multiplyScalar(2).subScalar(1);
  const zoom = whole.max.clone().divide(part.getSize(new Vector2()));
  const toPart = new Matrix4()
    .makeScale(zoom.x, zoom.y, 1)
    .multiply(new Matrix4().makeTranslation(-x, -y, 0))
    .multiply(view.projectionMatrix)
    .multiply(view.matrixWorldInverse);
  return new Frustum().setFromProjectionMatrix(toPart);
}

const matrix = new Matrix4();
const reach = new Sphere();

/** Gives what puts the other pieces back. */
function thinOut(batch: InstancedMesh, seen: Frustum): () => void {
  const { count, instanceMatrix, instanceColor, geometry, onBeforeRender } = batch;
  const { instanceShift } = geometry.attributes;
  if (!geometry.boundingSphere) geometry.computeBoundingSphere();
  const near: number[] = [];
  const others: number[] = [];
  for (let i = 0; i < count; i++) {
    batch.getMatrixAt(i, matrix);
    reach.copy(geometry.boundingSphere as Sphere).applyMatrix4(matrix);
    (seen.intersectsSphere(reach) ? near : others).push(i);
  }
  if (near.length > 0 && others.length > 0) {
    const order = [...near, ...others];
    batch.instanceMatrix = pick(instanceMatrix, order);
    batch.instanceColor = pick(instanceColor as InstancedBufferAttribute, order);
    geometry.attributes.instanceShift = pick(instanceShift as InstancedBufferAttribute, order);
  }
  // The shadows are drawn before, of all: they may fall into the part from outside.
  batch.onBeforeRender = () => {
    batch.count = near.length;
  };
  return () => {
    Object.assign(batch, { count, instanceMatrix, instanceColor, onBeforeRender });
    geometry.attributes.instanceShift = instanceShift;
  };
}

/** The numbers of some pieces, beside those of all. */
const picked = new WeakMap<InstancedBufferAttribute, InstancedBufferAttribute>();

function pick(all: InstancedBufferAttribute, chosen: readonly number[]): InstancedBufferAttribute {
  let some = picked.get(all);
  if (!some) {
    some = new InstancedBufferAttribute(new Float32Array(all.array.length), all.itemSize);
    picked.set(all, some);
  }
  for (const [to, from] of chosen.entries()) some.copyAt(to, all, from);
  some.needsUpdate = true;
  return some;
}
