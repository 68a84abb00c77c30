import { Euler, Matrix4, Quaternion, Vector3 } from 'three';
import type { Body } from '../body';
import type { Quat, Vec3 } from '../math';

const RADIANS = Math.PI / 180;
/** About x first, then z, then y. */
const ORDER = 'YZX';

/** The layer of nodes that neither have one nor inherit one. */
export const DEFAULT_LAYER = 'default';

const scratchPoint = new Vector3();
const scratchQuaternion = new Quaternion();
const scratchMatrix = new Matrix4();

let versions = 0;

/**
 * A node's place in the 3D space: right-handed, y up, +x to the right, +z towards the player.
 *
 * World matrices are worked out when somebody asks, and only where something has changed since.
 */
export class Body3D implements Body {
  /** The transform from the node's own space to the world's. Call `refresh` before reading it. */
  readonly view = new Matrix4();
  /** The layer the node is drawn on. Call `refresh` before reading it. */
  layer = DEFAULT_LAYER;

  readonly #position = new Vector3();
  readonly #angles = new Euler(0, 0, 0, ORDER);
  readonly #scale = new Vector3(1, 1, 1);
  readonly #local = new Matrix4();
  #parent: Body3D | null = null;
  #ownLayer = '';
  #hasMoved = true;
  #version = 0;
  #parentVersion = 0;

  /** Brings world matrix and layer up to date. The number returned is another one whenever they changed. */
  refresh(): number {
    const parent = this.#parent;
    const parentVersion = parent ? parent.refresh() : 0;
    if (!this.#hasMoved && parentVersion === this.#parentVersion) return this.#version;
    if (this.#hasMoved) {
      scratchQuaternion.setFromEuler(this.#angles);
      this.#local.compose(this.#position, scratchQuaternion, this.#scale);
    }
    if (parent) this.view.multiplyMatrices(parent.view, this.#local);
    else this.view.copy(this.#local);
    this.layer = this.#ownLayer || parent?.layer || DEFAULT_LAYER;
    this.#hasMoved = false;
    this.#parentVersion = parentVersion;
    this.#version = ++versions;
    return this.#version;
  }

  attach(parent: Body | null): void {
    this.#parent = parent instanceof Body3D ? parent : null;
    this.#hasMoved = true;
  }

  detach(): void {
    this.attach(null);
  }

  /** Nothing to do: what is drawn are components, and those sleep while their node is inactive. */
  setVisible(): void {}

  setPosition(x: number, y: number, z: number): void {
    this.#position.set(x, y, z);
    this.#hasMoved = true;
  }

  setScale(x: number, y: number, z: number): void {
    this.#scale.set(x, y, z);
    this.#hasMoved = true;
  }

  setAngles(x: number, y: number, z: number): void {
    this.#angles.set(x * RADIANS, y * RADIANS, z * RADIANS, ORDER);
    this.#hasMoved = true;
  }

  setLayer(layer: string): void {
    this.#ownLayer = layer;
    this.#hasMoved = true;
  }

  getWorldPosition(): Vec3 {
    return this.toWorld({ x: 0, y: 0, z: 0 });
  }

  toWorld(point: Vec3): Vec3 {
    this.refresh();
    return plain(scratchPoint.copy(point).applyMatrix4(this.view));
  }

  toLocal(point: Vec3): Vec3 {
    this.refresh();
    return plain(scratchPoint.copy(point).applyMatrix4(scratchMatrix.copy(this.view).invert()));
  }

  worldToParent(point: Vec3): Vec3 {
    return this.#parent ? this.#parent.toLocal(point) : { ...point };
  }

  getWorldRotation(): Quat {
    this.refresh();
    this.view.decompose(scratchPoint, scratchQuaternion, new Vector3());
    const { x, y, z, w } = scratchQuaternion;
    return { x, y, z, w };
  }

  destroy(): void {}
}

function plain({ x, y, z }: Vec3): Vec3 {
  return { x, y, z };
}
