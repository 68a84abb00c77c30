import { Component } from '../engine';

/** The limits on the play of minors. Real names are not checked here, so everybody passes. */
export class AntiAddictManager extends Component {
  /** Calls the first callback at once; the others are for players who have to stop. */
  refreshAddictionState(onPass?: (() => void) | null, ..._onStop: Array<(() => void) | null>): void {
    onPass?.();
  }

  selfCheck(): void {
    this.refreshAddictionState();
  }

  pause(): void {}
  resume(): void {}
}
