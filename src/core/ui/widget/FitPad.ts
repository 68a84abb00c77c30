import { Component, designSize, ResolutionPolicy, screen } from '../../../engine';

/** Tablets keep the design's width and show more height; wider windows keep its height and show more width. */
export class FitPad extends Component {
  override onLoad(): void {
    this.update();
  }

  /** Players may turn their device or drag the window. */
  override update(): void {
    // The layouts fill the design's width, so a window that is only a little too high for it counts as a tablet.
    const isHigh = screen.visible.height / screen.safeWidth > designSize.height / designSize.width;
    screen.setPolicy(isHigh ? ResolutionPolicy.FIXED_WIDTH : ResolutionPolicy.FIXED_HEIGHT);
  }
}
