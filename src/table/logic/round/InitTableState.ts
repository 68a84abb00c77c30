/*
 * Entering this state starts the music, tells the listeners that the game has started and clears
 * the pushed prop store data, all at once. Only the opening effect is put off, through
 * `scheduleOnce`, and so plays after `GAME_START` has gone out.
 */
import { AudioEnum } from '../../../core/enums/AudioEnum';
import { DataEnum } from '../../../core/enums/DataEnum';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import { TableStateAdapter } from './TableStateAdapter';

/** The round opens. */
export class InitTableState extends TableStateAdapter {
  readonly code = ServerGameState.START_ROUND;

  override initialize(): void {
    const { listenerMgr, audioManager, dataRep } = appContext;
    LogUtil.log('[game state] enter init table state');
    // The effects over the table take up the round in this very frame; they can play from the next one on.
    console.log('调试 开局动画准备播放');
    // Without a seat of the player's own there is no opening effect, but the rest still happens.
    if (gameContext.gameDataHelper.getMineSeatData()) appContext.scheduleOnce(playStart);
    audioManager.setAudioWityEnum(AudioEnum.GAME_START_BGM);
    listenerMgr.trigger(InputListenerEnum.SHOW_TING);
    listenerMgr.trigger(GameListenerEnum.GAME_START);
    dataRep.clearContainer(DataEnum.PUSH_PROP_STORE_DATA);
  }
}

/**
 * It runs after `initialize` has returned, and so reads `appContext` anew instead of relying on
 * the state.
 */
function playStart(): void {
  console.log('调试 开局动画播放');
  appContext.listenerMgr.trigger(
    GameListenerEnum.PLAY_GAME_2D_EFFECT,
    TableEffectTypeEnum.START_GAME,
    DirectionEnum.CENTER,
  );
}
