import { host } from '../host';
import type { Speaker, Speakers } from '../hostMedia';
import { limiterOf } from '../limiter';

/** As much as the files hold; a tune takes 17 MB at this rate. */
const DECODED_RATE = 32_000;

/** Tiles and claims are called with so many characters at most. Who says more is talking. */
const LONGEST_CALL = 2;

/** Milliseconds that a voice may take to begin. */
const LONGEST_BREATH = 500;

/** Which of them is a touch that allows sounds, no two browsers agree on. */
const touches = ['pointerdown', 'pointerup', 'touchend', 'click', 'keydown'];

/**
 * Browsers let no page make a sound before the first touch. Phones also take the speakers away, for a call or an alarm,
 * and some give them back only in a touch.
 */
export class PageSpeakers implements Speakers {
  input: AudioNode | null = null;
  onUnlocked?: () => void;
  #context: AudioContext | null = null;
  /** How many calls in a row the device has not begun to say in time. Many are slow to say the first one. */
  #unsaid = typeof speechSynthesis === 'undefined' ? Infinity : 0;
  #hasSpoken = false;
  /** What it was asked to say last. Of a speech that nobody holds, browsers tell nothing. */
  #asked: SpeechSynthesisUtterance | null = null;

  constructor() {
    for (const event of touches) document.addEventListener(event, this.#wake, true);
  }

  async decode(url: string): Promise<AudioBuffer> {
    const answer = await fetch(url);
    if (!answer.ok) throw new Error(`${url} answers ${answer.status}`);
    // The speakers may still be locked, so they are not asked to decode.
    return new OfflineAudioContext(1, 1, DECODED_RATE).decodeAudioData(await answer.arrayBuffer());
  }

  speak(words: string, { language, pitch, rate }: Speaker, volume: number, otherwise: () => void): void {
    const isAwake = !this.#isMute && this.#context?.state === 'running';
    const voice = isAwake && voiceFor(language, speechSynthesis.getVoices());
    if (!voice || this.#isTalking) {
      otherwise();
      return;
    }
    const speech = new SpeechSynthesisUtterance(words);
    Object.assign(speech, { voice, lang: voice.lang, pitch, rate, volume: Math.min(volume, 1) });
    // The latest call counts: a queue of old ones would lag behind the play.
    this.#hush();
    this.#asked = speech;
    let hasBegun = false;
    speech.onstart = speech.onend = () => {
      // Some browsers report the end of what was cancelled too.
      if (this.#asked !== speech) return;
      hasBegun = this.#hasSpoken = true;
      this.#unsaid = 0;
    };
    const giveUp = () => {
      if (hasBegun || this.#asked !== speech) return;
      this.#unsaid++;
      this.#hush();
      otherwise();
    };
    speech.onerror = giveUp;
    speechSynthesis.speak(speech);
    // A page that was busy learns only now of a voice that has begun, but before a second timer.
    host.setTimer(() => host.setTimer(giveUp, 0), LONGEST_BREATH);
  }

  get #isMute(): boolean {
    return this.#unsaid > 1;
  }

  /** The device says one thing at a time. Nobody who is talking is cut off: the recording sounds meanwhile. */
  get #isTalking(): boolean {
    const isBusy = speechSynthesis.speaking || speechSynthesis.pending;
    return isBusy && this.#asked !== null && this.#asked.text.length > LONGEST_CALL;
  }

  /** Nothing that is cancelled in this way counts as a failure. */
  #hush(): void {
    this.#asked = null;
    speechSynthesis.cancel();
  }

  /** An iPhone lets no page speak that has not done so in a touch. */
  #unlockVoice(): void {
    if (this.#isMute || this.#hasSpoken) return;
    const silence = new SpeechSynthesisUtterance('');
    silence.onend = () => {
      this.#hasSpoken = true;
    };
    speechSynthesis.speak(silence);
  }

  readonly #wake = async (): Promise<void> => {
    this.#unlockVoice();
    const context = this.#context ?? this.#connect();
    // What is refused now is asked for again by the next touch.
    await context.resume().catch(() => {});
    if (context.state !== 'running') return;
    const run = this.onUnlocked;
    this.onUnlocked = undefined;
    run?.();
  };

  #connect(): AudioContext {
    const context = new AudioContext();
    this.#context = context;
    this.input = limiterOf(context);
    host.onHide(() => {
      void context.suspend().catch(() => {});
      if (!this.#isMute) this.#hush();
    });
    host.onShow(() => void context.resume().catch(() => {}));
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
