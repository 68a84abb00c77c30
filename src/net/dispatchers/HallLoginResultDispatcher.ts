/*
 * Spreads the hall's login answer over the containers for the player, the play mode and the extra
 * data, and forgets the last room login.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { PlayModeCodeEnum } from '../../core/enums/PlayModeCodeEnum';
import { HallCmd } from '../messages';
import { store } from '../store';
import { BaseDispatcher } from './BaseDispatcher';
import { decodeExtra } from './decodeExtra';

/** Modes of earlier servers. No container takes their data: asking for one only leaves a line in the log. */
const formerModes: Readonly<Record<number, string>> = {
  [PlayModeCodeEnum.CLASSIC]: DataEnum.CLASSIC_MODE_DATA,
  [PlayModeCodeEnum.JOKER]: DataEnum.JOKER_MODE_DATA,
};

export class HallLoginResultDispatcher extends BaseDispatcher<HallCmd.HallLoginResult> {
  protected override followUp({ user, currentPlayMode, extraData }: HallCmd.HallLoginResult): void {
    if (user) {
      // A missing play mode is looked up as code 0.
      const formerMode = formerModes[currentPlayMode?.playMode?.code ?? 0];
      if (formerMode) store(formerMode, currentPlayMode);
      store(DataEnum.CHOOSE_PLAY_MODE_RESULT, currentPlayMode);
    }
    store(DataEnum.USER, user);
    // HallLoginResultHandler decodes the same bytes again for the unreceived goods and the result
    // message; here the record is stored whole.
    const extra = decodeExtra(HallCmd.HallLoginExtraData, extraData, 'decode extraData');
    if (extra) store(DataEnum.HALL_LOGIN_EXTRA_DATA, extra);
    // No room answer from before this hall login may pass for a current one.
    appContext.dataRep.clearContainer(LoginDataKey.ROOM_LOGIN_RESULT);
  }
}
