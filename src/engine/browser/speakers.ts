import { host } from '../host';
import type { Speaker, Speakers } from '../hostMedia';
import { limiterOf } from '../limiter';

/** As much as the files hold; a tune takes 17 MB at this rate. */
const DECODED_RATE = 32_000;

/** Tiles and claims are called with so many characters at most. Who says more is talking. */
const LONGEST_CALL = 2;

const unlockingEvents = ['pointerdown', 'pointerup', 'keydown'];

/** Browsers let no page make a sound before the first touch. */
export class PageSpeakers implements Speakers {
  input: AudioNode | null = null;
  onUnlocked?: () => void;
  #context: AudioContext | null = null;
  #said = '';

  constructor() {
    for (const event of unlockingEvents) document.addEventListener(event, this.#unlock, true);
  }

  async decode(url: string): Promise<AudioBuffer> {
    const answer = await fetch(url);
    if (!answer.ok) throw new Error(`${url} answers ${answer.status}`);
    // The speakers may still be locked, so they are not asked to decode.
    return new OfflineAudioContext(1, 1, DECODED_RATE).decodeAudioData(await answer.arrayBuffer());
  }

  speak(words: string, { language, pitch, rate }: Speaker, volume: number): boolean {
    if (!this.input || typeof speechSynthesis === 'undefined') return false;
    const voice = voiceFor(language, speechSynthesis.getVoices());
    if (!voice) return false;
    // The device says one thing at a time. Nobody who is talking is cut off: the recording sounds meanwhile.
    const isBusy = speechSynthesis.speaking || speechSynthesis.pending;
    if (isBusy && this.#said.length > LONGEST_CALL) return false;
    this.#said = words;
    const speech = new SpeechSynthesisUtterance(words);
    Object.assign(speech, { voice, lang: voice.lang, pitch, rate, volume: Math.min(volume, 1) });
    // The latest call counts: a queue of old ones would lag behind the play.
    speechSynthesis.cancel();
    speechSynthesis.speak(speech);
    return true;
  }

  readonly #unlock = async (): Promise<void> => {
    const context = this.#context ?? this.#connect();
    await context.resume();
    if (context.state !== 'running') return;
    for (const event of unlockingEvents) document.removeEventListener(event, this.#unlock, true);
    this.onUnlocked?.();
  };

  #connect(): AudioContext {
    const context = new AudioContext();
    this.#context = context;
    this.input = limiterOf(context);
    host.onHide(() => void context.suspend());
    host.onShow(() => void context.resume());
    return context;
  }
}

/** A voice of that very region before any other of the language: "zh" alone may be Cantonese. */
export function voiceFor<Voice extends { lang: string }>(
  language: string,
  voices: Voice[],
): Voice | undefined {
  // Android writes "zh_CN".
  const firstOf = (tag: string) => voices.find(({ lang }) => lang.replace('_', '-').startsWith(tag));
  return firstOf(language) ?? firstOf(language.split('-')[0]);
}
