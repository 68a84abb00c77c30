import { Component, type Widget } from '../../../engine';

/** Moves a widget out of the way of the notch, on screens that have one. */
export class FitLiuHaiPing extends Component {
  widget: Widget | null = null;
  topOffset = 0;
  bottomOffset = 0;
  leftOffset = 0;
  rightOffset = 0;

  override onLoad(): void {
    const { widget } = this;
    if (!widget || !appContext.deviceManager.hasScreenFringe()) return;
    widget.top += this.topOffset;
    widget.bottom += this.bottomOffset;
    widget.left += this.leftOffset;
    widget.right += this.rightOffset;
  }
}
