import { AnimationState } from '../../core/enums/AnimationState';
import { GameListenerEnum } from '../../core/enums/GameListenerEnum';
import { InputListenerEnum } from '../../core/enums/InputListenerEnum';
import { ServerGameState } from '../../core/enums/ServerGameState';
import { LogUtil } from '../../core/log/LogUtil';
import { Component, input, instantiate, type Node, type Touch2D, type Vec2 } from '../../engine';
import { type Camera, Node3D, raycast } from '../../engine/3d';
import { tileSize } from '../models/tile';
import { MineHandCard } from './MineHandCard';
import { PITCH } from './slots';

/** Pixels that a finger may wander before its tap becomes a drag. */
const TAP = 30;
/** A tile let go above this line is played. */
const RELEASE_LINE = -5;
/** Dragged tiles are in front of the hand. */
const DRAG_Z = -3;
const DRAG_SCALE = 0.8;

/** Lets the player touch the own tiles: a tap picks one, a drag takes a copy of it along. */
export class MineCardRaycast extends Component {
  static override readonly nodeType = Node3D;

  /** Sees the own hand. */
  cam: Camera | null = null;

  /** The tile under the finger. */
  touchCard: Node | null = null;
  /** What that tile was when the finger came down: the hand may be sorted anew under it. */
  #taken = 0;
  /** The copy that follows the finger. */
  dragCard: Node | null = null;

  override onEnable(): void {
    input.on('start', this.onTouchStart, this);
    input.on('move', this.onTouchMove, this);
    input.on('end', this.onTouchEnd, this);
    input.on('cancel', this.#letGo, this);
    appContext.listenerMgr.add(
      GameListenerEnum.CLICK_TING_CARD_BACKGROUND,
      this,
      this.addTingUiBackgroundClick,
    );
  }

  override onDisable(): void {
    input.off('start', this.onTouchStart, this);
    input.off('move', this.onTouchMove, this);
    input.off('end', this.onTouchEnd, this);
    input.off('cancel', this.#letGo, this);
    appContext.listenerMgr.removeAll(this);
    this.#letGo();
  }

  override update(): void {
    // A tile must not hang over the table once the hand lies open there.
    if (this.dragCard && !gameContext.mineHandCards.container.active) this.#letGo();
  }

  onTouchStart({ location }: Touch2D): void {
    // A touch that closes the list of waits may come while another finger drags a tile.
    this.#letGo();
    if (!this.cam) return;
    this.touchCard = tileAt(this.cam, location);
    this.#taken = this.touchCard?.getComponent(MineHandCard)?.value ?? 0;
    if (!this.touchCard && isPlaying()) appContext.listenerMgr.trigger(InputListenerEnum.RESET_ALL_CARD);
  }

  onTouchMove({ location, startLocation }: Touch2D): void {
    if (!this.cam || !isPlaying()) return;
    const way = Math.hypot(location.x - startLocation.x, location.y - startLocation.y);
    if (!this.dragCard && way > TAP) this.dragCard = this.#copy(this.#find());
    if (this.dragCard) this.dragCard.position = { ...this.cam.toWorld(location.x, location.y, 0), z: DRAG_Z };
  }

  onTouchEnd({ begun, lifted }: Touch2D): void {
    const isDrag = this.dragCard !== null;
    const card = this.#find();
    const isPlayed = isDrag && (this.dragCard?.y ?? 0) > RELEASE_LINE;
    // A drag that the replacement of flowers interrupts has to end as well, or it would catch the next tap.
    this.#letGo();
    if (!card || isHeld()) return;
    const { listenerMgr } = appContext;
    if (!isDrag) listenerMgr.trigger(InputListenerEnum.CLICK_CARD, card, begun);
    else if (isPlayed) listenerMgr.trigger(InputListenerEnum.PLAY_CARD, card, lifted, begun);
  }

  /** The list of waits covered the hand; the touch that closed it may be meant for a tile. */
  addTingUiBackgroundClick(touch: Touch2D): void {
    if (this.cam) this.onTouchStart(touch);
    else LogUtil.log('the own hand has no camera');
  }

  /** Where the touched tile is by now, if the hand still has it. */
  #find(): MineHandCard | undefined {
    const touched = this.touchCard?.getComponent(MineHandCard);
    if (!touched) return undefined;
    const cards = [touched, ...gameContext.mineHandCards.cardList];
    return cards.find(({ node, value }) => node.active && value === this.#taken);
  }

  #copy(card: MineHandCard | undefined): Node | null {
    const copy = card ? instantiate(card.node) : null;
    if (!copy) return null;
    copy.scale = DRAG_SCALE;
    return this.node.addChild(copy);
  }

  #letGo(): void {
    this.touchCard = null;
    this.dragCard?.destroy();
    this.dragCard = null;
  }
}

/** The own flowers are being replaced. */
const isHeld = (): boolean => gameContext.animationStateMgr.animationState === AnimationState.BU_HUA;

const isPlaying = (): boolean => gameContext.gameDataHelper.getGameState() > ServerGameState.DING_QUE;

/**
 * The tile under the finger, else the nearest of the row, in which a raised one keeps its place. The row reaches down to
 * the screen's edge, and a little beyond its ends.
 */
function tileAt(cam: Camera, { x, y }: Vec2): Node | null {
  const hit = raycast(cam.ray(x, y));
  if (hit) return hit.node.parent;
  let nearest: Node | null = null;
  let reach = PITCH;
  for (const { node, initPos } of gameContext.mineHandCards.cardList) {
    const point = node.body.worldToParent(cam.toWorld(x, y, 0));
    const away = Math.abs(point.x - initPos.x);
    if (!node.activeInHierarchy || away >= reach || point.y > tileSize.length / 2) continue;
    nearest = node;
    reach = away;
  }
  return nearest;
}
