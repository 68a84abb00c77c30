import { News } from '../../../core/data/News';
import { DataEnum } from '../../../core/enums/DataEnum';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { stopTweens, tween } from '../../../engine';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import { SeatViews } from '../SeatViews';
import { sides } from '../seats';
import type { OtherHandCards } from './OtherHandCards';

/** What a seat gets each time its turn comes: first and last slot. */
const GROUPS = [
  [0, 3],
  [4, 7],
  [8, 11],
  [12, 12],
] as const;
/** The banker's fourteenth tile. */
const EXTRA = 13;

/** From one seat to the next, and how long a tile takes to stand up. */
const STEP_SECONDS = 0.1;
const RISE_SECONDS = 0.2;

/** Deals the hands: four, four, four tiles and one to each seat, the banker first, who then gets another one. */
export class FaPaiAnimation extends SeatViews<OtherHandCards> {
  #rounds!: News<GameDataWrapper>;
  /** A deal has come, and the seats may still lack their tiles: the table has only just opened. */
  #isDue = false;

  override onLoad(): void {
    this.#rounds = new News(DataEnum.GAME_DATA_WRAPPER);
  }

  override update(): void {
    const hasArrived = this.#rounds.arrived();
    const round = this.#rounds.value;
    if (hasArrived) this.#isDue = round?.state === ServerGameState.FA_PAI;
    if (!this.#isDue || this.views.some(({ handCards }) => handCards.length === 0)) return;
    this.#isDue = false;
    const banker = round?.seats.find(({ isBanker }) => isBanker);
    if (banker) this.scheduleOnce(() => this.#deal(banker.dir), STEP_SECONDS);
  }

  #deal(banker: DirectionEnum): void {
    const steps = GROUPS.flatMap((group) =>
      sides.map((_, i) => ({ group, direction: (((banker - 1 + i) % 4) + 1) as DirectionEnum })),
    );
    steps.forEach(({ group: [first, last], direction }, i) => {
      this.scheduleOnce(() => this.#standUp(direction, first, last), STEP_SECONDS * (i + 1));
    });
    const turnOver = () => void appContext.listenerMgr.trigger(GameListenerEnum.MINE_FAN_ZHUAN_ANIMATION);
    this.scheduleOnce(() => this.#standUp(banker, EXTRA, EXTRA, turnOver), STEP_SECONDS * (steps.length + 1));
  }

  #standUp(direction: DirectionEnum, first: number, last: number, done?: () => void): void {
    if (direction === DirectionEnum.BOTTOM) {
      const { listenerMgr } = appContext;
      listenerMgr.trigger(GameListenerEnum.MINE_FA_PAI_ANIMATION, RISE_SECONDS, first, last, done);
      return;
    }
    const { handCards = [] } = this.at(direction) ?? {};
    const isMissing = last >= handCards.length;
    if (isMissing) console.log('[FaPaiAnimation] 超过手牌的长度');
    // A round that has gone on shows its hands as they are now. The own one waits for the end of the deal all the same.
    if (isMissing || gameContext.gameDataHelper.getGameState() !== ServerGameState.FA_PAI) {
      done?.();
      return;
    }
    for (let i = first; i <= last; i++) {
      const { node } = handCards[i];
      stopTweens(node);
      node.active = true;
      tween(node)
        .set({ eulerAngles: { x: 180, y: 0, z: 0 } })
        .to(RISE_SECONDS, { eulerAngles: { x: 90 } })
        .call(() => i === last && done?.())
        .start();
    }
  }
}
