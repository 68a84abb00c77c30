import type { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import { Component, type Prefab, type Vec3, vec3 } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { Card } from '../../cards/Card';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import { addView, showEach } from '../showEach';

const COLUMNS = 9;
const PITCH = { x: 2.8, z: 3.6 };

/**
 * The discards of one seat. A new one does not appear by itself: the seat's hand throws it onto its place, and the
 * pond shows it once the hand has set it down.
 */
export class PlayedCards extends Component {
  static override readonly nodeType = Node3D;

  // Linked by the scene.
  mjPrefab!: Prefab<Card>;

  seat: SeatDataWrapper | null = null;
  /** The seat has discarded last. */
  isLastSeat = false;
  /** The discard that others may claim. */
  lastPlayCard = 0;
  /** The discards that lie here. */
  preCards: readonly number[] = [];
  /** Those of the last record; null while there was none to follow. */
  curCards: readonly number[] | null = null;
  readonly cardList: Card[] = [];

  bindData(seat: SeatDataWrapper, isLastSeat: boolean, lastCard: number): void {
    const cards = seat.playedCards;
    // Counts also for a discard that is still in the air: the round may have gone on before it comes down.
    this.isLastSeat = isLastSeat;
    this.lastPlayCard = lastCard;
    if (cards.join() === this.curCards?.join()) return;
    this.seat = seat;
    this.curCards = cards;
    if (isLastSeat && lastCard > 0 && cards.length === this.preCards.length + 1) this.#throwLast(seat);
    else this.refresh();
  }

  /** A hand has set its tile down. */
  placeCard(direction: DirectionEnum): void {
    if (this.seat?.dir === direction) this.refresh();
  }

  refresh(): void {
    if (!this.seat) {
      LogUtil.error('[play cards] none of seat!!');
      return;
    }
    const cards = [...this.seat.playedCards];
    showEach(
      this.cardList,
      cards,
      () => addView(this.mjPrefab, Card, this.node),
      (card, tile, i) => {
        card.bindData(tile);
        card.node.position = this.getPos(i);
      },
    );
    this.preCards = cards;
    if (!this.isLastSeat) return;
    const last = this.lastPlayCard > 0 ? this.cardList[cards.length - 1] : undefined;
    appContext.listenerMgr.trigger(GameListenerEnum.UPDATE_LAST_CARD_ARROW, last?.node.worldPosition);
  }

  /** Nobody sits here. Whoever does next is laid out anew, even with the same discards. */
  hideAll(): void {
    for (const card of this.cardList) card.setActive(false);
    this.curCards = null;
  }

  /** Where a discard lies: rows of nine, the first one nearest to the table's middle. */
  getPos(index: number): Vec3 {
    return vec3(
      PITCH.x * (index % COLUMNS) + PITCH.x / 2,
      0,
      PITCH.z * Math.floor(index / COLUMNS) + PITCH.z / 2,
    );
  }

  handleShowChoosen(code: number): void {
    for (const card of this.cardList) card.refreshHighLight(code);
  }

  #throwLast({ dir, playedCards }: SeatDataWrapper): void {
    const index = playedCards.length - 1;
    const place = (this.node as Node3D).body.toWorld(this.getPos(index));
    appContext.listenerMgr.trigger(GameListenerEnum.HAND_PLAY_CARD, place, dir, playedCards[index]);
  }
}
