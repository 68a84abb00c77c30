import { AudioClip, effects, type IsWanted, music, resources } from '../../engine';
import { UserSettingData } from '../config/UserSettingData';
import { AudioEnum } from '../enums/AudioEnum';
import { LocalStorageEnum } from '../enums/LocalStorageEnum';
import { LoginEventEnum } from '../enums/LoginEventEnum';
import { SexEnum } from '../enums/SexEnum';
import { LogUtil } from '../log/LogUtil';

const EFFECT_VOLUME = 2;
const MUSIC_VOLUME = 0.5;
const QUIET_MUSIC_VOLUME = 0.25;

/**
 * Plays sounds by their paths, as far as the player wants any. The switches lie in the device's storage and are read
 * each time, so a change counts at once.
 */
export class AudioManager {
  readonly audioSource = effects;
  readonly bgmSource = music;
  bgmName: string = AudioEnum.HALL_BGM;
  /** Counts what has been asked of the music. */
  #musicOrders = 0;

  constructor() {
    const { listenerMgr } = appContext;
    listenerMgr.add(LoginEventEnum.LOGIN_HALL_OK, this, this.changeToHallBgm);
    listenerMgr.add(LoginEventEnum.LOGIN_ROOM_OK, this, this.changeToRoomBgm);
  }

  setAudio(path: string): void {
    if (appContext.cmdRouter.isCatchingUp || !this.#storedSwitches()?.efxIsOpen) return;
    load(path, (clip) => this.audioSource.playOnce(clip, EFFECT_VOLUME));
  }

  setLoopAudio(path: string, volume = MUSIC_VOLUME): void {
    const order = ++this.#musicOrders;
    // The tune goes on when a broken link has been made anew.
    if (this.bgmSource.playing && this.bgmSource.clip?.name === path) {
      this.bgmSource.volume = volume;
      return;
    }
    const isWanted = () => order === this.#musicOrders;
    const play = (clip: AudioClip) => {
      // A tune takes a while to come. Meanwhile the player may have turned it off, or want another one.
      if (!isWanted()) return;
      this.bgmSource.stop();
      this.bgmSource.clip = clip;
      this.bgmSource.loop = true;
      this.bgmSource.volume = volume;
      this.bgmSource.play();
    };
    // A tune is the largest file of all, and is not fetched while it could not be heard.
    this.bgmSource.whenAudible(() => isWanted() && load(path, play, isWanted));
  }

  stopBgm(): void {
    this.#musicOrders++;
    this.bgmSource.stop();
  }

  isPlayingBgm(): boolean {
    return this.bgmSource.playing;
  }

  /** The name of a tile, and the tile on the felt. */
  setPaiAudio(card: number, sex?: SexEnum): void {
    this.setAudio(`audio/pai_3/${card}${voiceOf(sex)}`);
    this.setAudio(AudioEnum.DEAL);
  }

  /** What a player calls out; takes a member of `AudioNameEnum`. */
  playAudioEffect(name: string, sex?: SexEnum): void {
    if (name) this.setAudio(`${name}${voiceOf(sex)}_3`);
  }

  playAudioWithSex(path: string, sex?: SexEnum): void {
    this.setAudio(`${path}${voiceOf(sex)}`);
  }

  /** As music with `loop`, else as an effect. Music also sounds for a player who has stored no switches yet. */
  setAudioWityEnum(path: string, loop = false, volume = MUSIC_VOLUME): void {
    const settings = new UserSettingData();
    const stored = this.#storedText();
    if (stored) settings.readSetting(stored);
    if (loop && settings.bgmIsOpen) this.setLoopAudio(path, volume);
    else if (!loop && settings.efxIsOpen) this.setAudio(path);
  }

  playBgm(isQuiet = false): void {
    if (!this.bgmName) {
      LogUtil.log('bgmName is null');
      return;
    }
    if (!this.#storedSwitches()?.bgmIsOpen) return;
    this.setAudioWityEnum(this.bgmName, true, isQuiet ? QUIET_MUSIC_VOLUME : MUSIC_VOLUME);
  }

  changeToRoomBgm(): void {
    this.bgmName = AudioEnum.GAME_BGM;
    this.playBgm(true);
  }

  changeToHallBgm(): void {
    this.bgmName = AudioEnum.HALL_BGM;
    this.playBgm();
  }

  #storedText(): string {
    const text = appContext.sdk.getStorageSync(LocalStorageEnum.USER_SETTING_STORAGE);
    return typeof text === 'string' ? text : '';
  }

  /** Null without an entry, or with one that cannot be read: then nothing sounds. */
  #storedSwitches(): Partial<UserSettingData> | null {
    try {
      return JSON.parse(this.#storedText());
    } catch {
      return null;
    }
  }
}

/** An effect is wanted only at its moment: one that fails is fetched again when it is next due. */
function load(path: string, play: (clip: AudioClip) => void, isWanted?: IsWanted): void {
  const arrive = (error: unknown, clip: AudioClip | null) => {
    if (clip) play(clip);
    else LogUtil.error('加载音效失败', path, error);
  };
  resources.load(path, AudioClip, null, arrive, isWanted);
}

/** A player whose sex is unknown speaks as a man. */
const voiceOf = (sex?: SexEnum): string => (sex === SexEnum.NV ? '_nv' : '_nan');
