import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import { ServerGameState } from '../../core/enums/ServerGameState';
import { Component, frame, host, type Label, type Node, type Sprite } from '../../engine';
import type { Card2D } from '../../table/cards/Card2D';
import type { GameDataWrapper } from '../../table/data/GameDataWrapper';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';
import { suitNames } from '../../table/ui/sichuan/suits';

/**
 * Says what the table waits for while the player has nothing to do. The swap and the void suit are chosen for them,
 * and take half a minute: without a word that would look like a game that hangs.
 */
export class WaitNotice extends Component {
  // Linked by the prefab.
  matching!: Node;
  broke!: Node;
  /** What is being chosen for the player. */
  choice!: Node;
  title!: Label;
  text!: Label;
  tiles!: Node;
  cards: Card2D[] = [];
  suit!: Sprite;
  timeLabel!: Label;
  timeBar!: Sprite;

  #state: ServerGameState = ServerGameState.ERROR;
  #seconds = 0;
  #endTime = 0;
  /** What happens when the time is up. */
  #outcome = '';

  updateSelf({ state, seats, countdown }: GameDataWrapper): void {
    const own = seats.find(({ isMine }) => isMine);
    const isSwap = state === ServerGameState.HUAN_SAN_ZHANG;
    this.matching.active = !own;
    this.broke.active = Boolean(own?.seatState.some(isBroke)) && state < ServerGameState.ROUND_END;
    this.choice.active = Boolean(own) && (isSwap || state === ServerGameState.DING_QUE);
    // Later records of a phase name its whole time again.
    if (state !== this.#state) this.#startClock(state, countdown);
    if (!own || !this.choice.active) return;
    this.tiles.active = isSwap;
    this.suit.node.active = !isSwap;
    if (isSwap) this.#showSwap(own);
    else this.#showVoidSuit(own);
    this.update();
  }

  override update(): void {
    if (!this.choice.active) return;
    const left = Math.max(0, this.#endTime - host.elapsed()) / 1000;
    this.timeBar.fill = left && left / this.#seconds;
    this.timeLabel.string = left > 0 ? `${Math.ceil(left)}秒后${this.#outcome}` : `即将${this.#outcome}`;
  }

  #startClock(state: ServerGameState, seconds: number): void {
    this.#state = state;
    this.#seconds = seconds;
    this.#endTime = host.elapsed() + seconds * 1000;
  }

  #showSwap({ exchangeCards, recommendExchangeCard }: SeatDataWrapper): void {
    const tiles = exchangeCards.length > 0 ? exchangeCards : recommendExchangeCard;
    for (const [i, card] of this.cards.entries()) card.bindData(tiles[i]);
    this.title.string = '换三张';
    this.text.string = '系统已为您选好要换出的三张牌';
    this.#outcome = '交换';
  }

  #showVoidSuit({ queType, recommendQueType }: SeatDataWrapper): void {
    const suit = queType || recommendQueType;
    this.suit.frame = frame(`void/${suit}`);
    this.title.string = '定缺';
    this.text.string = `系统为您定缺${suitNames[suit]}，打光${suitNames[suit]}才能胡`;
    this.#outcome = '开始';
  }
}

const isBroke = (state: number): boolean =>
  state === SeatStateEnum.WAIT_RECHARGE || state === SeatStateEnum.GIVE_UP;
