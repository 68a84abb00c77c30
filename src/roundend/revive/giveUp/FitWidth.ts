import { Component, sizeOf } from '../../../engine';

const WIDTH = 750;

/** Hands with wild tiles can wait for many: a long row becomes smaller, so that it stays on its tray. */
export class FitWidth extends Component {
  override lateUpdate(): void {
    this.node.scale = Math.min(1, WIDTH / Math.max(1, sizeOf(this.node).width));
  }
}
