import { DataEnum } from '../../core/enums/DataEnum';
import type { RoomCmd } from '../messages';
import { storeOwnUser } from '../ownSeat';
import { isOk } from '../ResultCode';
import { store } from '../store';
import { BaseDispatcher } from './BaseDispatcher';
import { replaceSeats } from './replaceSeats';

/** A move of the round: the seats first, then the round, whose view model takes its players from them. */
export class GameCmdResultDiapatcher extends BaseDispatcher<RoomCmd.GameCmdResult> {
  protected override followUp(message: RoomCmd.GameCmdResult): void {
    if (message.result && !isOk(message)) return;
    replaceSeats(message.seat);
    storeOwnUser(message.seat);
    store(DataEnum.GAME_DATA, message.gameData);
  }
}
