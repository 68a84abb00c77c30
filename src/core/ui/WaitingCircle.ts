import { Component, clamp, type Node, opacityOf } from '../../engine';
import { Timer } from '../task/Timer';

/** Shorter waits show no spinner. */
const SPINNER_DELAY = 0.15;
/** Seconds in which the veil comes with the spinner, so that a wait which ends meanwhile does not flicker … */
const FADE = 0.3;
/** … and how much faster it goes. */
const WAY_OUT = 3;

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
  /** Counts how long the player has waited. Stopped, it keeps the spinner away until the next `show`. */
  readonly animDelayTimer = new Timer();

  override start(): void {
    this.reset();
  }

  show(timeout = 10): void {
    this.showCount++;
    this.leftTime = Math.max(this.leftTime, timeout);
    this.background.active = true;
    this.animDelayTimer.running = true;
  }

  hide(force = false): void {
    this.showCount--;
    if (force || this.showCount <= 0) this.reset();
  }

  reset(): void {
    if (this.background.active) this.resets++;
    this.leftTime = 0;
    this.showCount = 0;
    this.background.active = false;
  }

  override update(dt: number): void {
    this.leftTime -= dt;
    if (this.leftTime <= 0) this.hide(true);
    // Waits that follow each other closely, as for an answer and then for files, are one for the player.
    const wait = this.animDelayTimer;
    const passed = this.background.active && wait.running ? dt : -WAY_OUT * dt;
    wait.timer = clamp(wait.timer + passed, 0, SPINNER_DELAY + FADE);
    this.anim.active = wait.timer > SPINNER_DELAY;
    opacityOf(this.anim).value = (255 * (wait.timer - SPINNER_DELAY)) / FADE;
  }
}
