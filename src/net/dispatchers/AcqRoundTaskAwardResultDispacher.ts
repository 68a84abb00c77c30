/*
 * Merges the answer to a claim into the task list stored earlier and stores that again; without a
 * stored list it changes nothing.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import type { RoomCmd } from '../messages';
import { store, stored } from '../store';
import { BaseDispatcher } from './BaseDispatcher';

/** A claimed round task: what changed goes into the stored task list. */
export class AcqRoundTaskAwardResultDispacher extends BaseDispatcher<RoomCmd.AcquireRoundTaskAwardResult> {
  protected override followUp({ taskInfo, nonceCode }: RoomCmd.AcquireRoundTaskAwardResult): void {
    const tasks = stored<RoomCmd.GetRoundTaskInfoResult>(DataEnum.GET_ROUND_TASK_INFO_RESULT);
    if (!tasks) return;
    // An empty list or nonce in the answer leaves the stored value as it was.
    if (taskInfo.length > 0) tasks.taskInfo = taskInfo;
    if (nonceCode) tasks.nonceCode = nonceCode;
    store(DataEnum.GET_ROUND_TASK_INFO_RESULT, tasks);
  }
}
