import { type Node, stopTweens, tween, type Vec3, vec3 } from '../../engine';
import type { RoomCmd } from '../../net/messages';
import { Card } from './Card';

/** How high a raised tile stands above the others. */
const RAISED = 1;
/** Units a second at which tiles slide to their place. */
const SPEED = 60;

/** A tile of the own hand. Unturned it stands upright, its face to the player. */
export class MineHandCard extends Card {
  // The marks of a tile whose discard leaves the hand ready: at all, for a big win, for many tiles.
  tingIcon: Node | null = null;
  tingDaIcon: Node | null = null;
  tingDuoIcon: Node | null = null;
  /** The mark of the void suit. */
  queSign: Node | null = null;
  /** Two bodies to choose from. */
  cards: Node[] = [];

  /** What the hand waits for once this tile is discarded. */
  discardTing: RoomCmd.TingData | null = null;
  /** Where the tile rests. */
  initPos: Vec3 = vec3();

  #isRaised = false;

  /** Raised by a tap; another tap discards it. */
  get select(): boolean {
    return this.#isRaised;
  }

  set select(raised: boolean) {
    this.setSelect(raised);
  }

  bindData2(
    code: number,
    gray = false,
    ting: RoomCmd.TingData | null = null,
    isHu = false,
    big: readonly number[] = [],
    many: readonly number[] = [],
  ): void {
    if (code !== this.value) this.select = false;
    this.discardTing = ting;
    this.cards.forEach((body, i) => {
      body.active = i === 0;
    });
    this.bindData(code, gray);
    if (this.queSign) this.queSign.active = false;
    this.refreshTingArrow(isHu, big.includes(code), many.includes(code));
  }

  refreshTingArrow(isHu: boolean, isBig: boolean, isMany: boolean): void {
    const isReady = !isHu && this.discardTing !== null;
    if (this.tingIcon) this.tingIcon.active = isReady;
    if (this.tingDuoIcon) this.tingDuoIcon.active = isReady && isMany;
    if (this.tingDaIcon) this.tingDaIcon.active = isReady && isBig && !isMany;
  }

  setSelect(raised: boolean): void {
    this.#isRaised = raised;
    this.selectAnimation();
  }

  /** A drawn tile comes in from above and settles. */
  playGainAnim(done?: () => void, target?: object): void {
    const { node } = this;
    const { x } = this.initPos;
    stopTweens(node);
    tween(node)
      .set({ position: { x, y: 4, z: 0 }, eulerAngles: { x: 0, y: 0, z: 27 } })
      .to(
        0.3 / gameContext.timeScale,
        { position: { x, y: 0, z: 0 }, eulerAngles: { z: 0 } },
        { easing: 'cubicOut' },
      )
      .call(() => {
        this.selectAnimation();
        if (done && target) done.call(target);
      })
      .start();
  }

  /** Slides along the row to the tile's place. */
  playBack(): void {
    const { node, initPos } = this;
    stopTweens(node);
    tween(node)
      .to(this.#travelTime, { position: initPos }, { easing: 'sineOut' })
      .call(() => this.selectAnimation())
      .start();
  }

  /** Goes to the tile's place over the heads of the others. */
  playJumpBack(): void {
    const { node, initPos } = this;
    const options = { easing: 'sineOut' } as const;
    stopTweens(node);
    tween(node)
      .to(0.2, { position: { y: 5 } }, options)
      .to(this.#travelTime, { position: { x: initPos.x, y: initPos.y + 5 } }, options)
      .to(0.2, { position: initPos }, options)
      .call(() => this.selectAnimation())
      .start();
  }

  /** A dealt tile stands up. */
  playFaPaiAnimation(seconds: number, done?: () => void): void {
    const { node } = this;
    stopTweens(node);
    tween(node)
      .set({ eulerAngles: { x: 90, y: 0, z: 0 } })
      .to(seconds, { eulerAngles: { x: 0 } })
      .call(() => done?.())
      .start();
  }

  /** A tile that came in the swap sinks into the row. */
  playHuanSanZhangAnimation(): void {
    stopTweens(this.node);
    tween(this.node)
      .set({ position: { y: 2 } })
      .to(1, { position: { y: 0 } })
      .call(() => this.selectAnimation())
      .start();
  }

  override reset(): void {
    super.reset();
    this.unscheduleAll();
    this.#isRaised = false;
    this.discardTing = null;
    this.refreshTingArrow(false, false, false);
  }

  get #travelTime(): number {
    return Math.abs(this.node.x - this.initPos.x) / SPEED;
  }

  /** Also at the end of each move: the tile may have been tapped on its way. */
  selectAnimation(): void {
    this.node.y = this.#isRaised ? RAISED : 0;
  }
}
