import { BaseUI } from '../../core/ui/BaseUI';
import { sideMargin } from '../../core/ui/widget/notch';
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
    this.bgWidget.left = sideMargin(-53.613, 0);
    this.leftButtonWidget.left = sideMargin(-54.516, 0);
    this.contentWidget.left = appContext.deviceManager.isWidthScreen() ? 205 : 150;
  }
}
