/** Instruments that play into lists of samples. Times count in seconds from the start of the clip. */
import { type Band, convolve, hiss, level, movingFilter, type Sound, waves } from './signal';

interface Note {
  at: number;
  hz: number;
  gain: number;
  seconds: number;
}

interface Tone extends Note {
  type?: keyof typeof waves;
  /** The pitch it slides to. */
  to?: number;
  /** How long it takes to reach its loudness. */
  attack?: number;
}

interface Noise extends Omit<Tone, 'type'> {
  /** What remains of the hiss around, above or below `hz`. */
  filter?: Band;
  /** How narrow the band is. */
  q?: number;
}

/** How strongly a flute sounds its lowest note and those above it. */
const fluteOvertones = [0.94, 0.21, 0.11, 0.04, 0.02];

/** Comes quickly and dies away. */
const fading = (time: number, seconds: number, attack: number): number =>
  time < attack ? time / attack : 0.001 ** ((time - attack) / (seconds - attack));

export class Studio {
  readonly #channels: Float32Array[];
  readonly #strings = new Map<string, Float32Array>();

  /** `room` is the share of echo, 0 to 1. */
  constructor(
    seconds: number,
    private readonly rate: number,
    channels: number,
    private readonly room: number,
  ) {
    this.#channels = Array.from({ length: channels }, () => new Float32Array(Math.ceil(seconds * rate)));
  }

  render(): Sound {
    const channels = this.#channels.map((dry, channel) => {
      if (this.room === 0) return dry;
      const echo = convolve(dry, this.#roomAnswer(channel));
      return dry.map((sample, i) => sample + echo[i] * this.room);
    });
    return { rate: this.rate, channels };
  }

  tone({ at, hz, to = hz, gain, seconds, attack = 0.004, type = 'sine' }: Tone): void {
    let turn = 0;
    this.#play(at, seconds, (time) => {
      turn = (turn + (hz * (to / hz) ** (time / seconds)) / this.rate) % 1;
      return waves[type](turn) * gain * fading(time, seconds, attack);
    });
  }

  noise({ at, hz, to = hz, gain, seconds, attack = 0.002, filter = 'bandpass', q = 1 }: Noise): void {
    // Each burst is another hiss.
    const next = hiss(11 + Math.round(at * 7300));
    const pass = movingFilter(filter, q);
    this.#play(at, seconds, (time) => {
      const pitch = (hz * (to / hz) ** (time / seconds)) / this.rate;
      return pass(next(), pitch) * gain * fading(time, seconds, attack);
    });
  }

  /** A metal bell or cup: partials that are no multiples of the lowest one. */
  bell({ at, hz, gain, seconds }: Note): void {
    const partials: ReadonlyArray<[ratio: number, share: number]> = [
      [1, 1],
      [2.76, 0.45],
      [5.4, 0.22],
      [8.9, 0.1],
    ];
    for (const [ratio, share] of partials) {
      if (hz * ratio > this.rate * 0.45) continue;
      this.tone({
        at,
        hz: hz * ratio,
        gain: gain * share,
        seconds: seconds / Math.sqrt(ratio),
        attack: 0.001,
      });
    }
  }

  /** Two pieces of hard wood or bone. */
  knock({ at, hz, gain, seconds }: Note): void {
    this.tone({ at, hz, to: hz * 0.72, gain, seconds, attack: 0.001 });
    this.noise({ at, hz: hz * 3.2, gain: gain * 0.9, seconds: seconds * 0.3, q: 1.4 });
  }

  /** A plucked string of a zither. `bend` semitones below its pitch it starts, as a pressed string does. */
  pluck({ at, hz, gain, seconds, bend = 0, pan = 0 }: Note & { bend?: number; pan?: number }): void {
    const string = this.#string(hz, seconds);
    let place = 0;
    const sample = (time: number) => {
      const [whole, rest] = [Math.floor(place), place % 1];
      place += time < 0.16 ? 2 ** ((-bend * (1 - time / 0.16)) / 12) : 1;
      return ((string[whole] ?? 0) * (1 - rest) + (string[whole + 1] ?? 0) * rest) * gain;
    };
    const angle = ((pan + 1) * Math.PI) / 4;
    this.#play(at, seconds, sample, [Math.cos(angle), Math.sin(angle)]);
  }

  /** A bamboo flute: a round tone with breath in it, which begins to tremble when held. */
  flute({ at, hz, gain, seconds }: Note): void {
    const [full, held, end] = [0.11, Math.max(0.12, seconds - 0.12), seconds + 0.1];
    const breath = (time: number) => {
      if (time < full) return time / full;
      return time < held ? 1 - (0.25 * (time - full)) / (held - full) : (0.75 * (end - time)) / (end - held);
    };
    let turn = 0;
    this.#play(at, end, (time) => {
      const tremble = 0.007 * Math.min(time / Math.min(seconds, 1), 1) * waves.sine(4.7 * time);
      turn += (hz * (1 + tremble)) / this.rate;
      const wave = fluteOvertones.reduce((sum, share, i) => sum + share * waves.sine(turn * (i + 1)), 0);
      return wave * gain * breath(time);
    });
    this.noise({ at, hz: hz * 2, gain: gain * 0.16, seconds: seconds * 0.7, attack: 0.05, q: 3 });
  }

  /** Adds a sound, which is asked for its samples one after the other, to the left and the right by their shares. */
  #play(at: number, seconds: number, sample: (time: number) => number, shares = [1, 1]): void {
    const [left, right] = this.#channels;
    const from = Math.round(at * this.rate);
    const to = Math.min(from + Math.floor(seconds * this.rate), left.length);
    for (let i = from; i < to; i++) {
      const value = sample((i - from) / this.rate);
      left[i] += value * shares[0];
      if (right) right[i] += value * shares[1];
    }
  }

  /** A string is a loop of noise that loses its sharpness with every turn. */
  #string(hz: number, seconds: number): Float32Array {
    const key = `${hz} ${seconds}`;
    const known = this.#strings.get(key);
    if (known) return known;
    const { rate } = this;
    // The averaging below takes half a sample more; the rest of the length is made up between two samples.
    const length = rate / hz - 0.5;
    const whole = Math.floor(length);
    const rest = length - whole;
    const loss = 0.001 ** (1 / (hz * seconds));
    const loop = new Float32Array(whole + 2);
    const next = hiss(Math.round(hz));
    let smooth = 0;
    for (let i = 0; i < loop.length; i++) {
      // A soft fingertip, and a pluck near the middle of the string.
      smooth += (next() - smooth) * 0.42;
      loop[i] = smooth * Math.sin((Math.PI * (i + 1)) / (loop.length + 1)) ** 0.5;
    }
    let at = 0;
    const read = (back: number) => loop[(at - back + loop.length * 2) % loop.length];
    const samples = new Float32Array(Math.ceil(rate * seconds)).map(() => {
      const sample = read(whole) * (1 - rest) + read(whole + 1) * rest;
      const before = read(whole + 1) * (1 - rest) + loop[at] * rest;
      loop[at] = ((sample + before) / 2) * loss;
      at = (at + 1) % loop.length;
      return sample;
    });
    level([samples], 1);
    const fade = Math.min(samples.length, Math.round(rate * 0.3));
    for (let i = 0; i < fade; i++) samples[samples.length - 1 - i] *= i / fade;
    this.#strings.set(key, samples);
    return samples;
  }

  /** What a wooden room answers to a clap. */
  #roomAnswer(channel: number): Float32Array {
    const next = hiss(90 + channel);
    let smooth = 0;
    const answer = new Float32Array(Math.ceil(this.rate * 1.9)).map((_, i, { length }) => {
      smooth += (next() - smooth) * (0.7 - (0.55 * i) / length);
      return smooth * (1 - i / length) ** 3.4;
    });
    const power = Math.sqrt(answer.reduce((sum, sample) => sum + sample * sample, 0) / answer.length);
    // As loud at every sample rate.
    return answer.map((sample) => (sample * 55) / this.rate / power);
  }
}
