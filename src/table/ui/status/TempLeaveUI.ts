/*
 * Shows its node while the player's own seat is marked tempLeave in an unfinished round. The
 * button merely sends a request; the cover goes with a later record that clears the mark.
 */
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { Component } from '../../../engine';
import type { GameDataWrapper } from '../../data/GameDataWrapper';

/** Covers the hand while the server plays for the player. */
export class TempLeaveUI extends Component {
  updateSelf(round: GameDataWrapper | null): void {
    const isOver = !round || round.state >= ServerGameState.ROUND_END;
    this.node.active = !isOver && round.seats.some(({ isMine, tempLeave }) => isMine && tempLeave);
  }

  clickCancelTempLeave(): void {
    appContext.networkManager.send(appContext.cmdBuilder.createCancelTempLeave());
  }
}
