/*
 * Asks the player for the void suit and sends the answer. Round records reach updateSelf, which
 * shows or hides the buttons and hands the seat's recommended suit to the subclass; a press goes
 * through choose to the network. Here a press hides nothing by itself: the buttons go when a later
 * record carries the chosen suit.
 */
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { Component, type Node } from '../../../engine';
import { CardTypeEnum } from '../../../rules/enums/CardTypeEnum';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import { shownSuits, suitNames } from './suits';

/** A button for each suit, until the player has named the one to do without. */
export abstract class VoidSuitChoice extends Component {
  // Linked by the prefab: the light of each button, in the order of `shownSuits`.
  suitAnims: Node[] = [];

  updateSelf(round: GameDataWrapper | null): void {
    if (!round) return;
    const seat = round.seats.find(({ isMine }) => isMine);
    if (round.state !== ServerGameState.DING_QUE || !seat) {
      this.hide();
      return;
    }
    // Any queType outside the three suits counts as not chosen yet, so the buttons stay.
    if (shownSuits.includes(seat.queType)) this.hide();
    else this.show();
    this.recommend(seat.recommendQueType);
  }

  show(): void {
    this.node.active = true;
  }

  hide(): void {
    this.node.active = false;
  }

  clickWan(): void {
    this.choose(CardTypeEnum.WAN);
  }

  clickTiao(): void {
    this.choose(CardTypeEnum.TIAO);
  }

  clicktong(): void {
    this.choose(CardTypeEnum.TONG);
  }

  protected abstract recommend(suit: number): void;

  protected choose(suit: CardTypeEnum): void {
    const { statisticsMgr, networkManager, cmdBuilder } = appContext;
    statisticsMgr.newUserEvent(`对局_定缺_点击${suitNames[suit]}`);
    networkManager.send(cmdBuilder.createDingQue(suit));
  }

  protected animOf(suit: number): Node | undefined {
    // An unknown suit gives index -1, and reading that yields undefined.
    return this.suitAnims[shownSuits.indexOf(suit)];
  }
}
