import type { LoginStateData } from '../LoginStateData';
import { LoginStateAdapter } from './LoginStateAdapter';

/** A step that tries at once, after five seconds and after ten, and then gives up. */
export abstract class AttemptState extends LoginStateAdapter {
  /** A little more than all attempts take. */
  override timeout = 1000 * LoginStateAdapter.TIME_OUT * (LoginStateAdapter.RECONECT_TIMES + 1.1);

  /** Seconds until the next attempt. */
  #timer = 0;
  #repeats = 0;

  protected abstract attempt(data: LoginStateData): void;
  /** Writes the outcome into the record once there is one. */
  protected abstract isDone(data: LoginStateData): boolean;

  /** The answer may have come in time, while the page was hidden and nobody read it. */
  get defersTimeout(): boolean {
    return appContext.cmdRouter.hasUnread;
  }

  initialize(data: LoginStateData): void {
    this.#timer = LoginStateAdapter.TIME_OUT;
    this.#repeats = 0;
    this.#try(data);
  }

  override update(dt: number, data: LoginStateData): void {
    // The first attempt may have failed at once.
    if (data.finish) return;
    this.#timer -= dt;
    if (this.isDone(data)) {
      data.finish = true;
    } else if (this.#timer <= 0 && this.#repeats < LoginStateAdapter.RECONECT_TIMES) {
      this.#repeats++;
      this.#timer += LoginStateAdapter.TIME_OUT;
      this.#try(data);
    }
  }

  #try(data: LoginStateData): void {
    data.showMask();
    this.attempt(data);
  }
}
