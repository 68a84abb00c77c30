import type { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { dragonsOf } from '../../../core/enums/GameModeEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { Component, host, type Node, type Prefab } from '../../../engine';
import type { Card } from '../../cards/Card';
import { takeCard } from '../../cards/takeCard';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableView } from '../../GameLogic';
import { drawOrder, startSide } from './drawOrder';

const SIDE = 28;
/** The side before the player also takes the red dragons. */
const BOTTOM_WITHOUT_DRAGONS = 24;

const PITCH = 2.8;
const LAYER = 1.8;

/** Tiles that leave the wall with each step of the deal. */
const dealSteps = [4, 4, 4, 4, 4, 4, 4, 4, 5, 5, 5, 5, 1];
const STEP_MS = 120;

/**
 * The wall. Its tiles are taken once for each table; from then on they are only put in the order in which they are
 * drawn, and hidden from its beginning.
 */
export class MoPaiCards extends Component implements TableView {
  // Linked by the scene.
  upCardParents!: Node;
  bottomCardParents!: Node;
  leftCardParents!: Node;
  rightCardParents!: Node;
  cardPrefab!: Prefab<Card>;

  upCards: Node[] = [];
  bottomCards: Node[] = [];
  leftCards: Node[] = [];
  rightCards: Node[] = [];
  /** All tiles, the next to be drawn first. Empty while the pool has them. */
  refreshCardList: Node[] = [];
  /** The size of the wall before the deal. */
  keepLeftCount = 0;

  #deals = 0;
  #isGivenBack = false;

  override onEnable(): void {
    appContext.listenerMgr.add(GameListenerEnum.RECOVERY_CARD_POOL, this, this.putCardPool);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  bindData(round: GameDataWrapper): void {
    if (this.refreshCardList.length === 0) {
      // Whoever has left the room needs no wall; whoever was refused to leave goes on playing.
      if (this.#isGivenBack && round.seats.length === 0) return;
      this.createCards();
    }
    const { state, cardLeft } = round;
    this.#setOrder(round);
    if (state === ServerGameState.DICE) this.keepLeftCount = cardLeft;
    // A deal that is still being counted has been overtaken.
    this.#deals++;
    if (state === ServerGameState.FA_PAI) this.#countDown(cardLeft);
    else this.refreshCard(cardLeft);
  }

  createCards(): void {
    const bottom = BOTTOM_WITHOUT_DRAGONS + dragonsOf(gameContext.gameDataHelper.getPlayMode());
    this.upCards = this.#createSide(this.upCardParents, SIDE);
    this.bottomCards = this.#createSide(this.bottomCardParents, bottom);
    this.leftCards = this.#createSide(this.leftCardParents, SIDE);
    this.rightCards = this.#createSide(this.rightCardParents, SIDE);
    this.refreshCardList = [...this.bottomCards, ...this.rightCards, ...this.upCards, ...this.leftCards];
    this.#isGivenBack = false;
  }

  /** Puts the tiles in the order of the draw, which starts at a side and leaves out its first stacks. */
  conbinList(side: DirectionEnum, low: number): void {
    const { bottomCards, leftCards, upCards, rightCards } = this;
    this.refreshCardList = drawOrder([bottomCards, leftCards, upCards, rightCards], side, low);
  }

  /** Shows so many tiles. */
  refreshCard(left: number): void {
    const drawn = this.refreshCardList.length - left;
    this.refreshCardList.forEach((node, i) => {
      node.active = i >= drawn;
    });
  }

  /** The player leaves the room. */
  putCardPool(): void {
    for (const node of this.refreshCardList) appContext.cardPool.putHandCardPool(node);
    this.refreshCardList = [];
    this.#isGivenBack = true;
  }

  /** Stacks of two, from the owner's right to the left, the upper tile first. */
  #createSide(parent: Node, count: number): Node[] {
    const first = (PITCH * Math.floor(count / 2)) / 2 - PITCH / 2;
    return Array.from({ length: count }, (_, i) => {
      const card = takeCard(this.cardPrefab);
      card.refreshMaterial();
      card.node.position = { x: first - PITCH * Math.floor(i / 2), y: i % 2 === 0 ? LAYER : 0 };
      card.node.eulerAngles = { x: 180, y: 180 };
      return parent.addChild(card.node);
    });
  }

  #setOrder({ dice, seats }: GameDataWrapper): void {
    const banker = seats.find(({ isBanker }) => isBanker)?.dir;
    const own = seats.find(({ isMine }) => isMine)?.dir;
    if (!banker || !own) return;
    const [one, two] = dice.length === 2 ? dice : [0, 0];
    this.conbinList(startSide(one + two, banker, own), Math.min(one, two));
  }

  #countDown(left: number): void {
    const deal = this.#deals;
    const dealt = dealSteps.reduce((sum, taken) => sum + taken);
    // Whoever joins in the middle of the deal has not seen the wall before it.
    let shown = this.keepLeftCount || left + dealt;
    dealSteps.forEach((taken, step) => {
      shown -= taken;
      const count = shown;
      if (step === 0) this.refreshCard(count);
      else host.setTimer(() => deal === this.#deals && this.refreshCard(count), step * STEP_MS);
    });
  }
}
