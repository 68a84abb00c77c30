import { Container, Point } from 'pixi.js';
import type { Body } from '../body';
import type { Quat, Vec3 } from '../math';
import { discard } from './discard';

const radians = Math.PI / 180;
const scratch = new Point();

/**
 * The screen's drawing passes, lowest first: a backdrop below the 3D table, then the interface, then what
 * outlives every scene. Their origin is the centre of the screen.
 */
export const stage = {
  backdrop: new Container({ label: 'backdrop' }),
  scene: new Container({ label: 'scene' }),
  persistent: new Container({ label: 'persistent' }),
};

/** The layer whose nodes are drawn below the 3D table. */
export const BACKDROP_LAYER = 'TableBg';

/**
 * A node of the interface as a PixiJS container.
 *
 * PixiJS counts y downwards, we upwards: every number is turned here, so that nobody else has to think of it.
 * The pictures of the node's own components lie below its children, in `visuals`.
 */
export class Body2D implements Body {
  readonly view = new Container();
  /** Pictures of components on this node, drawn below its children. */
  readonly visuals: Container[] = [];
  #isBackdrop = false;
  #scaleX = 1;
  #scaleY = 1;
  #zoom = 1;

  attach(parent: Body | null, index: number): void {
    if (this.#isBackdrop) {
      stage.backdrop.addChild(this.view);
    } else if (parent instanceof Body2D) {
      const at = Math.min(parent.visuals.length + index, parent.view.children.length);
      if (this.view.parent === parent.view) parent.view.removeChild(this.view);
      parent.view.addChildAt(this.view, Math.min(at, parent.view.children.length));
    } else {
      stage.scene.addChild(this.view);
    }
  }

  detach(): void {
    this.view.removeFromParent();
  }

  /** Puts a component's picture above the other pictures and below the children, or in its old one's place. */
  replaceVisual(old: Container | null, next: Container | null): void {
    const at = old ? this.visuals.indexOf(old) : this.visuals.length;
    old?.removeFromParent();
    if (next) this.view.addChildAt(next, at);
    this.visuals.splice(at, old ? 1 : 0, ...(next ? [next] : []));
  }

  setVisible(visible: boolean): void {
    this.view.visible = visible;
  }

  setPosition(x: number, y: number): void {
    this.view.position.set(x, -y);
  }

  setScale(x: number, y: number): void {
    this.#scaleX = x;
    this.#scaleY = y;
    this.view.scale.set(x * this.#zoom, y * this.#zoom);
  }

  /** A scale beside that of the node, so that a press never disturbs a node whose scale is animated. */
  get zoom(): number {
    return this.#zoom;
  }

  set zoom(zoom: number) {
    this.#zoom = zoom;
    this.setScale(this.#scaleX, this.#scaleY);
  }

  setAngles(_x: number, _y: number, z: number): void {
    this.view.rotation = -z * radians;
  }

  /** The point of the whole screen, in design units from its centre. */
  toWorld(x: number, y: number): Vec3 {
    scratch.set(x, -y);
    const point = stageTransform(this.view).apply(scratch, scratch);
    return { x: point.x, y: -point.y, z: 0 };
  }

  toLocal(point: { x: number; y: number }): Vec3 {
    scratch.set(point.x, -point.y);
    const local = stageTransform(this.view).applyInverse(scratch, scratch);
    return { x: local.x, y: -local.y, z: 0 };
  }

  getWorldPosition(): Vec3 {
    return this.toWorld(0, 0);
  }

  worldToParent(point: Vec3): Vec3 {
    scratch.set(point.x, -point.y);
    const parent = this.view.parent;
    const local = parent ? stageTransform(parent).applyInverse(scratch, scratch) : scratch;
    return { x: local.x, y: -local.y, z: point.z };
  }

  getWorldRotation(): Quat {
    const { b, a } = stageTransform(this.view);
    const half = Math.atan2(-b, a) / 2;
    return { x: 0, y: 0, z: Math.sin(half), w: Math.cos(half) };
  }

  setLayer(layer: string): void {
    const isBackdrop = layer === BACKDROP_LAYER;
    if (isBackdrop === this.#isBackdrop) return;
    this.#isBackdrop = isBackdrop;
    if (isBackdrop && this.view.parent) stage.backdrop.addChild(this.view);
  }

  /** The container stays, so that late writes to a destroyed node harm nobody. */
  destroy(): void {
    this.view.removeFromParent();
    for (const visual of this.visuals.splice(0)) discard(visual);
  }
}

/** The transform from a container's own space to the stage's, by the containers in between. */
function stageTransform(view: Container) {
  view.updateLocalTransform();
  const matrix = view.localTransform.clone();
  const passes: Container[] = [stage.backdrop, stage.scene, stage.persistent];
  for (let above = view.parent; above && !passes.includes(above); above = above.parent) {
    above.updateLocalTransform();
    matrix.prepend(above.localTransform);
  }
  return passes.includes(view) ? matrix.identity() : matrix;
}
