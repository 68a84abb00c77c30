import { Body2D } from './2d/body2d';
import type { Body } from './body';
import type { Component, ComponentClass } from './component';
import { director } from './director';
import { type Quat, type Vec3, vec3 } from './math';
import type { Prefab } from './prefab';

/**
 * A named place in the tree with a transform, children and components.
 *
 * In 2D the origin is the centre of the screen and y grows upwards. Angles are degrees and turn about x
 * first, then z, then y. Reading a vector gives a copy.
 */
export class Node {
  readonly body: Body;
  /** The prefab this node is the root of, so that it can be copied. */
  prefab?: Prefab;

  /** Engine state: active, as are all nodes above it, up to the live tree. */
  isAwake = false;
  isDestroyed = false;

  #parent: Node | null = null;
  #children: Node[] = [];
  #components: Component[] = [];
  #active = true;
  #layer = '';
  #position = vec3();
  #scale = vec3(1, 1, 1);
  #angles = vec3();

  constructor(
    public name = '',
    body: Body = new Body2D(),
  ) {
    this.body = body;
  }

  // The tree

  get parent(): Node | null {
    return this.#parent;
  }

  set parent(parent: Node | null) {
    this.setParent(parent);
  }

  get children(): readonly Node[] {
    return this.#children;
  }

  /** Puts the node last, that is on top, below another one. The local transform stays. */
  setParent(parent: Node | null): void {
    if (parent === this.#parent || this.isDestroyed || parent?.isDestroyed) return;
    this.#leaveParent();
    if (!parent) return;
    this.#parent = parent;
    this.body.attach(parent.body, parent.#children.length);
    parent.#children.push(this);
    if (this.#active && parent.isAwake) director.activate(this);
  }

  addChild<T extends Node>(child: T): T {
    child.setParent(this);
    return child;
  }

  removeFromParent(): void {
    this.setParent(null);
  }

  /** Moves between parents of the live tree without any hook noticing. */
  moveSilently(parent: Node): void {
    const old = this.#parent;
    if (old) old.#children = old.#children.filter((child) => child !== this);
    this.#parent = parent;
    parent.#children.push(this);
    this.body.attach(parent.body, parent.#children.length - 1);
  }

  get siblingIndex(): number {
    return this.#parent ? this.#parent.#children.indexOf(this) : 0;
  }

  /** 0 lies lowest; anything too large lies on top. */
  set siblingIndex(index: number) {
    const parent = this.#parent;
    if (!parent) return;
    parent.#children = parent.#children.filter((child) => child !== this);
    parent.#children.splice(index, 0, this);
    this.body.attach(parent.body, parent.#children.indexOf(this));
  }

  /** Finds a node by its names from here downwards: "Content/Background". */
  find(path: string): Node | null {
    let node: Node | undefined = this;
    for (const name of path.split('/')) node = node?.children.find((child) => child.name === name);
    return node ?? null;
  }

  #leaveParent(): void {
    const parent = this.#parent;
    if (!parent) return;
    this.#parent = null;
    parent.#children = parent.#children.filter((child) => child !== this);
    this.body.detach();
    if (this.isAwake) director.deactivate(this);
  }

  get active(): boolean {
    return this.#active;
  }

  set active(active: boolean) {
    if (active === this.#active || this.isDestroyed) return;
    this.#active = active;
    this.body.setVisible(active);
    if (active && this.#parent?.isAwake) director.activate(this);
    else if (!active && this.isAwake) director.deactivate(this);
  }

  get activeInHierarchy(): boolean {
    return this.isAwake;
  }

  /** Ends the node and all below it at once. It stays readable, and nothing written to it is ever seen. */
  destroy(): void {
    if (this.isDestroyed) return;
    const tree = [...this.walk()];
    for (const node of tree) node.isDestroyed = true;
    if (this.isAwake) director.deactivate(this);
    for (const node of tree) for (const component of [...node.#components]) director.destroy(component);
    this.#leaveParent();
    for (const node of tree) node.body.destroy();
  }

  destroyChildren(): void {
    for (const child of [...this.#children]) child.destroy();
  }

  /** This node and all below it, parents first. The walk minds no change made on the way. */
  *walk(): Generator<Node> {
    yield this;
    for (const child of [...this.#children]) yield* child.walk();
  }

  // Components

  get components(): readonly Component[] {
    return this.#components;
  }

  addComponent<T extends Component>(component: T | (new () => T)): T {
    const added = typeof component === 'function' ? new component() : component;
    added.node = this;
    this.#components.push(added);
    added.onAttach?.();
    if (this.isAwake) director.activateComponent(added);
    return added;
  }

  /** Also finds a component of a class that derives from `type`. */
  getComponent<T extends Component>(type: ComponentClass<T>): T | null {
    for (const component of this.#components) if (component instanceof type) return component;
    return null;
  }

  getComponentsInChildren<T extends Component>(type: ComponentClass<T>): T[] {
    const found: T[] = [];
    for (const node of this.walk()) {
      for (const component of node.#components) if (component instanceof type) found.push(component);
    }
    return found;
  }

  /** Called by a component that ends before its node. */
  dropComponent(component: Component): void {
    this.#components = this.#components.filter((other) => other !== component);
  }

  // The transform

  get position(): Vec3 {
    return { ...this.#position };
  }

  set position(to: Partial<Vec3>) {
    const at = this.#position;
    this.setPosition(to.x ?? at.x, to.y ?? at.y, to.z ?? at.z);
  }

  setPosition(x: number, y: number, z = this.#position.z): void {
    const at = this.#position;
    if (at.x === x && at.y === y && at.z === z) return;
    at.x = x;
    at.y = y;
    at.z = z;
    this.body.setPosition(x, y, z);
  }

  get scale(): Vec3 {
    return { ...this.#scale };
  }

  set scale(to: Partial<Vec3> | number) {
    const at = this.#scale;
    if (typeof to === 'number') this.setScale(to, to, to);
    else this.setScale(to.x ?? at.x, to.y ?? at.y, to.z ?? at.z);
  }

  setScale(x: number, y = x, z = this.#scale.z): void {
    const at = this.#scale;
    if (at.x === x && at.y === y && at.z === z) return;
    at.x = x;
    at.y = y;
    at.z = z;
    this.body.setScale(x, y, z);
  }

  /** The triple as it was set, never a shorter way to the same direction. */
  get eulerAngles(): Vec3 {
    return { ...this.#angles };
  }

  set eulerAngles(to: Partial<Vec3>) {
    const at = this.#angles;
    this.setAngles(to.x ?? at.x, to.y ?? at.y, to.z ?? at.z);
  }

  setAngles(x: number, y: number, z: number): void {
    const at = this.#angles;
    if (at.x === x && at.y === y && at.z === z) return;
    at.x = x;
    at.y = y;
    at.z = z;
    this.body.setAngles(x, y, z);
  }

  get x(): number {
    return this.#position.x;
  }

  set x(x: number) {
    this.setPosition(x, this.#position.y);
  }

  get y(): number {
    return this.#position.y;
  }

  set y(y: number) {
    this.setPosition(this.#position.x, y);
  }

  get z(): number {
    return this.#position.z;
  }

  set z(z: number) {
    this.setPosition(this.#position.x, this.#position.y, z);
  }

  /** The turn about z, counter-clockwise. */
  get angle(): number {
    return this.#angles.z;
  }

  set angle(angle: number) {
    this.setAngles(this.#angles.x, this.#angles.y, angle);
  }

  get worldPosition(): Vec3 {
    return this.body.getWorldPosition();
  }

  set worldPosition(point: Vec3) {
    const local = this.body.worldToParent(point);
    this.setPosition(local.x, local.y, local.z);
  }

  get worldRotation(): Quat {
    return this.body.getWorldRotation();
  }

  /** Which camera or drawing pass shows the node; "" follows the parent. */
  get layer(): string {
    return this.#layer;
  }

  set layer(layer: string) {
    this.#layer = layer;
    this.body.setLayer(layer);
  }

  setLayerOfAll(layer: string): void {
    for (const node of this.walk()) node.layer = layer;
  }
}

/** False for null and for everything that has been destroyed. */
export function isValid(thing: Node | Component | null | undefined): boolean {
  return !!thing && !thing.isDestroyed && !(thing as Component).node?.isDestroyed;
}
