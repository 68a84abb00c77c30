import { Component, type Node, screen, sizeOf, Widget } from '../../../engine';

/** Design units between the menu and its neighbour. */
const GAP = 6;

/**
 * Steps aside where the host's own menu would lie on the node, as in the mini-game. It comes after the node's widget:
 *
 * `<Layout use={[attach(Widget, { top: 10, right: 24 }), new ClearOfMenu()]}>…</Layout>`
 */
export class ClearOfMenu extends Component {
  way: 'left' | 'down' = 'left';
  /** How far its children reach beyond the node's own right edge. */
  overhang = 0;

  override onEnable(): void {
    const corner = screen.menuCorner;
    if (!corner) return;
    const { node } = this;
    let { right, top } = sizeOf(node);
    // Scales are left out: a dialog that springs up has not reached its size yet.
    for (let next: Node | null = node; next; next = next.parent) {
      right += next.x;
      top += next.y;
    }
    const across = right + this.overhang + GAP - corner.x;
    const up = top + GAP - corner.y;
    if (across <= 0 || up <= 0) return;
    const widget = node.getComponent(Widget);
    if (widget && this.way === 'left') widget.right += across;
    else if (widget) widget.top += up;
    else if (this.way === 'left') node.x -= across;
    else node.y -= up;
  }
}
