import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { Component, type Node } from '../../engine';
import { ask } from '../../net/ask';
import type { HallCmd } from '../../net/messages';
import { stored } from '../../net/store';

/** Newcomers have a check-in of their own for seven days; everybody else the ordinary one. */
export class HallCheckInButton extends Component {
  newCheckIn: Node | null = null;
  checkIn: Node | null = null;

  override start(): void {
    const extra = stored<HallCmd.HallLoginExtraData>(DataEnum.HALL_LOGIN_EXTRA_DATA);
    const isNewcomer = extra?.hasNewcomersLimitLuxuryGift ?? false;
    if (this.newCheckIn) this.newCheckIn.active = isNewcomer;
    if (this.checkIn) this.checkIn.active = !isNewcomer;
  }

  clickBtn(): void {
    const view = appContext.configMgr.getRemoteGameConfigData()?.newComerCheckInSwitch
      ? UIEnum.NEW_NEW_COMERS_LIMIT_LUXURY_GIFT_DIALOG
      : UIEnum.NEW_COMERS_LIMIT_LUXURY_GIFT_DIALOG;
    const request = appContext.cmdBuilder.createGetNewcomersLimitLuxuryGiftData();
    ask(request, DataEnum.GET_NEW_COMERS_LIMIT_LUXURY_GIFT_DATA_RESULT, (days) => open(view, [days]));
  }
}
