import type { Cmd } from './messages';
import { NetTaskHelper } from './NetTaskHelper';
import { isOk, type Reply } from './ResultCode';

/**
 * Sends a request and goes on with its answer. A player whose request is refused or lost is told why; then comes
 * `onFailure`, or nothing.
 */
export function ask<T extends Reply>(
  request: Cmd.Packet,
  dataKey: string,
  onOk: (reply: T) => void,
  onFailure?: (() => void) | null,
): void {
  appContext.networkManager.send(request);
  NetTaskHelper.executeNetTask<T>(dataKey, onOk, (reply) => {
    if (!isOk(reply)) onFailure?.();
  });
}

/** The same without a mask, for what nobody has pressed. */
export function askUnseen<T extends Reply>(
  request: Cmd.Packet,
  dataKey: string,
  onOk: (reply: T) => void,
): void {
  appContext.networkManager.send(request);
  NetTaskHelper.executeNetTaskWithoutLoading<T>(dataKey, 5, onOk);
}
