import { LogUtil } from '../../core/log/LogUtil';
import { StateAdapter } from '../../core/task/StateAdapter';

/** The base of the table's states: only the server ends one, so none ends by time or by a failure. */
export abstract class GameStateAdapter extends StateAdapter {
  initialize(): void {}

  update(_dt: number): void {}

  override onInitializeError(error: unknown): void {
    LogUtil.error(error);
  }

  override onUpdateError(error: unknown): void {
    LogUtil.error(error);
  }

  finish(): number {
    return this.code;
  }

  finishTimeout(): number {
    return this.code;
  }
}
