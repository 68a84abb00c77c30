import type { Node } from '../node';
import { screen } from '../screen';
import { sizeOf } from './size2d';

/** Lays an element of the web page over the box of a node. */
export function layOver(element: HTMLElement, node: Node): void {
  const size = sizeOf(node);
  const topLeft = size.toWorld({ x: size.left, y: size.top });
  const bottomRight = size.toWorld({ x: size.right, y: size.bottom });
  const { scale, visible } = screen;
  Object.assign(element.style, {
    position: 'fixed',
    left: `${(topLeft.x + visible.width / 2) * scale}px`,
    top: `${(visible.height / 2 - topLeft.y) * scale}px`,
    width: `${(bottomRight.x - topLeft.x) * scale}px`,
    height: `${(topLeft.y - bottomRight.y) * scale}px`,
  });
}
