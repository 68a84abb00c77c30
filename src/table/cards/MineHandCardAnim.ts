import { Component } from '../../engine';
import type { MineHandCard } from './MineHandCard';
import { DRAWN, PITCH, slotPlace } from './slots';

/** Closes the gap that a discard leaves, once the new hand stands in its slots. */
export class MineHandCardAnim extends Component {
  /** The tile drawn before the discard moves to where it belongs, and those between make room for it. */
  playCleanCard(played: MineHandCard, drawn: number, cards: readonly MineHandCard[]): void {
    const isAt = (card: MineHandCard) => card.node.active && card.value === drawn;
    const to = cards.map(isAt).lastIndexOf(true);
    if (to < 0) return;
    const from = cards.indexOf(played);
    const shift = Math.sign(to - from) * PITCH;
    const [first, last] = from > to ? [to + 1, from] : [from, to - 1];
    for (const card of cards.slice(first, last + 1)) {
      if (!card.node.active) continue;
      card.node.x = card.initPos.x + shift;
      card.playBack();
    }
    const arriving = cards[to];
    arriving.node.position = slotPlace(DRAWN);
    // In the last place of the row there is nobody to jump over.
    if (cards[DRAWN - 1].value === drawn) arriving.playBack();
    else arriving.playJumpBack();
  }
}
