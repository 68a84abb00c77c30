/** A worker has no speakers: the page decodes, and what would be heard is noted. */
import { Listeners, refuse } from '../strictly';
import { browser } from './globals';

/** The highest sample of each sound that was started. */
export const sounded: Array<{ peak: number; loop: boolean }> = [];

/** A call, an alarm or a video: all sound stops, and starts again only when the game asks for it after the end. */
export const interruption = {
  isSilent: false,
  ends: new Listeners(),
};

const decoding: Array<(samples: Float32Array) => void> = [];
browser.listen('message', ({ data }: MessageEvent) => data.samples && decoding[data.id](data.samples));

const value = () => ({ value: 0 });
const part = <T>(own: T) => ({ context, connect() {}, ...own });

const context: object = {
  destination: {},
  get currentTime() {
    return performance.now() / 1000;
  },
  suspend() {},
  resume() {
    interruption.isSilent = false;
  },
  createGain: () => part({ gain: value() }),
  createDynamicsCompressor: () =>
    part({ threshold: value(), knee: value(), ratio: value(), attack: value() }),
  createBufferSource: () =>
    part({
      stop() {},
      start(this: AudioBufferSourceNode) {
        const peak = this.buffer?.getChannelData(0).reduce((most, sample) => Math.max(most, sample), 0) ?? 0;
        sounded.push({ peak, loop: this.loop });
      },
    }),
  decodeAudioData(file: ArrayBuffer, done: (sound: object) => void) {
    if (!(file instanceof ArrayBuffer)) refuse('decodeAudioData takes an ArrayBuffer');
    const id = decoding.push((samples) => done({ sampleRate: 8000, getChannelData: () => samples })) - 1;
    browser.post({ id, file });
  },
};

export const soundCalls = {
  createWebAudioContext: () => context,
  onAudioInterruptionEnd: interruption.ends.add,
};
