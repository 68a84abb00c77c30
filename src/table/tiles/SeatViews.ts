import type { DirectionEnum } from '../../core/enums/DirectionEnum';
import { Component } from '../../engine';
import type { GameDataWrapper } from '../data/GameDataWrapper';
import type { SeatDataWrapper } from '../data/SeatDataWrapper';
import { type Side, sides } from './seats';

/** Four views of one kind: one for each seat, by where it appears on the screen. */
export abstract class SeatViews<View> extends Component {
  // Linked by the scene.
  bottom!: View;
  right!: View;
  top!: View;
  left!: View;

  /** In the order of their directions. */
  get views(): View[] {
    return sides.map(({ name }) => this[name]);
  }

  at(direction: DirectionEnum): View | undefined {
    return this.views[direction - 1];
  }

  /** Hands each view its seat, or nothing where nobody sits. */
  protected seat(
    round: GameDataWrapper,
    bind: (view: View, seat: SeatDataWrapper | undefined, side: Side) => void,
  ): void {
    sides.forEach((side, i) => {
      const seat = round.seats.find(({ dir }) => dir === i + 1);
      bind(this[side.name], seat, side);
    });
  }
}
