import { Component, type Node } from '../../../engine';
import { sayReady, wantsToPlay } from './readyWhileSeen';

/** Lets a friend say that the next round may begin, and take it back. */
export class ReadyOperation extends Component {
  readyBtn!: Node;
  cancelReadyBtn!: Node;

  bindData(): void {
    this.readyBtn.active = wantsToPlay() === false;
    this.cancelReadyBtn.active = wantsToPlay() === true;
  }

  onClickReady(): void {
    sayReady(true);
  }

  onClickCancelReady(): void {
    sayReady(false);
  }
}
