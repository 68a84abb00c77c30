import { AudioEnum } from '../../core/enums/AudioEnum';
import { Component, type Node, opacityOf } from '../../engine';
import { FIELD } from './spin';

/** Degrees by which a peg throws the pointer aside, and how quickly it swings back. */
const KICK = 26;
const SPRING = 14;
/** Seconds. */
const BETWEEN_TICKS = 0.07;
const SHINING = 2.4;

/** All that answers the wheel's turning: the pointer that rattles over its pegs, the lamps, the light on the prize. */
export class WheelMotion extends Component {
  wheel!: Node;
  pointer!: Node;
  lamps: Node[] = [];
  /** Lies on the field below the pointer. */
  won!: Node;

  #time = 0;
  #angle = 0;
  #tickedAt = 0;
  #movedAt = Number.NEGATIVE_INFINITY;

  override lateUpdate(dt: number): void {
    this.#time += dt;
    this.pointer.angle *= Math.exp(-SPRING * dt);
    const { angle } = this.wheel;
    // Before a draw the wheel is set back, which is no turning.
    const isTurning = angle !== this.#angle && angle !== 0;
    if (isTurning) this.#turn(this.#angle, angle);
    else if (angle !== this.#angle) this.#movedAt = Number.NEGATIVE_INFINITY;
    this.#angle = angle;

    const rested = this.#time - this.#movedAt;
    const isShining = !isTurning && rested < SHINING;
    opacityOf(this.won).value = isShining ? 160 + 95 * Math.cos(rested * 14) : 0;
    this.lamps.forEach((lamp, i) => {
      lamp.active = this.#isLit(i, isTurning, isShining);
    });
  }

  #turn(from: number, to: number): void {
    this.#movedAt = this.#time;
    if (Math.round(from / FIELD) === Math.round(to / FIELD)) return;
    this.pointer.angle = Math.sign(from - to) * KICK;
    if (this.#time - this.#tickedAt < BETWEEN_TICKS) return;
    this.#tickedAt = this.#time;
    appContext.audioManager.setAudioWityEnum(AudioEnum.CLICK);
  }

  /** They chase the wheel, flash together for a prize, and otherwise take turns. */
  #isLit(lamp: number, isTurning: boolean, isShining: boolean): boolean {
    if (isTurning) return (Math.floor(this.#time * 18) - lamp) % 4 === 0;
    if (isShining) return Math.floor(this.#time * 7) % 2 === 0;
    return (Math.floor(this.#time * 1.6) + lamp) % 2 === 0;
  }
}
