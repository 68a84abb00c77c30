/*
 * Works out from the seats' shown flowers how many are still hidden and writes that to the label.
 */
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { Component, type Label } from '../../../engine';
import type { GameDataWrapper } from '../../data/GameDataWrapper';

/** In every wall. */
const FLOWERS = 20;

/** Flowers that nobody has shown yet. */
export class HuaCounter extends Component {
  leftCount!: Label;

  updateSelf(round: GameDataWrapper | null): void {
    this.leftCount.string = String(hiddenFlowers(round));
  }
}

function hiddenFlowers(round: GameDataWrapper | null): number {
  if (!round || round.state <= ServerGameState.START_ROUND) return 0;
  // A finished round keeps its count until isWaitStart turns true.
  if (round.state >= ServerGameState.ROUND_END && gameContext.gameDataHelper.isWaitStart()) return 0;
  const shown = round.seats.reduce((sum, { flowers }) => sum + flowers.length, 0);
  // 22 shown flowers give 0, not -2.
  return Math.max(FLOWERS - shown, 0);
}
