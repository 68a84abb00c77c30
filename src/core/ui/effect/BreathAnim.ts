import { Component, stopTweens, tween } from '../../../engine';

/** Makes its node swell and shrink for as long as it is shown. */
export class BreathAnim extends Component {
  override onEnable(): void {
    tween(this.node)
      .to(0.2, { scale: { x: 0.9, y: 0.9 } })
      .to(0.2, { scale: { x: 1.1, y: 1.1 } })
      .forever()
      .start();
  }

  override onDisable(): void {
    stopTweens(this.node);
  }
}
