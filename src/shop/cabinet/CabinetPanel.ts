import { BaseUI } from '../../core/ui/BaseUI';
import type { Widget } from '../../engine';

/** A full screen with its tabs in a column at the left, as the shop and the backpack are. */
export class CabinetPanel extends BaseUI {
  bgWidget!: Widget;
  leftButtonWidget!: Widget;
  contentWidget!: Widget;

  override onEnable(): void {
    this.setWidget();
  }

  /** The column begins with room for a notch. Only wide screens have one; on the others that room lies outside. */
  setWidget(): void {
    const isWide = appContext.deviceManager.isWidthScreen();
    this.bgWidget.left = isWide ? 0 : -53.613;
    this.leftButtonWidget.left = isWide ? 0 : -54.516;
    this.contentWidget.left = isWide ? 205 : 150;
  }
}
