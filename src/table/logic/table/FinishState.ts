/*
 * Gives the finished table its state code and adds no other behaviour.
 */
import { ServerTableState } from '../../../core/enums/ServerGameState';
import { GameStateAdapter } from '../GameStateAdapter';

export class FinishState extends GameStateAdapter {
  readonly code = ServerTableState.FINISH;
}
