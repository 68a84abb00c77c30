import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import { uiHelper } from '../../core/ui/uiHelper';
import { Component } from '../../engine';
import type { GameDataWrapper } from '../../table/data/GameDataWrapper';
import { isOwnSeatState, showSmallSettlement } from '../revive/giveUp/giveUp';

const { GIVE_UP, WAIT_RECHARGE } = SeatStateEnum;

/**
 * Keeps the small settlement to who is out of a round that goes on. The server gives up for a player whose time has
 * run out, when no dialog may be open that would lead on. And a payment may bring back one who seemed to be out.
 */
export class SmallSettlementOpener extends Component {
  #rounds!: News<GameDataWrapper>;
  #logins!: News<unknown>;
  #wasOut = false;
  /** One request to close is enough; more would hold up the views that come next. */
  #isClosing = false;

  override onLoad(): void {
    this.#rounds = new News(DataEnum.GAME_DATA_WRAPPER);
    this.#logins = new News(LoginDataKey.ROOM_LOGIN_RESULT);
  }

  override update(): void {
    const isShown = appContext.uiMgr.isDialogShow(uiHelper.smallSettlement);
    // The dialogs that give up show it before the server has agreed.
    const isOutdated = isShown && !isOwnSeatState(GIVE_UP) && !isOwnSeatState(WAIT_RECHARGE);
    if (isOutdated && !this.#isClosing) appContext.uiMgr.hideUI(uiHelper.smallSettlement);
    this.#isClosing = isOutdated;

    // The settlement goes with the request for the next round, which may have been lost with the link.
    if (this.#logins.arrived()) this.#wasOut = false;
    if (!this.#rounds.arrived()) return;
    const isOut = isOwnSeatState(GIVE_UP);
    if (isOut && !this.#wasOut && !isShown) showSmallSettlement();
    this.#wasOut = isOut;
  }
}
