import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { JiaoHuanPaiEnum } from '../../../core/enums/JiaoHuanPaiEnum';
import { type Node, stopTweens, tween } from '../../../engine';
import { SeatViews } from '../SeatViews';
import { before, sides } from '../seats';

/** How far from the table's middle the groups lie. */
export const SWAP_DISTANCE = 13;

const TRAVEL_SECONDS = 1.5;
const RESET_SECONDS = 3;
const MEETING_POINT = { x: 0, y: 3, z: 0 };

/** Moves the swapped tiles to their new owners. Its node holds the four groups. */
export class ExchangeCardAnim extends SeatViews<Node> {
  override onEnable(): void {
    appContext.listenerMgr.add(InputListenerEnum.RESET_JIAO_HUAN_CARD, this, this.reset);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  play(direction: number): void {
    if (direction === JiaoHuanPaiEnum.CLOCKWISE) this.#turn(-90);
    else if (direction === JiaoHuanPaiEnum.ANTI_CLOCKWISE) this.#turn(90);
    else if (direction === JiaoHuanPaiEnum.OPPOSITE) this.#cross();
    else this.reset();
    this.scheduleOnce(() => this.reset(), RESET_SECONDS);
  }

  reset(): void {
    stopTweens(this.node);
    this.node.eulerAngles = { x: 0, y: 0, z: 0 };
  }

  #turn(degrees: number): void {
    this.reset();
    tween(this.node)
      .to(TRAVEL_SECONDS, { eulerAngles: { y: degrees } }, { easing: 'cubicOut' })
      .start();
  }

  /** The groups look alike, so one that comes back from the middle seems to be the opposite one. */
  #cross(): void {
    for (const side of sides) {
      const home = before(side, SWAP_DISTANCE);
      stopTweens(this[side.name]);
      tween(this[side.name])
        .set({ position: home })
        .to(TRAVEL_SECONDS / 2, { position: MEETING_POINT })
        .to(TRAVEL_SECONDS / 2, { position: home })
        .start();
    }
  }
}
