import { Component, type Sprite } from '../../../engine';

/** Fills a bar up to a value. One that lies below the start is reached on the next lap, as when a level is won. */
export class ProgressAnim extends Component {
  /** Full bars a second. */
  speed = 0;
  spr!: Sprite;

  anim = false;
  delay = 0;
  #target = 0;
  /** What is still to be filled, in full bars. */
  #way = 0;

  bindData(from: number, to: number, delay = 0): void {
    this.spr.fill = from;
    this.#target = to;
    this.#way = to > from ? to - from : to + 1 - from;
    this.delay = delay;
    this.anim = false;
    this.unschedule(this.#run);
    this.scheduleOnce(this.#run, delay);
  }

  override onDisable(): void {
    this.unschedule(this.#run);
  }

  override update(dt: number): void {
    if (!this.anim) return;
    const step = dt * this.speed;
    this.#way -= step;
    this.anim = this.#way > 0;
    this.spr.fill = this.anim ? (this.spr.fill + step) % 1 : this.#target;
  }

  readonly #run = (): void => {
    this.anim = true;
  };
}
