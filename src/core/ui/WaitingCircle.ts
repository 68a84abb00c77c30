import { Component, type Node } from '../../engine';
import { Timer } from '../task/Timer';

/** Shorter waits show no spinner. */
const SPINNER_DELAY = 0.15;

/**
 * The mask over the screen while something loads. It keeps touches away at once; its spinner comes a moment later.
 * Every `show` needs its `hide`; the longest time asked for ends the mask in any case.
 */
export class WaitingCircle extends Component {
  background!: Node;
  anim!: Node;

  showCount = 0;
  leftTime = 0;
  /** How often all waits have ended. */
  resets = 0;
  readonly animDelayTimer = new Timer();

  override start(): void {
    this.reset();
  }

  show(timeout = 10): void {
    this.showCount++;
    this.leftTime = Math.max(this.leftTime, timeout);
    this.anim.active = false;
    this.background.active = true;
    this.animDelayTimer.play(SPINNER_DELAY, () => {
      this.anim.active = true;
    });
  }

  hide(force = false): void {
    this.showCount--;
    if (force || this.showCount <= 0) this.reset();
  }

  reset(): void {
    if (this.background.active) this.resets++;
    this.leftTime = 0;
    this.showCount = 0;
    this.anim.active = false;
    this.background.active = false;
  }

  override update(dt: number): void {
    this.animDelayTimer.update(dt);
    this.leftTime -= dt;
    // Also without a mask: a spinner that comes after an early `hide` goes within its frame.
    if (this.leftTime <= 0) this.hide(true);
  }
}
