import { Box3, Matrix4, Ray, Vector3 } from 'three';
import { Component } from '../component';
import type { Vec3 } from '../math';
import { Node3D } from './node3d';

const colliders = new Set<BoxCollider>();

const box = new Box3();
const localRay = new Ray();
const inverse = new Matrix4();
const point = new Vector3();

/**
 * A box that rays can hit, in the node's own space: `raycast(camera.ray(x, y))?.node`. Inactive nodes are not hit.
 */
export class BoxCollider extends Component {
  static override readonly nodeType = Node3D;

  declare readonly node: Node3D;

  size: Vec3 = { x: 1, y: 1, z: 1 };
  center: Vec3 = { x: 0, y: 0, z: 0 };

  override onEnable(): void {
    colliders.add(this);
  }

  override onDisable(): void {
    colliders.delete(this);
  }
}

export interface Hit {
  collider: BoxCollider;
  /** The collider's node. */
  node: Node3D;
  distance: number;
}

/** The closest box that the ray meets, or null. */
export function raycast(ray: Ray): Hit | null {
  let closest: Hit | null = null;
  for (const collider of colliders) {
    const { body } = collider.node;
    body.refresh();
    localRay.copy(ray).applyMatrix4(inverse.copy(body.view).invert());
    box.setFromCenterAndSize(point.copy(collider.center), new Vector3().copy(collider.size));
    if (!localRay.intersectBox(box, point)) continue;
    const distance = point.applyMatrix4(body.view).distanceTo(ray.origin);
    if (!closest || distance < closest.distance) closest = { collider, node: collider.node, distance };
  }
  return closest;
}
