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

/** By the key of its answer. */
const lastPaid = new Map<string, Cmd.Packet>();

/**
 * The same for what costs something: should the answer come after the wait, and after `onFailure`, `onOk` still gets it.
 * Answers don't tell which request they belong to, so only the last one of each kind is waited for.
 */
export function askPaid<T extends Reply>(
  request: Cmd.Packet,
  dataKey: string,
  onOk: (reply: T) => void,
  onFailure: () => void,
): void {
  lastPaid.set(dataKey, request);
  appContext.networkManager.send(request);
  const onResult = (reply: T | null) => {
    if (!isOk(reply)) onFailure();
  };
  NetTaskHelper.executeNetTask<T>(dataKey, null, onResult, false);
  NetTaskHelper.executeNetTaskWithoutLoading<T>(dataKey, 0, (reply) => {
    if (lastPaid.get(dataKey) === request) onOk(reply);
  });
}

/** The same without a mask, for what nobody has pressed. */
export function askUnseen<T extends Reply>(
  request: Cmd.Packet,
  dataKey: string,
  onOk: (reply: T) => void,
  onFailure?: (() => void) | null,
): void {
  appContext.networkManager.send(request);
  NetTaskHelper.executeNetTaskWithoutLoading<T>(dataKey, 5, onOk, (reply) => {
    if (!isOk(reply)) onFailure?.();
  });
}
