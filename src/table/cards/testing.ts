import { input, screen } from '../../engine';

/** The middle of a tile of the own hand, in pixels from the bottom left. */
function pixels(slot: number): [number, number] {
  const { x, y } = gameContext.mineHandCards.cardList[slot].node.worldPosition;
  const scale = screen.window.height / 20;
  return [screen.window.width / 2 + x * scale, screen.window.height / 2 + y * scale];
}

/** For tests: a finger on a tile of the own hand. */
export function tapTile(slot: number): void {
  const [x, y] = pixels(slot);
  input.touchStart(x, y);
  input.touchEnd(x, y);
}

/** So many pixels up. Gives back how to lift the finger. */
export function dragTile(slot: number, up: number): () => void {
  const [x, y] = pixels(slot);
  input.touchStart(x, y);
  input.touchMove(x, y + up);
  return () => input.touchEnd(x, y + up);
}
