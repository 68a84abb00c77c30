/*
 * Checks which clips AudioManager hands to the engine's shared effects and music, and how loudly,
 * for given switches in storage and logins triggered as events. Tests wait for `settled` before
 * they look, as a clip may arrive after the call that asked for it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AudioClip, effects, music, setResources } from '../../engine';
import { settled } from '../../engine/headless';
import type { AppContext } from '../AppContext';
import { AudioEnum } from '../enums/AudioEnum';
import { AudioNameEnum } from '../enums/AudioNameEnum';
import { LoginEventEnum } from '../enums/LoginEventEnum';
import { SexEnum } from '../enums/SexEnum';
import { ListenerManager } from '../event/ListenerManager';
import { AudioManager } from './AudioManager';

let stored: string;
let audio: AudioManager;

beforeEach(() => {
  stored = '{"bgmIsOpen":1,"efxIsOpen":1}';
  globalThis.appContext = {
    listenerMgr: new ListenerManager(),
    cmdRouter: { isCatchingUp: false },
    sdk: { getStorageSync: () => stored },
  } as unknown as AppContext;
  setResources({ assets: {}, find: (path) => new AudioClip(path) });
  // Effects and music outlive a test. A tune still playing would make setLoopAudio set the volume
  // and play nothing.
  effects.played.length = 0;
  music.stop();
  audio = new AudioManager();
});

test('voices follow the sex of the speaker, and a man speaks for the unknown', async () => {
  audio.playAudioEffect(AudioNameEnum.PENG, SexEnum.NV);
  audio.playAudioEffect(AudioNameEnum.PENG, SexEnum.NONE);
  audio.playAudioEffect(AudioNameEnum.DUI_DUI_HU, SexEnum.NV);
  audio.setPaiAudio(23, SexEnum.NAN);
  audio.playAudioWithSex('interaction/text/101', SexEnum.NV);
  await settled();
  expect(effects.played).toEqual([
    'audio/hu/peng_nv_3',
    'audio/hu/peng_nan_3',
    'audio/pai_3/23_nan',
    'audio/other/deal',
    'interaction/text/101_nv',
  ]);
});

test('the two switches hold for their own kind of sound', async () => {
  stored = '{"bgmIsOpen":1,"efxIsOpen":0}';
  audio.setAudio(AudioEnum.CLICK);
  appContext.listenerMgr.trigger(LoginEventEnum.LOGIN_HALL_OK);
  await settled();
  expect([effects.played, music.clip?.name, music.volume]).toEqual([[], AudioEnum.HALL_BGM, 0.5]);

  stored = '{"bgmIsOpen":0,"efxIsOpen":1}';
  // With music off, the room login changes `bgmName` but plays nothing, so the hall tune stays the
  // current clip.
  appContext.listenerMgr.trigger(LoginEventEnum.LOGIN_ROOM_OK);
  audio.setAudioWityEnum(AudioEnum.CLICK);
  await settled();
  expect([effects.played, music.clip?.name]).toEqual([[AudioEnum.CLICK], AudioEnum.HALL_BGM]);

  stored = '{"bgmIsOpen":1,"efxIsOpen":1}';
  audio.playBgm();
  await settled();
  expect([music.clip?.name, music.volume, audio.isPlayingBgm()]).toEqual([AudioEnum.GAME_BGM, 0.5, true]);

  // Text that is not JSON yields no switches, so the count stays at the one click from before.
  stored = 'broken';
  audio.setAudio(AudioEnum.CLICK);
  await settled();
  expect(effects.played).toHaveLength(1);
});

test('a tune goes on when the link to its table has broken, and begins anew after another one', async () => {
  const play = vi.spyOn(music, 'play');
  const { LOGIN_HALL_OK, LOGIN_ROOM_OK } = LoginEventEnum;
  const begun: number[] = [];
  // The second room login finds its tune playing and adds no play, hence 1, 1. The hall and the
  // next room each start another, giving 2 and 3.
  for (const login of [LOGIN_ROOM_OK, LOGIN_ROOM_OK, LOGIN_HALL_OK, LOGIN_ROOM_OK]) {
    appContext.listenerMgr.trigger(login);
    await settled();
    begun.push(play.mock.calls.length);
  }
  // The tune is already playing, so this only lifts the room login's 0.25 to 0.5. Once stopBgm has
  // run, the same call has to play again, which makes four.
  audio.playBgm();
  expect([begun, music.volume]).toEqual([[1, 1, 2, 3], 0.5]);
  audio.stopBgm();
  audio.playBgm();
  await settled();
  expect(play).toHaveBeenCalledTimes(4);
});
