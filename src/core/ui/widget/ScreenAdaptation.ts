import { Component, type Widget } from '../../../engine';

/** Gives a widget other margins on screens that are wider than the design. */
export class ScreenAdaptation extends Component {
  widget!: Widget;
  wideTop = 0;
  wideBottom = 0;
  wideLeft = 0;
  wideRight = 0;
  narrowTop = 0;
  narrowBottom = 0;
  narrowLeft = 0;
  narrowRight = 0;

  override onEnable(): void {
    const isWide = appContext.deviceManager.isWidthScreen();
    this.widget.top = isWide ? this.wideTop : this.narrowTop;
    this.widget.bottom = isWide ? this.wideBottom : this.narrowBottom;
    this.widget.left = isWide ? this.wideLeft : this.narrowLeft;
    this.widget.right = isWide ? this.wideRight : this.narrowRight;
  }
}
