import { Component, stopTweens, tween } from '../../../engine';

/** Makes its node swing for as long as it is shown. Angles are degrees. No layout has it. */
export class ShakeAnim extends Component {
  startAngle = 5;
  endAngle = -5;

  override onEnable(): void {
    tween(this.node).to(0.2, { angle: this.startAngle }).to(0.2, { angle: this.endAngle }).forever().start();
  }

  override onDisable(): void {
    stopTweens(this.node);
  }
}
