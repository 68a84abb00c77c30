import { DataEnum } from '../core/enums/DataEnum';
import { UIEnum } from '../core/enums/UIEnum';
import { prefetchView } from '../core/ui/prefetchView';
import type { Cmd } from './messages';
import { NetTaskHelper } from './NetTaskHelper';
import { isOk, type Reply } from './ResultCode';

/** What opens with an answer, by the answer's key: its files come while the server thinks. */
const openedBy: Partial<Record<string, UIEnum>> = {
  [DataEnum.GET_BAI_CAI_SHEN_INFO_RESULT]: UIEnum.BAI_CAI_SHEN_DIALOG,
  [DataEnum.GET_FIRST_RECHARGE_GIFT_DATA_RESULT]: UIEnum.HALL_FIRST_RECHARGE_GIFT_DIALOG,
  [DataEnum.GET_LUCKY_TURNTABLE_DATA_RESULT]: UIEnum.HALL_LUCKY_TURNTABLE_DIALOG,
  [DataEnum.GET_MAILS_RESULT]: UIEnum.MAIL_DIALOG,
  [DataEnum.GET_MONTH_CARD_INFO_RESULT]: UIEnum.MONTH_CARD_BUY_DIALOG,
  [DataEnum.GET_MONTH_CARD_PRIVILEGE_INFO_RESULT]: UIEnum.MONTH_CARD_DIALOG,
  [DataEnum.GET_PIGGY_BANK_INFO_RESULT]: UIEnum.PIGGY_BANK_DIALOG,
  [DataEnum.GET_PROP_STORE_DATA_RESULT]: UIEnum.PROPS_DIALOG,
  [DataEnum.GET_QUALIFYING_INFO_RESULT]: UIEnum.RANKING_PANEL,
  [DataEnum.GET_RELIEF_INFO_RESULT]: UIEnum.HALL_BANKRUPTCY_FEEDBACK_DIALOG,
  [DataEnum.GET_USER_CHECK_IN_INFO_RESULT]: UIEnum.CHECK_IN_DIALOG,
  [DataEnum.GET_VIP_INFO_RESULT]: UIEnum.VIP_DIALOG,
};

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
  const view = openedBy[dataKey];
  // Should that fail, the view fetches them again when it opens.
  if (view) prefetchView(view, () => false);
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
