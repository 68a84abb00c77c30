/** When the paid offers after a round are due. */
import { DataEnum } from '../../core/enums/DataEnum';
import { FirstRechargeGiftType } from '../../core/enums/FirstRechargeGiftType';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { type GoOn, popUp } from '../../core/ui/popUp';
import { host } from '../../engine';
import type { GameCmd, RoomCmd } from '../../net/messages';
import { stored } from '../../net/store';

/**
 * The keys also type the `card` parameter below, so a card without a view here cannot be passed.
 */
const cardViews = {
  [PropCodeEnum.CRIT_CARD]: UIEnum.SETTLEMENT_CRIT_CARD_DIALOG,
  [PropCodeEnum.SHIELD_CARD]: UIEnum.SETTLEMENT_SHIELD_CARD_DIALOG,
  [PropCodeEnum.REVIVE_CARD]: UIEnum.SETTLEMENT_REVIVE_CARD_DIALOG,
} as const;

export function popCardOffer(card: keyof typeof cardViews, goOn: GoOn): void {
  // One stored offer serves all cards: while it holds a crit card, a call for the shield card just
  // goes on.
  const offer = stored<GameCmd.PushPropStoreData>(DataEnum.PUSH_PROP_STORE_DATA);
  if (offer?.propStoreData?.propsType === card) popUp(cardViews[card], [offer], goOn, { rewards: true });
  else goOn();
}

/** It opens by itself once. */
export function popFirstRecharge(type: FirstRechargeGiftType, goOn: GoOn): void {
  const key = DataEnum.PUSH_NOVICE_FIRST_RECHARGE_INFO;
  const offer = stored<RoomCmd.PushNoviceFirstRechargeInfo>(key);
  // Both gift types share the key, so the type must match. An offer that expires at this very
  // moment is already too late.
  if (!offer?.recharge || offer.type !== type || offer.expireTime <= host.now()) {
    goOn();
    return;
  }
  const view =
    type === FirstRechargeGiftType.BEANS
      ? UIEnum.FIRST_RECHARGE_BEANS_DIALOG
      : UIEnum.FIRST_RECHARGE_PROPS_DIALOG;
  popUp(view, [offer.recharge, offer.expireTime], goOn, {
    rewards: true,
    // Cleared on opening and not earlier, so an offer whose dialog never opens stays in the store.
    onOpened: () => appContext.dataRep.clearContainer(key),
  });
}

/** Once a day after a loss without a red dragon at the start, and once after a win of one who has watched videos for them. */
export function isMagicCardDue(hasWon: boolean): boolean {
  const { sdk } = appContext;
  // A missing or non-numeric entry reads as 0.
  const read = (key: string) => Number(sdk.getStorageSync(key)) || 0;
  const wouldHelp = hasWon
    ? read(LocalStorageEnum.USE_VIDEO_HONG_ZHONG_START_COUNT) >= 3
    : read(LocalStorageEnum.USE_HONG_ZHONG_START) === 0;
  // Leaves before the flag is touched: a win with a count of 2 does not use up the showing that a
  // count of 3 allows.
  if (!wouldHelp) return false;
  // Separate flags, so a showing after a loss does not block the one after a win.
  const flag = hasWon
    ? LocalStorageEnum.POP_MAGIC_CARD_HONG_ZHONG_VIDEO
    : LocalStorageEnum.POP_MAGIC_CARD_LOSE;
  // Read before the write below, or the answer would always be false. Asking counts as showing: a
  // second call with the same flag returns false, so call this only when ready to open the dialog.
  const wasShown = read(flag) !== 0;
  sdk.setStorageSync(flag, 1);
  return !wasShown;
}
