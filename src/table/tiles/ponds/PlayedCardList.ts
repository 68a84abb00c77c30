/*
 * Hands each round's record to the four ponds, telling each whether its seat was the last to
 * discard, and passes on two events: a raised tile and a tile set down by a hand. Ponds of empty
 * seats are hidden.
 */
import type { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableView } from '../../GameLogic';
import { SeatViews } from '../SeatViews';
import type { PlayedCards } from './PlayedCards';

/** The discards of all seats. */
export class PlayedCardList extends SeatViews<PlayedCards> implements TableView {
  override onEnable(): void {
    const { listenerMgr } = appContext;
    listenerMgr.add(GameListenerEnum.CHOOSE_CARD, this, this.handleShowChoosen);
    listenerMgr.add(GameListenerEnum.HAND_PLACE_CARD, this, this.placeCard);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  bindData(round: GameDataWrapper): void {
    const { lastSeat, lastCard } = round;
    this.seat(round, (pond, seat) => {
      if (seat) pond.bindData(seat, seat.num === lastSeat, lastCard);
      else pond.hideAll();
    });
    // With no last seat, no pond will move the arrow, so it is sent away here: the event without a
    // place parks it.
    if (!(lastSeat > 0)) appContext.listenerMgr.trigger(GameListenerEnum.UPDATE_LAST_CARD_ARROW);
  }

  /** Marks all discards of the kind that the player has raised; −1 for none. */
  handleShowChoosen(code: number): void {
    for (const pond of this.views) pond.handleShowChoosen(code);
  }

  placeCard(direction: DirectionEnum): void {
    for (const pond of this.views) pond.placeCard(direction);
  }
}
