import { Component, sizeOf } from '../../../engine';

/** A long row of tiles becomes smaller, so that it stays on its tray. */
export class FitWidth extends Component {
  width = 750;

  override lateUpdate(): void {
    this.node.scale = Math.min(1, this.width / Math.max(1, sizeOf(this.node).width));
  }
}
