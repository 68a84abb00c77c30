import { Component, stopTweens, tween, type Vec3, vec3 } from '../../../engine';

const SPIN_SECONDS = 0.2;

/** How a die lies to show each value. */
const faces = [
  vec3(0, 0, 0),
  vec3(270, 0, 0),
  vec3(0, 0, 90),
  vec3(90, 0, 0),
  vec3(0, 0, 270),
  vec3(180, 0, 0),
];

/** A die that rolls in an arc on the table and stops on its value. */
export class DiceMove extends Component {
  /** Seconds of a throw. */
  moveTime = 1.5;
  /** Half turns of the arc. After an even number the die is back where it started. */
  rotate = 1;
  /** How far the middle of the arc lies from the start, along each axis. */
  moveDistance = 0.2;

  diceNumber = 0;
  isPlay = false;

  #start: Vec3 | null = null;
  #time = 0;

  /** While the die rolls, another value only changes how it will stop. */
  bindData(value: number): void {
    this.diceNumber = value;
    this.isPlay = true;
  }

  /** Shows the value without a throw, to who has missed it. */
  lie(value: number): void {
    if (this.isPlay) return;
    this.diceNumber = value;
    this.#showFace();
  }

  override update(dt: number): void {
    if (!this.isPlay) return;
    if (!this.#start) this.#begin();
    this.#time += dt;
    this.#placeAt(Math.min(this.#time / this.moveTime, 1));
    if (this.#time > this.moveTime) this.#stop();
  }

  #begin(): void {
    this.#start = this.node.worldPosition;
    this.#time = 0;
    stopTweens(this.node);
    tween(this.node).by(SPIN_SECONDS, { eulerAngles: 360 }).repeat(10).start();
  }

  /** The arc lies level: seen from above it goes clockwise. */
  #placeAt(share: number): void {
    const { x, y, z } = this.#start as Vec3;
    const angle = share * Math.PI * this.rotate;
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    const distance = this.moveDistance;
    this.node.worldPosition = {
      x: x + distance - distance * cos + distance * sin,
      y,
      z: z + distance - distance * cos - distance * sin,
    };
  }

  #stop(): void {
    stopTweens(this.node);
    this.#showFace();
    this.isPlay = false;
    this.#start = null;
  }

  #showFace(): void {
    const face = faces[this.diceNumber - 1];
    if (face) this.node.eulerAngles = face;
    else this.node.active = false;
  }
}
