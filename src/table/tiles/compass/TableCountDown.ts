import { AudioNameEnum } from '../../../core/enums/AudioNameEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import type { SexEnum } from '../../../core/enums/SexEnum';
import { Component } from '../../../engine';
import type { Mesh, Texture } from '../../../engine/3d';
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

  #time = 0;
  #isDiscard = false;
  #seat = 0;

  bindData({ state, curSeat, countdown }: GameDataWrapper): void {
    const isShown = state >= ServerGameState.HUAN_SAN_ZHANG;
    this.renderer.node.active = isShown;
    if (!isShown) return;
    this.#isDiscard = state === ServerGameState.CHU_PAI;
    this.#seat = curSeat;
    if (!(countdown > 0)) return;
    this.#time = 0;
    this.#show(countdown);
  }

  override update(dt: number): void {
    if (this.count < 0) return;
    this.#time += dt;
    if (this.#time < 1) return;
    this.#time -= 1;
    if (this.#isDiscard && this.count > HURRY && this.count - 1 <= HURRY) this.#think();
    this.#show(this.count - 1);
  }

  /** There is no picture for 0: the 1 stays. */
  #show(count: number): void {
    this.count = count;
    const { material } = this.renderer;
    const digits = this.frameGroup[count - 1];
    if (material && digits) material.mainTexture = digits;
  }

  #think(): void {
    const user = gameContext.gameDataHelper.getUserByNum(this.#seat);
    appContext.audioManager.playAudioEffect(AudioNameEnum.LET_ME_THINK, user?.sex as SexEnum | undefined);
  }
}
