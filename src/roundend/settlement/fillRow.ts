import { type Component, instantiate, type Node, type Prefab } from '../../engine';

/** Makes as many items as are needed, and hides those that are not. */
export function fillRow<T extends Component>(
  items: T[],
  count: number,
  prefab: Prefab<T>,
  parent: Node,
  type: new () => T,
): void {
  while (items.length < count) {
    const item = instantiate(prefab)?.getComponent(type);
    if (!item) return;
    parent.addChild(item.node);
    items.push(item);
  }
  for (const [i, item] of items.entries()) item.node.active = i < count;
}
