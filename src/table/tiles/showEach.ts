import { type Component, instantiate, type Node, type Prefab } from '../../engine';

/**
 * Shows a list of things with a view for each. Views are made when there are too few, hidden when there are too many,
 * and never given up, so that a table needs none but those of its longest list.
 */
export function showEach<View extends Component, T>(
  views: View[],
  things: readonly T[],
  make: () => View,
  show: (view: View, thing: T, i: number) => void,
): void {
  while (views.length < things.length) views.push(make());
  views.forEach((view, i) => {
    view.node.active = i < things.length;
    if (i < things.length) show(view, things[i], i);
  });
}

/** A new view below a node. */
export function addView<View extends Component>(
  prefab: Prefab<View>,
  type: new () => View,
  parent: Node,
): View {
  const view = instantiate(prefab)?.getComponent(type);
  if (!view) throw new Error(`the prefab has no ${type.name}`);
  parent.addChild(view.node);
  return view;
}
