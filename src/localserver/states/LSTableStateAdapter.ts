import { LogUtil } from '../../core/log/LogUtil';
import { StateAdapter } from '../../core/task/StateAdapter';
import type { LSGameData } from '../LSGameData';
import type { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { passTurn } from '../play/turns';
import { writeRound } from '../writeRound';

/** Seconds that a seat has for a decision. */
export const DECISION_SECONDS = 15;

/** The base of the offline round's states. One that fails stays, until its own end or its time-out comes. */
export abstract class LSTableStateAdapter extends StateAdapter<LSGameStateData> {
  abstract override readonly code: LSGameStateCodeEnum;

  update(_dt: number, _data: LSGameStateData): void {}

  abstract override finish(data: LSGameStateData): LSGameStateCodeEnum;

  finishTimeout(data: LSGameStateData): LSGameStateCodeEnum {
    return this.finish(data);
  }

  override onInitializeError(error: unknown): void {
    LogUtil.error(error);
  }

  override onUpdateError(error: unknown): void {
    LogUtil.error(error);
  }

  /** Passes the turn to the next seat that has not given up. */
  next(round: LSGameData): void {
    passTurn(round);
  }

  writeGameData(round: LSGameData, code: LSGameStateCodeEnum = this.code): void {
    writeRound(round, code);
  }

  protected log(line: string): void {
    LogUtil.log(`[local server game state] ${line}`);
  }
}
