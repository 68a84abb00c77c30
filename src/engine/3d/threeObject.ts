import type { Object3D, Scene } from 'three';
import { Component } from '../component';
import { Node3D } from './node3d';

const shown = new Set<ThreeObject>();
const places = new Map<ThreeObject, number>();

/**
 * Puts an object of the 3D library itself at the node, such as a light:
 * `<ThreeObject object={new DirectionalLight()} y={80} />`.
 */
export class ThreeObject extends Component {
  static override readonly nodeType = Node3D;

  declare readonly node: Node3D;

  object!: Object3D;

  override onEnable(): void {
    shown.add(this);
  }

  override onDisable(): void {
    shown.delete(this);
  }
}

/** True when one has come, gone or moved. */
export function syncObjects(scene: Scene, layerNumber: (name: string) => number): boolean {
  let changed = false;
  for (const gone of places.keys()) {
    if (shown.has(gone)) continue;
    scene.remove(gone.object);
    places.delete(gone);
    changed = true;
  }
  for (const it of shown) {
    const version = it.node.body.refresh();
    if (places.get(it) === version) continue;
    const { object } = it;
    if (!places.has(it)) scene.add(object);
    places.set(it, version);
    object.matrixAutoUpdate = false;
    object.matrix.copy(it.node.body.view);
    object.layers.set(layerNumber(it.node.body.layer));
    object.updateMatrixWorld(true);
    changed = true;
  }
  return changed;
}
