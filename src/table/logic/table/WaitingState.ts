import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { ServerTableState } from '../../../core/enums/ServerGameState';
import { GameStateAdapter } from '../GameStateAdapter';

/** Players gather; nothing of an earlier round may stay on the screen. */
export class WaitingState extends GameStateAdapter {
  readonly code = ServerTableState.WAITING;

  override initialize(): void {
    appContext.listenerMgr.trigger(InputListenerEnum.SHOW_TING);
    appContext.listenerMgr.trigger(InputListenerEnum.CLEAR_ROOM_EFFECT);
  }
}
