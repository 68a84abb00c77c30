import type { Box } from '../hostOverlays';
import type { Node } from '../node';
import { screen } from '../screen';
import { sizeOf } from './size2d';

/** Where the host must put something of its own to cover a node. */
export function boxOnScreen(node: Node): Box {
  const size = sizeOf(node);
  const topLeft = screen.toPixels(size.toWorld({ x: size.left, y: size.top }));
  const bottomRight = screen.toPixels(size.toWorld({ x: size.right, y: size.bottom }));
  return {
    left: topLeft.x,
    top: screen.window.height - topLeft.y,
    width: bottomRight.x - topLeft.x,
    height: topLeft.y - bottomRight.y,
  };
}
