/*
 * Entering this state only reports an analytics event; the choice itself is neither made nor
 * checked here.
 */
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { TableStateAdapter } from './TableStateAdapter';

/** The players choose a suit to do without. */
export class DingQueState extends TableStateAdapter {
  readonly code = ServerGameState.DING_QUE;

  override initialize(): void {
    appContext.statisticsMgr.firstRoundSendEvent(RoundStatisticsEnum.ENTER_CONFIRMING_QUE);
  }
}
