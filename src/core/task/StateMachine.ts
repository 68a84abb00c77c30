import { host } from '../../engine';
import type { IState } from './IState';
import type { StateData } from './StateData';

interface Slot<Data extends StateData> {
  state: IState<Data>;
  data: Data;
}

/**
 * Walks through the states of a flow, one at a time. Its owner advances it once per frame.
 *
 * A state is updated until its data say `finish`, or until it has lasted too long; its answer is the next code.
 */
export class StateMachine<Data extends StateData = StateData> {
  #slots = new Map<number, Slot<Data>>();
  #current: Slot<Data> | null = null;
  #running = false;

  get currentState(): IState<Data> | null {
    return this.#current?.state ?? null;
  }

  setStates(states: readonly IState<Data>[] | null, data: Data): void {
    if (!states) return;
    this.#slots = new Map();
    for (const state of states) {
      if (!state || !data) throw new Error('Invalid state object!');
      this.#slots.set(state.code, { state, data });
    }
  }

  start(code: number): void {
    this.#running = true;
    this.switchToState(code);
  }

  /** Enters a state at once, also the current one again. Its first update comes with the machine's next. */
  switchToState(code: number): void {
    const slot = this.#slots.get(code);
    if (!slot) {
      console.info(`Try to switch to invalid state: ${code}`);
      return;
    }
    this.#current = slot;
    const { state, data } = slot;
    data.reset();
    state.reset();
    try {
      state.start();
      state.initialize(data);
    } catch (error) {
      state.onInitializeError(error, data);
    }
  }

  resetAllState(): void {
    for (const { state } of this.#slots.values()) state.reset();
  }

  update(dt: number): void {
    if (!this.#running || !this.#current) return;
    const { state, data } = this.#current;
    if (data.needUpdate) {
      try {
        state.update(dt, data);
      } catch (error) {
        state.onUpdateError(error, data);
      }
      // The update may have led somebody to switch the machine: then the data speak of another state.
      if (this.#current.state !== state) return;
      if (!data.finish) {
        const isLate = state.timeout > 0 && host.elapsed() - state.startTime >= state.timeout;
        if (isLate && !state.defersTimeout) this.#endLate(state, data);
        return;
      }
    }
    this.#end(state, data);
  }

  #end(state: IState<Data>, data: Data): void {
    let next: number;
    try {
      next = state.finish(data);
    } catch (error) {
      console.error('Finish exception: ', error);
      next = state.finish(data);
    }
    this.switchToState(next);
  }

  #endLate(state: IState<Data>, data: Data): void {
    console.error('Timeout!');
    let next: number;
    try {
      next = state.finishTimeout(data);
    } catch (error) {
      console.error('Timeout exception: ', error);
      next = state.finish(data);
    }
    this.switchToState(next);
  }
}
