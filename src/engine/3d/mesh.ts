import type { BufferGeometry } from 'three';
import { Component } from '../component';
import type { Material } from './material';
import { Node3D } from './node3d';

/**
 * A form to be drawn. Forms that differ only in the part of the texture they show share their geometry:
 * points with 1 in the geometry's attribute `shift` have their texture coordinates moved by `shift`.
 */
export interface Form {
  name: string;
  readonly geometry: BufferGeometry;
  readonly shift?: readonly [u: number, v: number];
}

/** Every mesh that is to be seen. Whoever draws looks here. */
export const shownMeshes = new Set<Mesh>();

/**
 * Draws a form at the node: `<Mesh mesh={tileForm(41)} material={ivory} />`.
 * Meshes with the same geometry and like materials are drawn together, however many there are.
 */
export class Mesh extends Component {
  static override readonly nodeType = Node3D;

  declare readonly node: Node3D;

  castShadow = true;
  receiveShadow = true;

  /** Grows whenever another form or material is set. */
  version = 0;

  #mesh: Form | null = null;
  #material: Material | null = null;

  get mesh(): Form | null {
    return this.#mesh;
  }

  set mesh(form: Form | null) {
    if (form === this.#mesh) return;
    this.#mesh = form;
    this.version++;
  }

  get material(): Material | null {
    return this.#material;
  }

  set material(material: Material | null) {
    if (material === this.#material) return;
    this.#material = material;
    this.version++;
  }

  override onEnable(): void {
    shownMeshes.add(this);
  }

  override onDisable(): void {
    shownMeshes.delete(this);
  }

  override copyFrom(original: this): void {
    this.mesh = original.mesh;
    this.material = original.material;
  }
}
