/*
 * Puts the answer's cards into the same container that AcquireUnreceivedPropsDispatcher fills when
 * such a card is claimed.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import type { HallCmd } from '../messages';
import { store } from '../store';
import { BaseDispatcher } from './BaseDispatcher';

export class GetUserLaiZiCardInfoResultDispatcher extends BaseDispatcher<HallCmd.GetUserLaiZiCardInfoResult> {
  protected override followUp({ laiZiCards }: HallCmd.GetUserLaiZiCardInfoResult): void {
    store(DataEnum.HONG_ZHONG_CARD_DATA, laiZiCards);
  }
}
