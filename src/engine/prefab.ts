import type { Component } from './component';
import { reportError } from './errors';
import type { Node } from './node';

/**
 * A recipe for a tree of nodes with its components: `prefab(CommonTip, (view) => <node>…</node>)`.
 * The component of the given class sits on the tree's root, and its fields are linked to what is below.
 */
export class Prefab<T extends Component = Component> {
  constructor(private readonly make: () => Node) {}

  /** For the compiler only: the component on the root. */
  declare readonly view: T;

  build(): Node {
    const node = this.make();
    node.prefab = this;
    return node;
  }
}

export function prefab<T extends Component>(type: new () => T, build: (view: T) => Node): Prefab<T> {
  return new Prefab<T>(() => part(type, build));
}

/** A tree without a component of its own on the root. */
export function plainPrefab(build: () => Node): Prefab {
  return new Prefab(build);
}

/** A tree inside a prefab whose root carries a component with fields of its own. */
export function part<T extends Component>(type: new () => T, build: (component: T) => Node): Node {
  const component = new type();
  const node = build(component);
  node.addComponent(component);
  return node;
}

/**
 * Makes a detached tree whose constructors have run and none of whose hooks has. Given a live node that was
 * itself made by a prefab, makes a copy with its present look. Gives null, and logs, when that fails.
 */
export function instantiate(original: Prefab | Node | null | undefined): Node | null {
  try {
    if (original instanceof Prefab) return original.build();
    if (!original?.prefab) throw new Error('only prefabs and the nodes they made can be instantiated');
    const copy = original.prefab.build();
    copyLook(original, copy);
    return copy;
  } catch (error) {
    reportError('instantiate', error);
    return null;
  }
}

function copyLook(from: Node, to: Node): void {
  to.name = from.name;
  to.position = from.position;
  to.scale = from.scale;
  to.eulerAngles = from.eulerAngles;
  to.active = from.active;
  if (from.layer) to.layer = from.layer;
  from.components.forEach((component, i) => {
    const twin = to.components[i];
    if (twin && twin.constructor === component.constructor) {
      twin.enabled = component.enabled;
      twin.copyFrom?.(component);
    }
  });
  from.children.forEach((child, i) => {
    const twin = to.children[i];
    if (twin) copyLook(child, twin);
  });
}
