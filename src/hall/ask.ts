import type { BonusCode } from '../core/enums/BonusCode';
import type { UIEnum } from '../core/enums/UIEnum';
import type { BaseUI } from '../core/ui/BaseUI';
import type { Cmd } from '../net/messages';
import { NetTaskHelper } from '../net/NetTaskHelper';
import type { Reply } from '../net/ResultCode';

/** A view that takes its data in one call. */
interface Bindable extends BaseUI {
  bindData(...data: unknown[]): void;
}

/** Sends a request and goes on with its answer. A player whose request fails is told why, and nothing more happens. */
export function ask<T extends Reply>(request: Cmd.Packet, dataKey: string, onOk: (reply: T) => void): void {
  appContext.networkManager.send(request);
  NetTaskHelper.executeNetTask<T>(dataKey, onOk);
}

/** Opens a view and binds the data, if there is any. */
export function open(view: UIEnum, data: unknown[] = [], bonusCode?: BonusCode): void {
  const bind = data.length > 0 ? (dialog: Bindable) => dialog.bindData(...data) : null;
  appContext.uiMgr.showUI(view, bind, bonusCode);
}
