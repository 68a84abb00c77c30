/*
 * Hands the answer's bonus entries to the shared bonusInfoHelper one by one, in list order.
 */
import type { BonusCmd } from '../messages';
import { BaseDispatcher } from './BaseDispatcher';

export class GetBonusInfoResultDispatcher extends BaseDispatcher<BonusCmd.GetBonusInfoResult> {
  protected override followUp({ bonusInfo }: BonusCmd.GetBonusInfoResult): void {
    for (const info of bonusInfo) appContext.bonusInfoHelper.addBonusInfo(info);
  }
}
