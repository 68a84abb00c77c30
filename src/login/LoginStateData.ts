import { StateData } from '../core/task/StateData';
import { coverScreen } from '../core/ui/coverScreen';
import { LoadPanel } from './LoadPanel';

/** The longest time that one attempt may cover the screen, in seconds. */
const MASK_TIME = 10;

/** The record that all steps of the login share. It starts afresh with every step. */
export class LoginStateData extends StateData {
  /** How the step before ended: a step that reports a failure reads it. */
  previous: { result: number; errMsg: string | null } = { result: -1, errMsg: null };

  #entry = 0;
  #endMask: (() => void) | undefined;

  /** What the player is told of the step before: the reason of the server that has refused them, if one has. */
  get failure(): string {
    const { result, errMsg } = this.previous;
    return (result >= 0 && errMsg) || '您已断开连接，请检查网络后重试！';
  }

  override reset(): void {
    this.previous = { result: this.result, errMsg: this.errMsg };
    this.#entry++;
    this.hideMask();
    super.reset();
  }

  /**
   * For answers from outside. One that comes after the machine has moved on is dropped: it would end a step that
   * it has nothing to do with.
   */
  whileCurrent<Args extends unknown[]>(answer: (...args: Args) => void): (...args: Args) => void {
    const entry = this.#entry;
    return (...args) => {
      if (entry === this.#entry) answer(...args);
    };
  }

  /** Keeps touches away while a server is asked. The loading panel needs no mask. */
  showMask(): void {
    this.hideMask();
    if (LoadPanel.isLoading) return;
    this.#endMask = coverScreen(MASK_TIME);
  }

  hideMask(): void {
    this.#endMask?.();
  }
}
