import { Component, stopTweens, tween } from '../../../engine';

/** Turns its node round and round. */
export class TweenRotation extends Component {
  /** Seconds for one turn. */
  animTime = 3;

  override onEnable(): void {
    tween(this.node).by(this.animTime, { angle: 360 }).forever().start();
  }

  override onDisable(): void {
    stopTweens(this.node);
  }
}
