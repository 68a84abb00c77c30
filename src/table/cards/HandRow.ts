import { InputListenerEnum } from '../../core/enums/InputListenerEnum';
import type { Node, Prefab } from '../../engine';
import type { RoomCmd } from '../../net/messages';
import type { MineHandCard } from './MineHandCard';
import { DRAWN, SLOTS, slotPlace } from './slots';
import { takeMineCard } from './takeCard';

/** What the tiles of the hand show beside their faces. */
export interface HandHints {
  /** The discards that leave the hand ready, and what it then waits for. */
  choices: readonly RoomCmd.TingData[];
  /** A raised tile opens the list of what its discard waits for. */
  opensList: boolean;
  /** A hand that has won is not changed any more. */
  isHu: boolean;
}

/** The fourteen places of the own hand and the tiles in them. */
export class HandRow {
  /** From the left; the last is the place of a drawn tile. Empty while the pool has the tiles. */
  cards: MineHandCard[] = [];

  take(prefab: Prefab<MineHandCard>, parent: Node): void {
    this.cards = Array.from({ length: SLOTS }, (_, i) => {
      const card = takeMineCard(prefab);
      card.initPos = slotPlace(i);
      card.node.position = card.initPos;
      card.setActive(false);
      parent.addChild(card.node);
      return card;
    });
  }

  giveBack(): void {
    for (const { node } of this.cards) appContext.cardPool.putMineHandCardPool(node);
    this.cards = [];
  }

  /**
   * Fills the places from the right. Only a hand with a tile too many uses the last one; `arrives` is called for
   * the tile in it.
   */
  layOut(hand: readonly number[], hints: HandHints, arrives?: (card: MineHandCard) => void): void {
    const { gameDataHelper } = gameContext;
    const [big, many] = gameDataHelper.getShowTingBigDuo(hints.choices) ?? [[], []];
    const rest = [...hand];
    const hasDrawn = hasToDiscard(hand);
    for (let i = this.cards.length - 1; i >= 0; i--) {
      const card = this.cards[i];
      const tile = i === DRAWN && !hasDrawn ? undefined : rest.pop();
      card.setActive(tile !== undefined);
      if (tile === undefined) {
        card.select = false;
        continue;
      }
      const choice = choiceFor(tile, hints.choices);
      card.bindData2(tile, false, choice, hints.isHu, big, many);
      if (i === DRAWN) arrives?.(card);
      if (card.select && choice && hints.opensList) showTing(choice.tingCard);
    }
  }
}

/** A hand of 3n + 2 tiles has one too many; one of 3n + 1 waits. */
export const hasToDiscard = (hand: ArrayLike<number>): boolean => hand.length % 3 === 2;

/** Opens the list of waits; closes it when there are none. */
export function showTing(waits?: readonly RoomCmd.TingCard[]): void {
  appContext.listenerMgr.trigger(InputListenerEnum.SHOW_TING, waits);
}

/** Nothing for a discard after which the hand could only win in a way that the player lacks flowers for. */
function choiceFor(tile: number, choices: readonly RoomCmd.TingData[]): RoomCmd.TingData | null {
  const { gameDataHelper } = gameContext;
  const choice = choices.find(({ discardCard }) => discardCard === tile);
  if (!choice || (gameDataHelper.isOnlyPingHu(choice) && !gameDataHelper.isShowPingHu())) return null;
  return choice;
}
