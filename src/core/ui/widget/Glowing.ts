import { Component, opacityOf } from '../../../engine';

/** Seconds from one glow to the next. */
const PERIOD = 2.2;

/** Lights up and fades, for as long as it is seen: here, says the light. */
export class Glowing extends Component {
  #time = 0;

  override update(dt: number): void {
    this.#time += dt;
    opacityOf(this.node).value = 205 + 50 * Math.sin((this.#time / PERIOD) * Math.PI * 2);
  }
}
