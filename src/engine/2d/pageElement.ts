import type { Node } from '../node';
import { screen } from '../screen';
import { sizeOf } from './size2d';

/** Lays an element of the web page over the box of a node. */
export function layOver(element: HTMLElement, node: Node): void {
  const size = sizeOf(node);
  const topLeft = screen.toPixels(size.toWorld({ x: size.left, y: size.top }));
  const bottomRight = screen.toPixels(size.toWorld({ x: size.right, y: size.bottom }));
  Object.assign(element.style, {
    position: 'fixed',
    left: `${topLeft.x}px`,
    top: `${screen.window.height - topLeft.y}px`,
    width: `${bottomRight.x - topLeft.x}px`,
    height: `${topLeft.y - bottomRight.y}px`,
  });
}
