/*
 * Clears away the last round's bots and data, then pauses for a random time before the table is
 * set up.
 */
import { MathUtil } from '../../core/util/MathUtil';
import { LSGameData } from '../LSGameData';
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { takeOwnName } from '../player';
import { LSPauseState } from './LSPauseState';

/** A new round begins with a moment in which players seem to be looked for. */
export class LSMatchingState extends LSPauseState {
  readonly code = LSGameStateCodeEnum.MATCHING;
  intervalTime = 0;

  initialize(data: LSGameStateData): void {
    this.log('matching state');
    // The bots of the last round must go, as LSInitTableState adds new ones each time.
    localServer.aiManager.clearAI();
    data.lsGameData = new LSGameData();
    this.intervalTime = MathUtil.randomRangeInt(2, 4);
    this.writeGameData(data.round);
  }

  override update(dt: number, data: LSGameStateData): void {
    super.update(dt, data);
    // Repeated at each update without harm: once the login record is in memory, only the user name
    // is written again.
    takeOwnName();
  }

  finish({ round }: LSGameStateData): LSGameStateCodeEnum {
    round.tableState = LSGameStateCodeEnum.GAING;
    this.writeGameData(round);
    return LSGameStateCodeEnum.INIT_TABLE;
  }
}
