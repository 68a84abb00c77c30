import { Component } from '../../../engine';

export const EffectStateEnum = { IDLE: 0, PLAYING: 1, DONE: 2 } as const;
export type EffectStateEnum = (typeof EffectStateEnum)[keyof typeof EffectStateEnum];

/**
 * A short effect whose node is used again. Its manager asks it to play, steps it and takes the node back once it is
 * done, at the latest after `timeout` seconds, whatever its animation does.
 */
export abstract class TimedEffect extends Component {
  timeout = 5;
  _timer = 0;
  _state: EffectStateEnum = EffectStateEnum.IDLE;

  get state(): EffectStateEnum {
    return this._state;
  }

  /** Before each use, with what the effect was asked for with. */
  init(..._args: unknown[]): void {
    this._timer = 0;
    this._state = EffectStateEnum.IDLE;
  }

  play(): void {
    this._timer = 0;
    this._state = EffectStateEnum.PLAYING;
  }

  updateSelf(dt: number): void {
    this._timer += dt;
    if (this._timer > this.timeout) this.done();
  }

  done(): void {
    this._state = EffectStateEnum.DONE;
  }

  /** An effect whose layer is hidden starts over when it shows again. */
  override onDisable(): void {
    this._state = EffectStateEnum.IDLE;
  }
}
