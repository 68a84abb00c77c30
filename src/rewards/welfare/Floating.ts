import { Component } from '../../engine';

/** Lets its node drift up and down about where it was put. */
export class Floating extends Component {
  /** Seconds: neighbours that start apart move like a wave. */
  time = 0;

  #rest = 0;

  override onLoad(): void {
    this.#rest = this.node.y;
  }

  override update(dt: number): void {
    this.time += dt;
    this.node.y = this.#rest + 5 * Math.sin(this.time * 2.6);
  }
}
