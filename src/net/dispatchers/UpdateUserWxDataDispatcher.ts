/*
 * Stores the player record that the answer brings; without one, the stored player stays unchanged.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import type { HallCmd } from '../messages';
import { store } from '../store';
import { BaseDispatcher } from './BaseDispatcher';

export class UpdateUserWxDataDispatcher extends BaseDispatcher<HallCmd.UpdateUserWxDataResult> {
  protected override followUp({ user }: HallCmd.UpdateUserWxDataResult): void {
    if (user) store(DataEnum.USER, user);
  }
}
