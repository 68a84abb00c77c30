import { sideMargin } from '../../core/ui/widget/notch';
import { Component, type Widget } from '../../engine';

/** Keeps the buttons at the left edge out of the way of a notch, which only wide screens have. */
export class HallBtnWidget extends Component {
  leftButtonWidget!: Widget;
  menuWidget!: Widget;

  override onEnable(): void {
    this.leftButtonWidget.left = sideMargin(7, 70);
    this.menuWidget.left = sideMargin(0, 20);
  }
}
