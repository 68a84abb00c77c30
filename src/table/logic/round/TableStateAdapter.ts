import type { StateMachine } from '../../../core/task/StateMachine';
import { GameStateAdapter } from '../GameStateAdapter';

/** The base of the round's states. They mark its moments; the views follow the records by themselves. */
export abstract class TableStateAdapter extends GameStateAdapter {
  /** A record names another state. A state that still has something to show may put this off. */
  tryToSwitchTo(code: number, machine: StateMachine): void {
    machine.switchToState(code);
  }
}
