import { Size2D } from './2d/size2d';
import { Component } from './component';
import type { Color, Vec3 } from './math';
import { Node } from './node';

/**
 * JSX that makes nodes. `<node name="Content" y={20}>` is a plain node; `<Label string="…" y={20} />` is a node
 * with a `Label` on it, and takes the properties of both; a function component returns a node. Nodes of another
 * space have a class of their own, `<Node3D>`, and components that live there name it as their `nodeType`.
 *
 * `ref={link(view, 'title')}` fills a field of a view; `use={[attach(Widget, { top: 0 })]}` adds components.
 */
export interface NodeProps {
  name?: string;
  x?: number;
  y?: number;
  z?: number;
  position?: Partial<Vec3>;
  scale?: Partial<Vec3> | number;
  angle?: number;
  eulerAngles?: Partial<Vec3>;
  active?: boolean;
  layer?: string;
  width?: number;
  height?: number;
  anchorX?: number;
  anchorY?: number;
  /** Further components, in the order in which their hooks shall run. */
  use?: Array<Component | null | undefined | false>;
  /** Fills a field with the node itself, where `ref` gives the component. */
  nodeRef?: (node: Node) => void;
  children?: Children;
}

export type Children = Node | null | undefined | false | Children[];

type Method = (...args: never[]) => unknown;

/** The fields of a component that a prefab may set. Colours may be written as "#rrggbb". */
export type Fields<T> = {
  [K in keyof T as K extends keyof Component ? never : T[K] extends Method ? never : K]?:
    | T[K]
    | (Color extends T[K] ? string : never);
};

type ComponentProps<T> = Omit<NodeProps, keyof Fields<T>> & Fields<T> & { ref?: (component: T) => void };

export namespace JSX {
  export type Element = Node;
  export type ElementType = 'node' | (new () => Component | Node) | ((props: never) => Node);
  export interface ElementChildrenAttribute {
    children: unknown;
  }
  export type LibraryManagedAttributes<C, P> = C extends new () => infer T
    ? T extends Node
      ? NodeProps & { ref?: (node: T) => void }
      : ComponentProps<T>
    : P;
  export interface IntrinsicElements {
    node: NodeProps & { ref?: (node: Node) => void };
  }
}

type Props = NodeProps & { ref?: (thing: never) => void } & Record<string, unknown>;

const nodeKeys = new Set([
  ...['name', 'x', 'y', 'z', 'position', 'scale', 'angle', 'eulerAngles', 'active', 'layer'],
  ...['width', 'height', 'anchorX', 'anchorY', 'use', 'nodeRef', 'ref', 'children'],
]);

export function jsx(type: unknown, props: Props): Node {
  const isComponent = typeof type === 'function' && type.prototype instanceof Component;
  const isNode = typeof type === 'function' && type.prototype instanceof Node;
  if (typeof type === 'function' && !isComponent && !isNode) return (type as (props: Props) => Node)(props);
  const NodeType = isNode ? (type as typeof Node) : ((type as typeof Component).nodeType ?? Node);
  const node = new NodeType(props.name ?? '');
  const { width, height, anchorX, anchorY } = props;
  if (width !== undefined || height !== undefined || anchorX !== undefined || anchorY !== undefined) {
    const size = node.addComponent(Size2D);
    if (width !== undefined) size.width = width;
    if (height !== undefined) size.height = height;
    size.setAnchor(anchorX ?? 0.5, anchorY ?? 0.5);
  }
  let made: Node | Component = node;
  if (isComponent) {
    const component = new (type as new () => Component)();
    node.addComponent(component);
    const fields: Record<string, unknown> = {};
    for (const key in props) if (!nodeKeys.has(key)) fields[key] = props[key];
    Object.assign(component, fields);
    made = component;
  }
  applyNodeProps(node, props);
  for (const component of props.use ?? []) if (component) node.addComponent(component);
  addChildren(node, props.children);
  props.nodeRef?.(node);
  props.ref?.(made as never);
  return node;
}

export const jsxs = jsx;
export const jsxDEV = jsx;

export function Fragment(): never {
  throw new Error('a prefab has one root: put the nodes into a <node>');
}

export function applyNodeProps(node: Node, props: NodeProps): void {
  if (props.position) node.position = props.position;
  if (props.x !== undefined) node.x = props.x;
  if (props.y !== undefined) node.y = props.y;
  if (props.z !== undefined) node.z = props.z;
  if (props.scale !== undefined) node.scale = props.scale;
  if (props.eulerAngles) node.eulerAngles = props.eulerAngles;
  if (props.angle !== undefined) node.angle = props.angle;
  if (props.layer) node.layer = props.layer;
  if (props.active === false) node.active = false;
}

export function addChildren(node: Node, children: Children): void {
  if (Array.isArray(children)) for (const child of children) addChildren(node, child);
  else if (children) node.addChild(children);
}

/** A component with its fields set, for `use`. */
export function attach<T extends Component>(type: new () => T, fields: Fields<T> = {}): T {
  return Object.assign(new type(), fields);
}

/** Fills a field of a view, or a place in a list of its fields, with what the element makes. */
export function link<O extends object, K extends keyof O>(owner: O, key: K): (thing: O[K]) => void {
  return (thing) => {
    owner[key] = thing;
  };
}
