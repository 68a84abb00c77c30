import { ServerTableState } from '../../enums/ServerGameState';
import { GameStateAdapter } from '../GameStateAdapter';

export class FinishState extends GameStateAdapter {
  readonly code = ServerTableState.FINISH;
}
