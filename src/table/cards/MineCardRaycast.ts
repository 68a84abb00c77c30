import { AnimationState } from '../../core/enums/AnimationState';
import { GameListenerEnum } from '../../core/enums/GameListenerEnum';
import { InputListenerEnum } from '../../core/enums/InputListenerEnum';
import { ServerGameState } from '../../core/enums/ServerGameState';
import { LogUtil } from '../../core/log/LogUtil';
import { Component, input, instantiate, type Node, type Touch2D } from '../../engine';
import { type Camera, Node3D, raycast } from '../../engine/3d';
import { MineHandCard } from './MineHandCard';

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
  /** The copy that follows the finger. */
  dragCard: Node | null = null;

  /** The tile that the copy shows. */
  #dragged = 0;

  override onEnable(): void {
    input.on('start', this.onTouchStart, this);
    input.on('move', this.onTouchMove, this);
    input.on('end', this.onTouchEnd, this);
    input.on('cancel', this.onTouchEnd, this);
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
    input.off('cancel', this.onTouchEnd, this);
    appContext.listenerMgr.removeAll(this);
    this.#letGo();
  }

  onTouchStart({ location }: Touch2D): void {
    if (!this.cam || isHeld()) return;
    const hit = raycast(this.cam.ray(location.x, location.y));
    if (hit) this.touchCard = hit.node.parent;
    else if (isPlaying()) appContext.listenerMgr.trigger(InputListenerEnum.RESET_ALL_CARD);
  }

  onTouchMove({ location, startLocation }: Touch2D): void {
    if (!this.cam || isHeld() || !isPlaying()) return;
    const way = Math.hypot(location.x - startLocation.x, location.y - startLocation.y);
    if (!this.dragCard && this.touchCard && way > TAP) this.dragCard = this.#copy(this.touchCard);
    if (this.dragCard) this.dragCard.position = { ...this.cam.toWorld(location.x, location.y, 0), z: DRAG_Z };
  }

  /** Also for a touch that was taken away. */
  onTouchEnd(): void {
    const isDrag = this.dragCard !== null;
    const touched = this.touchCard?.getComponent(MineHandCard);
    const card = touched && isDrag ? this.#findDragged(touched) : touched;
    const isPlayed = isDrag && (this.dragCard?.y ?? 0) > RELEASE_LINE;
    // A drag that the replacement of flowers interrupts has to end as well, or it would catch the next tap.
    this.#letGo();
    if (!card || isHeld()) return;
    if (!isDrag) appContext.listenerMgr.trigger(InputListenerEnum.CLICK_CARD, card);
    else if (isPlayed) appContext.listenerMgr.trigger(InputListenerEnum.PLAY_CARD, card);
  }

  /** The list of waits covered the hand; the touch that closed it may be meant for a tile. */
  addTingUiBackgroundClick(touch: Touch2D): void {
    if (this.cam) this.onTouchStart(touch);
    else LogUtil.log('the own hand has no camera');
  }

  /** The hand may have changed during the drag, and another tile may stand where this one was taken from. */
  #findDragged(touched: MineHandCard): MineHandCard | undefined {
    const cards = [touched, ...gameContext.mineHandCards.cardList];
    return cards.find(({ node, value }) => node.active && value === this.#dragged);
  }

  #copy(card: Node): Node | null {
    this.#dragged = card.getComponent(MineHandCard)?.value ?? 0;
    const copy = instantiate(card);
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
