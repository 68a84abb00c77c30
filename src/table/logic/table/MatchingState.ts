import { DataEnum } from '../../../core/enums/DataEnum';
import { ServerTableState } from '../../../core/enums/ServerGameState';
import { GameStateAdapter } from '../GameStateAdapter';

/** The server looks for opponents. The cleared round empties every view of the table. */
export class MatchingState extends GameStateAdapter {
  readonly code = ServerTableState.MATCHING;

  override initialize(): void {
    console.log('进入初始化状态');
    appContext.dataRep.clearContainer(DataEnum.GAME_DATA_WRAPPER);
    appContext.statisticsMgr.firstRoundSendEvent('进入匹配状态');
  }
}
