import { AnimationState } from '../../../core/enums/AnimationState';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { Component, type Node, type Prefab, stopTweens, type Vec3, vec3 } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import type { Card } from '../../cards/Card';
import { takeCard } from '../../cards/takeCard';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import { DRAWN, SLOTS, slotPlace, slotTiles } from './handSlots';

const UPRIGHT = { x: 90, y: 0, z: 0 };
/** The middle of an upright tile, above that of a lying one. */
const STANDING = 0.9;

/** How long one replaced flower is on show. */
const FLOWER_SECONDS = 0.6;

/**
 * The tiles of a seat, upright, their faces to their owner. While the seat replaces flowers, its row shows nothing but
 * that; what comes in the meantime is laid out afterwards.
 */
export class OtherHandCards extends Component {
  static override readonly nodeType = Node3D;

  // Linked by the scene.
  handCardParent!: Node;
  cardPrefab!: Prefab<Card>;

  /** From the owner's left. Empty while the pool has the tiles. */
  handCards: Card[] = [];
  /** The tiles show their faces. */
  isShowCard = false;
  /** What waits for the end of a flower replacement. */
  newestCardData: SeatDataWrapper | null = null;

  #isReplacing = false;
  /** Of the models within their tiles. */
  #anchor: Vec3 = vec3();

  override onEnable(): void {
    appContext.listenerMgr.add(GameListenerEnum.RECOVERY_CARD_POOL, this, this.putCardPool);
  }

  override start(): void {
    this.#takeCards();
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
    this.#endFlowers();
  }

  bindData(seat: SeatDataWrapper | undefined, showsFaces = false, isCurrent = false): void {
    this.isShowCard = showsFaces;
    // The player was about to leave, and is still here.
    if (seat && this.handCards.length === 0) this.#takeCards();
    this.refresh(seat, isCurrent);
  }

  refresh(seat: SeatDataWrapper | undefined, animate = false, noShake = false): void {
    this.newestCardData = null;
    const { animationStateMgr, gameDataHelper } = gameContext;
    const state = gameDataHelper.getGameState();
    // A round that has ended waits for no replacement.
    if (state >= ServerGameState.ROUND_END) animationStateMgr.stopAnimation(AnimationState.OTHER_BU_HUA);
    const isHeld = animationStateMgr.animationState === AnimationState.OTHER_BU_HUA;
    if (!isHeld || !animate) this.#endFlowers();
    if (!seat || state === ServerGameState.FA_PAI) {
      // The deal brings the tiles out one by one.
      for (const card of this.handCards) card.setActive(false);
    } else if (animate && replacesFlowers(seat)) {
      this.#replaceFlowers(seat);
    } else if (isHeld) {
      this.newestCardData = seat;
    } else {
      this.#layOut(seat, animate && !noShake && state < ServerGameState.ROUND_END);
    }
  }

  /** Moves the models within their tiles, and the row against it: the tiles are seen where they were. */
  setCardAnchor(anchor: Vec3): void {
    const { x, y, z } = anchor;
    this.#anchor = anchor;
    for (const card of this.handCards) card.setModelAnchor(anchor);
    // An upright tile's own z points down.
    this.handCardParent.position = { x: -x, y: STANDING + z, z: -y };
  }

  /** The player leaves the room. */
  putCardPool(): void {
    this.#endFlowers();
    gameContext.animationStateMgr.stopAnimation(AnimationState.OTHER_BU_HUA);
    for (const { node } of this.handCards) appContext.cardPool.putHandCardPool(node);
    this.handCards = [];
  }

  #takeCards(): void {
    this.handCards = Array.from({ length: SLOTS }, (_, i) => {
      const card = takeCard(this.cardPrefab);
      card.refreshMaterial();
      card.node.position = slotPlace(i);
      card.node.eulerAngles = UPRIGHT;
      card.setModelAnchor(this.#anchor);
      card.setActive(false);
      this.handCardParent.addChild(card.node);
      return card;
    });
  }

  #layOut(seat: SeatDataWrapper, lands: boolean): void {
    slotTiles(seat).forEach((tile, i) => {
      const card = this.handCards[i];
      // Of an open hand nothing is shown but what is known.
      card.setActive(tile !== undefined && !(this.isShowCard && tile === 0));
      if (!card.node.active) return;
      card.bindData(this.isShowCard ? (tile ?? 0) : 0);
      if (i === DRAWN && lands && !seat.isHu) card.playShakeAnim();
      else card.node.eulerAngles = UPRIGHT;
    });
  }

  /** Each replaced flower comes in as a drawn tile and joins the seat's flowers; the tile that stays comes last. */
  #replaceFlowers({ dir, buHua, flowers, isHu }: SeatDataWrapper): void {
    const { listenerMgr } = appContext;
    const drawn = this.handCards[DRAWN];
    const land = (shown: readonly number[]) => {
      const show = () => listenerMgr.trigger(GameListenerEnum.HUA_CARD_SHOW_LIST, [shown, dir]);
      drawn.playShakeAnim(show, this, isHu);
    };
    const earlier = flowers.slice(0, Math.max(flowers.length - buHua.length, 0));

    this.#endFlowers();
    this.#isReplacing = true;
    drawn.setActive(true);
    buHua.forEach((_, i) => {
      this.scheduleOnce(() => {
        listenerMgr.trigger(GameListenerEnum.PLAY_GAME_2D_EFFECT, TableEffectTypeEnum.BU_HUA, dir);
        land([...earlier, ...buHua.slice(0, i + 1)]);
      }, i * FLOWER_SECONDS);
    });
    this.scheduleOnce(() => land(flowers), buHua.length * FLOWER_SECONDS);
    this.scheduleOnce(() => this.#goOn(), (buHua.length + 2) * FLOWER_SECONDS);
  }

  /** All flowers have been shown: what has come in the meantime is next. */
  #goOn(): void {
    const waiting = this.newestCardData;
    this.#isReplacing = false;
    gameContext.animationStateMgr.stopAnimation(AnimationState.OTHER_BU_HUA);
    if (waiting) this.refresh(waiting, true, true);
  }

  /** The round has gone on without waiting for the flowers. */
  #endFlowers(): void {
    if (!this.#isReplacing) return;
    this.#isReplacing = false;
    this.unscheduleAll();
    const { node } = this.handCards[DRAWN];
    stopTweens(node);
    node.position = slotPlace(DRAWN);
    node.eulerAngles = UPRIGHT;
  }
}

/** The own hand plays its flowers by itself, and the deal shows those that were dealt. */
const replacesFlowers = ({ dir, buHua, firstCard }: SeatDataWrapper): boolean =>
  dir !== DirectionEnum.BOTTOM && buHua.length > 0 && firstCard.length === 0;
