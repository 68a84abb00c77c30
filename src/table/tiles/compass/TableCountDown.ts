import { AudioNameEnum } from '../../../core/enums/AudioNameEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import type { SexEnum } from '../../../core/enums/SexEnum';
import { Component } from '../../../engine';
import type { Mesh, Texture } from '../../../engine/3d';
import { serverTime } from '../../../net/serverTime';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableView } from '../../GameLogic';

/** Seconds left when a player who has not discarded yet is heard thinking. */
const HURRY = 5;

/** The seconds that are left to decide, in the middle of the compass. */
export class TableCountDown extends Component implements TableView {
  // Linked by the scene.
  renderer!: Mesh;
  /** Entry n − 1 shows the number n. */
  frameGroup: readonly Texture[] = [];

  count = 0;

  #deadline = 0;
  #isDiscard = false;
  #seat = 0;

  bindData({ state, curSeat, countdown, sentAt }: GameDataWrapper): void {
    const isShown = state >= ServerGameState.HUAN_SAN_ZHANG && state < ServerGameState.ROUND_END;
    if (!isShown) {
      this.renderer.node.active = false;
      this.count = 0;
      return;
    }
    // After the discard the seconds run on until the next turn, but nobody thinks.
    this.#isDiscard = state === ServerGameState.CHU_PAI && countdown > 0;
    this.#seat = curSeat;
    if (!(countdown > 0)) return;
    // Until the first turn there is only the number of the last round.
    this.renderer.node.active = true;
    this.#deadline = sentAt + 1000 * countdown;
    this.#show(this.#secondsLeft);
  }

  override update(): void {
    if (this.count <= 0) return;
    const left = this.#secondsLeft;
    if (left >= this.count) return;
    if (this.#isDiscard && left === HURRY && this.count === HURRY + 1) this.#think();
    this.#show(left);
  }

  /** By the clock, as the server counts: frames may be slow, and a hidden page has none. */
  get #secondsLeft(): number {
    return Math.max(0, Math.ceil((this.#deadline - serverTime()) / 1000));
  }

  /** There is no picture for 0: the 1 stays. */
  #show(count: number): void {
    this.count = count;
    const { material } = this.renderer;
    const digits = this.frameGroup[Math.max(count, 1) - 1];
    if (material && digits) material.mainTexture = digits;
  }

  #think(): void {
    const user = gameContext.gameDataHelper.getUserByNum(this.#seat);
    appContext.audioManager.playAudioEffect(AudioNameEnum.LET_ME_THINK, user?.sex as SexEnum | undefined);
  }
}
