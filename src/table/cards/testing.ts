import { input, root, screen } from '../../engine';
import { MineCardRaycast } from './MineCardRaycast';

/** For tests: the middle of a tile of the own hand, in pixels from the bottom left. */
export function placeOf(slot: number): [number, number] {
  const { cardList, node } = gameContext.mineHandCards;
  const [{ cam }] = node.getComponentsInChildren(MineCardRaycast);
  if (!cam) throw new Error('nobody sees the hand');
  const { x, y } = screen.toPixels(cam.toNode(cardList[slot].node.worldPosition, root));
  return [x, y];
}

/** A finger on that tile, or so many pixels above its middle. */
export function tapTile(slot: number, up = 0): void {
  const [x, y] = placeOf(slot);
  input.touchStart(x, y + up);
  input.touchEnd(x, y + up);
}

/** So many pixels up. Gives back how to lift the finger. */
export function dragTile(slot: number, up: number): (time?: number) => void {
  const [x, y] = placeOf(slot);
  input.touchStart(x, y);
  input.touchMove(x, y + up);
  return (time) => input.touchEnd(x, y + up, time);
}
