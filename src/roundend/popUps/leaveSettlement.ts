import { root } from '../../engine';
import { PopUI } from './PopUI';

/** Every way out of a settlement leads through here: what the round has earned comes first. */
export function leaveSettlement(way: () => void): void {
  const offers = root.getComponentsInChildren(PopUI).at(-1);
  if (offers) offers.leave(way);
  else way();
}
