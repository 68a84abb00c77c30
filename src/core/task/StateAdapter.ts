import { host } from '../../engine';
import type { IState } from './IState';
import type { StateData } from './StateData';

/** The base of all states: keeps time, and ends the state when it fails. */
export abstract class StateAdapter<Data extends StateData = StateData> implements IState<Data> {
  abstract readonly code: number;
  /** Milliseconds; the state never ends by itself while it is 0 or less. */
  timeout = -1;

  #started = false;
  #startTime = 0;

  get started(): boolean {
    return this.#started;
  }

  get startTime(): number {
    return this.#startTime;
  }

  start(): void {
    this.#started = true;
    this.#startTime = host.elapsed();
  }

  reset(): void {
    this.#started = false;
    this.#startTime = 0;
  }

  onInitializeError(error: unknown, data: Data): void {
    data.needUpdate = false;
    console.error(error);
  }

  onUpdateError(error: unknown, data: Data): void {
    data.finish = true;
    console.error(error);
  }

  abstract initialize(data: Data): void;
  abstract update(dt: number, data: Data): void;
  abstract finish(data: Data): number;
  abstract finishTimeout(data: Data): number;
}
