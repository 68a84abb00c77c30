import { OrthographicCamera, PerspectiveCamera, Ray, Vector3 } from 'three';
import { Body2D } from '../2d/body2d';
import { Component } from '../component';
import type { Vec3 } from '../math';
import type { Node } from '../node';
import { screen } from '../screen';
import { DEFAULT_LAYER } from './body3d';
import { Node3D } from './node3d';

const scratch = new Vector3();

/** Cameras that draw now. */
export const liveCameras = new Set<Camera>();

/**
 * Looks along its node's −z and draws some layers over what is there already:
 * `<Camera fov={30} position={{ y: 93, z: 96 }} eulerAngles={{ x: -48 }} />`.
 *
 * Points of the screen are CSS pixels from its bottom left corner, as touches give them.
 */
export class Camera extends Component {
  static override readonly nodeType = Node3D;

  declare readonly node: Node3D;

  /** The angle seen from top to bottom, in degrees. */
  fov = 30;
  /** Half the height seen, for a view without perspective; 0 for one with. */
  orthoHeight = 0;
  near = 1;
  far = 1000;
  layers: readonly string[] = [DEFAULT_LAYER];
  /** Higher ones draw later. */
  order = 0;

  readonly #perspective = new PerspectiveCamera();
  readonly #orthographic = new OrthographicCamera();

  constructor() {
    super();
    this.#perspective.matrixWorldAutoUpdate = this.#orthographic.matrixWorldAutoUpdate = false;
  }

  override onEnable(): void {
    liveCameras.add(this);
  }

  override onDisable(): void {
    liveCameras.delete(this);
  }

  /** The drawing library's camera, brought up to date. */
  get view(): PerspectiveCamera | OrthographicCamera {
    const aspect = screen.window.width / screen.window.height;
    const view = this.orthoHeight > 0 ? this.#orthographic : this.#perspective;
    if (view instanceof OrthographicCamera) {
      view.top = this.orthoHeight;
      view.bottom = -this.orthoHeight;
      view.right = this.orthoHeight * aspect;
      view.left = -view.right;
    } else {
      view.fov = this.fov;
      view.aspect = aspect;
    }
    view.near = this.near;
    view.far = this.far;
    view.updateProjectionMatrix();
    this.node.body.refresh();
    view.matrixWorld.copy(this.node.body.view);
    view.matrixWorldInverse.copy(view.matrixWorld).invert();
    return view;
  }

  /** From the camera through a point of the screen. */
  ray(x: number, y: number): Ray {
    const { view } = this;
    const origin = new Vector3(...toClip(x, y), -1).unproject(view);
    const direction = new Vector3(...toClip(x, y), 1).unproject(view).sub(origin).normalize();
    return new Ray(origin, direction);
  }

  /** The place in the world that a point of the screen shows; depth 0 is nearest, 1 farthest. */
  toWorld(x: number, y: number, depth: number): Vec3 {
    const point = scratch.set(...toClip(x, y), depth * 2 - 1).unproject(this.view);
    return { x: point.x, y: point.y, z: point.z };
  }

  /** Where a place of the world is seen, in the space of a node of the interface. */
  toNode(point: Vec3, node: Node): Vec3 {
    const clip = scratch.copy(point).project(this.view);
    const { width, height } = screen.window;
    const seen = screen.toDesign(((clip.x + 1) / 2) * width, ((clip.y + 1) / 2) * height);
    return node.body instanceof Body2D ? node.body.toLocal(seen) : { ...seen, z: 0 };
  }
}

function toClip(x: number, y: number): [number, number] {
  return [(x / screen.window.width) * 2 - 1, (y / screen.window.height) * 2 - 1];
}
