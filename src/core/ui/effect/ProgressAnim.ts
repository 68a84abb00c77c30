import { Component, type Sprite } from '../../../engine';

/** Fills a bar up to a value. One that lies below the start is reached on the next lap, as when a level is won. */
export class ProgressAnim extends Component {
  /** Full bars a second. */
  speed = 0;
  spr!: Sprite;

  anim = false;
  delay = 0;
  #target = 0;

  bindData(from: number, to: number, delay = 0): void {
    this.spr.fill = from;
    this.#target = to;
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
    const { fill } = this.spr;
    const next = fill + dt * this.speed;
    if (fill < this.#target && next >= this.#target) {
      this.spr.fill = this.#target;
      this.anim = false;
    } else {
      this.spr.fill = next >= 1 ? next - 1 : next;
    }
  }

  readonly #run = (): void => {
    this.anim = true;
  };
}
