/*
 * Decides whether a newcomer's gift is due and pops up one of two dialogs for it. The gift comes
 * from the stored hall login data, the on/off switch and the choice of dialog from the remote
 * config.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { popUp } from '../../core/ui/popUp';
import type { HallCmd } from '../../net/messages';
import { stored } from '../../net/store';

export const welcomeGiftView = () =>
  appContext.configMgr.getRemoteGameConfigData()?.newComerGiftTextureSwitch
    ? UIEnum.NEW_NEW_COMER_GIFT_DIALOG
    : UIEnum.NEW_COMER_GIFT_DIALOG;

/** Greets a player for whom the hall login holds a gift. False when there is none. */
export function showWelcomeGift(): boolean {
  const isOn = appContext.configMgr.getRemoteGameConfigData()?.newComerGiftSwitch;
  const gift = stored<HallCmd.HallLoginExtraData>(DataEnum.HALL_LOGIN_EXTRA_DATA)?.newUserLuxuryGiftData;
  // A config that is not there counts as switched off. A gift without props is refused too, so the
  // dialog never opens empty.
  if (!isOn || !gift?.canAbleAcqNewUserAwards || gift.props.length === 0) return false;
  popUp(welcomeGiftView(), [gift.props], () => {});
  return true;
}
