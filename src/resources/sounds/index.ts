import { AudioClip, type BundleContents } from '../../engine';
import { effects } from './effects';
import { hallTune, tableTune } from './music';
import { Studio } from './studio';
import { voices } from './voices';

const rate = 44_100;

/** The highest sample of each kind: effects are played louder than recorded, music softer. */
const peaks = { effect: 0.34, music: 0.8 };

function level(sound: AudioBuffer, peak: number): AudioBuffer {
  const channels = Array.from({ length: sound.numberOfChannels }, (_, i) => sound.getChannelData(i));
  const highest = channels.reduce(
    (top, samples) => samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), top),
    0,
  );
  for (const samples of channels) for (let i = 0; i < samples.length; i++) samples[i] *= peak / highest;
  return sound;
}

/** Sounds are composed on the player's machine when they are first asked for: nothing is downloaded. */
const clip = (compose: () => Promise<AudioBuffer>, peak: number) => async (path: string) =>
  new AudioClip(path, typeof OfflineAudioContext === 'undefined' ? null : level(await compose(), peak));

export const sounds: BundleContents['assets'] = {
  ...voices,
  'audio/other/hall_bgm': clip(hallTune, peaks.music),
  'audio/other/game_bgm': clip(tableTune, peaks.music),
  ...Object.fromEntries(
    Object.entries(effects).map(([path, { seconds, room = 0, play }]) => [
      path,
      clip(() => {
        const studio = new Studio(seconds, rate, 1, room);
        play(studio);
        return studio.render();
      }, peaks.effect),
    ]),
  ),
};
