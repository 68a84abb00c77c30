import type { Cmd } from './messages';
import { NetTaskHelper } from './NetTaskHelper';
import type { Reply } from './ResultCode';

/** Sends a request and goes on with its answer. A player whose request fails is told why, and nothing more happens. */
export function ask<T extends Reply>(request: Cmd.Packet, dataKey: string, onOk: (reply: T) => void): void {
  appContext.networkManager.send(request);
  NetTaskHelper.executeNetTask<T>(dataKey, onOk);
}
