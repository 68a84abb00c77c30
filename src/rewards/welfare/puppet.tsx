/** For figures that are put together from pictures and moved by the time. */
import { frame, type Node, type NodeProps, opacityOf, Sprite } from '../../engine';

export const limb = (parent: Node, picture: string, node: NodeProps = {}): Node =>
  parent.addChild(<Sprite frame={frame(picture)} {...node} />);

/** From 0 up to 1 and down to -1, so many times while `share` goes from 0 to 1. */
export const wave = (share: number, times = 1): number => Math.sin(share * times * 2 * Math.PI);

/** From 0 to 1 and back between two moments, and 0 outside them. */
export const hump = (share: number, from: number, to: number): number =>
  share > from && share < to ? Math.sin(((share - from) / (to - from)) * Math.PI) : 0;

/** Treasure that jumps out of a point and falls to both sides. Gives the function that moves it, from 0 to 1. */
export function fountain(parent: Node, picture: string, from: { y: number; reach: number }) {
  const pieces = Array.from({ length: 12 }, () => limb(parent, picture));
  return (share: number) =>
    pieces.forEach((piece, i) => {
      const flight = (share - i * 0.04) / 0.5;
      const side = (((i * 5) % 12) / 11) * 2 - 1;
      piece.active = flight > 0 && flight < 1;
      piece.setPosition(side * from.reach * flight, from.y + (620 + (i % 3) * 90) * flight * (0.85 - flight));
      piece.angle = -side * 300 * flight;
      opacityOf(piece).value = 255 * Math.min(1, (1 - flight) * 5);
    });
}
