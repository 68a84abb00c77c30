import { Component, type Widget } from '../../engine';

/** Keeps the buttons at the left edge out of the way of a notch, which only wide screens have. */
export class HallBtnWidget extends Component {
  leftButtonWidget!: Widget;
  menuWidget!: Widget;

  override onEnable(): void {
    const isWide = appContext.deviceManager.isWidthScreen();
    this.leftButtonWidget.left = isWide ? 70 : 7;
    this.menuWidget.left = isWide ? 20 : 0;
  }
}
