import { Component, designSize, screen } from '../../engine';

/** Makes use of a window that is wider than the design, up to the size for which there is height enough. */
export class GrowsWithWindow extends Component {
  most = 1;
  /** Design units at each side that are not its to use. */
  margin = 0;

  override update(): void {
    this.node.scale = Math.min(this.most, (screen.safeWidth - 2 * this.margin) / designSize.width);
  }
}
