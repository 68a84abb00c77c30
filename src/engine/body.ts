import type { Quat, Vec3 } from './math';

/**
 * What a node looks like to the library that draws it: a PixiJS container or a three.js object.
 * The node keeps the local transform; the body mirrors it and answers for the world's.
 */
export interface Body {
  /** The drawing library's own object. */
  readonly view: unknown;
  /** Hangs below the parent's body, or at the top of its own space when the parent is of another one. */
  attach(parent: Body | null, index: number): void;
  detach(): void;
  setVisible(visible: boolean): void;
  setPosition(x: number, y: number, z: number): void;
  setScale(x: number, y: number, z: number): void;
  /** Degrees. */
  setAngles(x: number, y: number, z: number): void;
  getWorldPosition(): Vec3;
  worldToParent(point: Vec3): Vec3;
  getWorldRotation(): Quat;
  setLayer(layer: string): void;
  destroy(): void;
}
