import type { StateData } from './StateData';

/** A step of a flow. `finish` and `finishTimeout` answer with the code of the step that follows. */
export interface IState<Data extends StateData = StateData> {
  /** Unique within its machine. */
  readonly code: number;
  /** Milliseconds after its start; 0 or less for never. */
  readonly timeout: number;
  /** By `host.elapsed()`. */
  readonly startTime: number;
  reset(): void;
  start(): void;
  /** Keeps the state from ending by its time limit for the moment. */
  readonly defersTimeout?: boolean;

  initialize(data: Data): void;
  update(dt: number, data: Data): void;
  finish(data: Data): number;
  finishTimeout(data: Data): number;
  /** `start` or `initialize` failed. */
  onInitializeError(error: unknown, data: Data): void;
  onUpdateError(error: unknown, data: Data): void;
}
