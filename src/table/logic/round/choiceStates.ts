import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { LogUtil } from '../../../core/log/LogUtil';
import { TableStateAdapter } from './TableStateAdapter';

// Choices before the first turn that no room asks the player for, so no machine has these states and no build holds them.

/** The players choose three tiles to swap. */
export class HuanSanZhangState extends TableStateAdapter {
  readonly code = ServerGameState.HUAN_SAN_ZHANG;

  override initialize(): void {
    appContext.statisticsMgr.firstRoundSendEvent('进入换三张状态');
    const tiles = gameContext.gameDataHelper.getMineSeatData()?.recommendExchangeCard ?? [];
    if (tiles.length > 0) appContext.listenerMgr.trigger(InputListenerEnum.ENTER_HUAN_SAN_ZHANG_STATE, tiles);
  }
}

/** The players may raise the stakes … */
export class JiaBeiState extends TableStateAdapter {
  readonly code = ServerGameState.JIA_BEI;

  override initialize(): void {
    LogUtil.log('[game state] enter jia bei state');
  }
}

/** … and double them. */
export class FanBeiState extends TableStateAdapter {
  readonly code = ServerGameState.FAN_BEI;

  override initialize(): void {
    LogUtil.log('[game state] enter fan bei state');
  }
}
