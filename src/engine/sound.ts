import { host } from './host';
import type { Speaker } from './hostMedia';

/** The seconds of a file between which a tune goes round. */
export interface Round {
  start: number;
  end: number;
}

/** A decoded sound. Without speakers it is only a name. */
export class AudioClip {
  /** Seconds into the samples at which it begins: an MP3 file starts with a silence that would be heard as lag. */
  readonly start: number;

  constructor(
    readonly name: string,
    readonly samples: AudioBuffer | null = null,
    readonly round?: Round,
  ) {
    const silence = samples?.getChannelData(0).findIndex((sample) => Math.abs(sample) > 0.02) ?? 0;
    this.start = round?.start ?? Math.max(silence, 0) / (samples?.sampleRate ?? 1);
  }

  static async load(name: string, url: string, round?: Round): Promise<AudioClip> {
    return new AudioClip(name, await host.speakers?.decode(url), round);
  }
}

/** Words that the player's machine speaks where it has a voice for their language; else their recording sounds. */
export class SpokenClip extends AudioClip {
  constructor(
    name: string,
    recording: AudioClip | null,
    readonly words: string,
    readonly speaker: Speaker,
  ) {
    super(name, recording?.samples);
  }

  speak(volume: number, playRecording: () => void): void {
    const { speakers } = host;
    if (speakers?.speak) speakers.speak(this.words, this.speaker, volume, playRecording);
    else playRecording();
  }
}

function emit({ samples, start, round }: AudioClip, volume: number, loop: boolean) {
  const input = host.speakers?.input;
  if (!input || !samples) return null;
  const source = input.context.createBufferSource();
  source.buffer = samples;
  source.loop = loop;
  source.loopStart = round?.start ?? 0;
  source.loopEnd = round?.end ?? 0;
  const gain = input.context.createGain();
  gain.gain.value = volume;
  source.connect(gain);
  gain.connect(input);
  source.start(0, start);
  return { source, gain };
}

/** How many plays `effects.played` remembers. */
const MEMORY = 50;

/** Milliseconds that an effect may come late. */
const LATENESS = 300;

/**
 * Plays a clip now or never: whatever is asked of speakers that stand still, as during a call, they would play when they
 * go on, all at once.
 */
function emitNow(clip: AudioClip, volume: number): void {
  const sounding = emit(clip, volume, false);
  if (!sounding) return;
  const { context } = sounding.source;
  const begun = context.currentTime;
  host.setTimer(() => context.currentTime === begun && sounding.gain.disconnect(), LATENESS);
}

/** Short sounds, as many at once as there are. One asked for before the first touch is dropped. */
export const effects = {
  /** The names of the last ones, for tests. */
  played: [] as string[],

  /** A volume scale above 1 makes the clip louder than it was recorded. */
  playOnce(clip: AudioClip, volumeScale = 1): void {
    effects.played.push(clip.name);
    if (effects.played.length > MEMORY) effects.played.shift();
    const play = () => emitNow(clip, volumeScale);
    if (clip instanceof SpokenClip) clip.speak(volumeScale, play);
    else play();
  },
};

/** The one piece of music: set its `clip`, then `play()`. Started before the first touch, it waits for that. */
class Music {
  clip: AudioClip | null = null;
  loop = true;
  playing = false;
  #volume = 1;
  #sounding: ReturnType<typeof emit> = null;

  get volume(): number {
    return this.#volume;
  }

  set volume(volume: number) {
    this.#volume = volume;
    if (this.#sounding) this.#sounding.gain.gain.value = volume;
  }

  /** At once, or after the first touch. Of those who wait for that, only the last is called. */
  whenAudible(run: () => void): void {
    if (host.speakers && !host.speakers.input) host.speakers.onUnlocked = run;
    else run();
  }

  /** From the beginning. */
  play(): void {
    this.stop();
    this.playing = this.clip !== null;
    this.#sound();
  }

  stop(): void {
    this.playing = false;
    this.#sounding?.source.stop();
    this.#sounding = null;
  }

  #sound(): void {
    if (!this.playing || !this.clip || this.#sounding) return;
    const sounding = emit(this.clip, this.#volume, this.loop);
    this.#sounding = sounding;
    if (sounding) sounding.source.onended = () => this.#sounding === sounding && this.stop();
    else if (host.speakers) host.speakers.onUnlocked = () => this.#sound();
  }
}

export const music = new Music();
