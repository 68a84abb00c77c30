import { host } from './host';

/** A decoded sound. Without a screen it is only a name. */
export class AudioClip {
  constructor(
    readonly name: string,
    readonly samples: AudioBuffer | null = null,
  ) {}

  static async load(name: string, url: string): Promise<AudioClip> {
    if (typeof OfflineAudioContext === 'undefined') return new AudioClip(name);
    const answer = await fetch(url);
    if (!answer.ok) throw new Error(`${url} answers ${answer.status}`);
    // The speakers may still be locked, so they are not asked to decode.
    const decoder = new OfflineAudioContext(1, 1, 44100);
    return new AudioClip(name, await decoder.decodeAudioData(await answer.arrayBuffer()));
  }
}

/** Words that the player's machine speaks where it has a voice for their language; else their recording sounds. */
export class SpokenClip extends AudioClip {
  constructor(
    name: string,
    recording: AudioClip | null,
    readonly words: string,
    readonly speaker: { language: string; pitch: number; rate: number },
  ) {
    super(name, recording?.samples);
  }

  /** False where there is no voice for the words. */
  speak(volume: number): boolean {
    if (!speakers || typeof speechSynthesis === 'undefined') return false;
    const { language, pitch, rate } = this.speaker;
    const voice = speechSynthesis.getVoices().find(({ lang }) => lang.startsWith(language));
    if (!voice) return false;
    const speech = new SpeechSynthesisUtterance(this.words);
    Object.assign(speech, { voice, lang: voice.lang, pitch, rate, volume: Math.min(volume, 1) });
    // The latest call counts: a queue of old ones would lag behind the play.
    speechSynthesis.cancel();
    speechSynthesis.speak(speech);
    return true;
  }
}

/** There from the first touch on: browsers let no page make a sound before. */
let speakers: { context: AudioContext; input: AudioNode } | null = null;

function unlock(): void {
  if (!speakers) {
    const context = new AudioContext();
    // Many effects sound at once, some louder than recorded.
    const limiter = new DynamicsCompressorNode(context, { threshold: -8, ratio: 12, attack: 0.002 });
    limiter.connect(context.destination);
    speakers = { context, input: limiter };
    host.onHide(() => void context.suspend());
    host.onShow(() => void context.resume());
  }
  const { context } = speakers;
  void context.resume().then(() => {
    if (context.state !== 'running') return;
    for (const event of unlockingEvents) document.removeEventListener(event, unlock, true);
    music.resume();
  });
}

const unlockingEvents = ['pointerdown', 'pointerup', 'keydown'];
if (typeof AudioContext !== 'undefined') {
  for (const event of unlockingEvents) document.addEventListener(event, unlock, true);
}

function emit(clip: AudioClip | null, volume: number, loop: boolean) {
  if (!speakers || !clip?.samples) return null;
  const source = new AudioBufferSourceNode(speakers.context, { buffer: clip.samples, loop });
  const gain = new GainNode(speakers.context, { gain: volume });
  source.connect(gain).connect(speakers.input);
  source.start();
  return { source, gain };
}

/** How many plays `effects.played` remembers. */
const MEMORY = 50;

/** Short sounds, as many at once as there are. One asked for before the first touch is dropped. */
export const effects = {
  /** The names of the last ones, for tests. */
  played: [] as string[],

  /** A volume scale above 1 makes the clip louder than it was recorded. */
  playOnce(clip: AudioClip, volumeScale = 1): void {
    effects.played.push(clip.name);
    if (effects.played.length > MEMORY) effects.played.shift();
    if (clip instanceof SpokenClip && clip.speak(volumeScale)) return;
    emit(clip, volumeScale, false);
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

  /** From the beginning. */
  play(): void {
    this.stop();
    this.playing = this.clip !== null;
    this.resume();
  }

  stop(): void {
    this.playing = false;
    this.#sounding?.source.stop();
    this.#sounding = null;
  }

  /** Sounds at last, if it was waiting. */
  resume(): void {
    if (!this.playing || this.#sounding) return;
    const sounding = emit(this.clip, this.#volume, this.loop);
    this.#sounding = sounding;
    sounding?.source.addEventListener('ended', () => {
      if (this.#sounding === sounding) this.stop();
    });
  }
}

export const music = new Music();
