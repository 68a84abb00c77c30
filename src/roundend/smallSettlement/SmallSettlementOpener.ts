import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import { ServerGameState } from '../../core/enums/ServerGameState';
import { uiHelper } from '../../core/ui/uiHelper';
import { Component } from '../../engine';
import type { GameDataWrapper } from '../../table/data/GameDataWrapper';
import { showSmallSettlement } from '../revive/giveUp/giveUp';

/**
 * The server gives up for a player whose time has run out, and no dialog may be open then that would lead on. So
 * whoever is out of a round that goes on is shown the small settlement.
 */
export class SmallSettlementOpener extends Component {
  #rounds!: News<GameDataWrapper>;
  #logins!: News<unknown>;
  #wasOut = false;

  override onLoad(): void {
    this.#rounds = new News(DataEnum.GAME_DATA_WRAPPER);
    this.#logins = new News(LoginDataKey.ROOM_LOGIN_RESULT);
  }

  override update(): void {
    // The settlement goes with the request for the next round, which may have been lost with the link.
    if (this.#logins.arrived) this.#wasOut = false;
    if (!this.#rounds.arrived) return;
    const round = this.#rounds.value;
    const own = round?.seats.find(({ isMine }) => isMine);
    const isOut = own?.seatState.includes(SeatStateEnum.GIVE_UP) ?? false;
    const isNews = isOut && !this.#wasOut;
    this.#wasOut = isOut;
    const goesOn = round && round.state < ServerGameState.ROUND_END;
    if (isNews && goesOn && !appContext.uiMgr.isDialogShow(uiHelper.smallSettlement)) showSmallSettlement();
  }
}
