import type { IDataContainer } from '../../core/data/IDataContainer';

export interface ICmdHandler {
  /** Once per frame, after the frame's packets have been stored. */
  update(dt: number): void;
}

/**
 * Reacts once to each new value of a container. To put a value off, a subclass leaves out the call of this
 * `update`: the newest one then waits.
 */
export abstract class BaseCmdHandler<T = unknown> implements ICmdHandler {
  /** Of the value handled last. */
  protected _lastTimeStamp = 0;

  constructor(protected readonly container: IDataContainer<T> | null) {}

  protected get hasNews(): boolean {
    return (this.container?.timestamp ?? 0) > this._lastTimeStamp;
  }

  /** The time is taken first: a message whose handling fails is not handled again. */
  update(_dt: number): void {
    if (!this.container || !this.hasNews) return;
    this._lastTimeStamp = this.container.timestamp;
    this.handle(this.container.read());
  }

  abstract handle(message: T | null): void;
}
