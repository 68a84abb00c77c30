/** Instruments that play into an offline context. Times count in seconds from the start of the clip. */

interface Note {
  at: number;
  hz: number;
  gain: number;
  seconds: number;
}

interface Tone extends Note {
  type?: OscillatorType;
  /** The pitch it slides to. */
  to?: number;
  /** How long it takes to reach its loudness. */
  attack?: number;
}

interface Noise extends Omit<Tone, 'type'> {
  /** What remains of the hiss around, above or below `hz`. */
  filter?: BiquadFilterType;
  /** How narrow the band is. */
  q?: number;
}

/** Numbers from -1 to 1 that look thrown; the same clip sounds the same every time. */
export function thrown(seed: number): () => number {
  let state = seed;
  return () => {
    state = (Math.imul(state, 1103515245) + 12345) & 0x7fffffff;
    return state / 0x3fffffff - 1;
  };
}

export class Studio {
  readonly #context: OfflineAudioContext;
  readonly #out: AudioNode;
  readonly #hiss: AudioBuffer;
  readonly #strings = new Map<string, AudioBuffer>();

  /** `room` is the share of echo, 0 to 1. */
  constructor(seconds: number, rate: number, channels: number, room: number) {
    this.#context = new OfflineAudioContext(channels, Math.ceil(seconds * rate), rate);
    this.#hiss = this.#buffer(2, (_, next) => next());
    this.#out = new GainNode(this.#context);
    this.#out.connect(this.#context.destination);
    if (room > 0) {
      const echo = new ConvolverNode(this.#context, { buffer: this.#echo(1.9, channels) });
      this.#out
        .connect(new GainNode(this.#context, { gain: room }))
        .connect(echo)
        .connect(this.#context.destination);
    }
  }

  render(): Promise<AudioBuffer> {
    return this.#context.startRendering();
  }

  tone({ at, hz, to = hz, gain, seconds, attack = 0.004, type = 'sine' }: Tone): void {
    const source = new OscillatorNode(this.#context, { type, frequency: hz });
    source.frequency.setValueAtTime(hz, at);
    source.frequency.exponentialRampToValueAtTime(to, at + seconds);
    source.connect(this.#fading(at, gain, seconds, attack));
    source.start(at);
    source.stop(at + seconds);
  }

  noise({ at, hz, to = hz, gain, seconds, attack = 0.002, filter = 'bandpass', q = 1 }: Noise): void {
    const source = new AudioBufferSourceNode(this.#context, { buffer: this.#hiss, loop: true });
    const band = new BiquadFilterNode(this.#context, { type: filter, frequency: hz, Q: q });
    band.frequency.setValueAtTime(hz, at);
    band.frequency.exponentialRampToValueAtTime(to, at + seconds);
    source.connect(band).connect(this.#fading(at, gain, seconds, attack));
    // Each burst takes another piece of the hiss.
    source.start(at, (at * 7.3) % 1.5);
    source.stop(at + seconds);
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
      if (hz * ratio > this.#context.sampleRate * 0.45) continue;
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
    const source = new AudioBufferSourceNode(this.#context, { buffer: this.#string(hz, seconds) });
    if (bend) {
      source.detune.setValueAtTime(-100 * bend, at);
      source.detune.linearRampToValueAtTime(0, at + 0.16);
    }
    const place = new StereoPannerNode(this.#context, { pan });
    source.connect(new GainNode(this.#context, { gain })).connect(place).connect(this.#out);
    source.start(at);
  }

  /** A bamboo flute: a round tone with breath in it, which begins to tremble when held. */
  flute({ at, hz, gain, seconds }: Note): void {
    const source = new OscillatorNode(this.#context, {
      type: 'custom',
      periodicWave: new PeriodicWave(this.#context, {
        imag: [0, 1, 0.22, 0.12, 0.04, 0.02],
        real: [0, 0, 0, 0, 0, 0],
      }),
      frequency: hz,
    });
    const tremble = new OscillatorNode(this.#context, { frequency: 4.7 });
    const depth = new GainNode(this.#context, { gain: 0 });
    depth.gain.setValueAtTime(0, at);
    depth.gain.linearRampToValueAtTime(hz * 0.007, at + Math.min(seconds, 1));
    tremble.connect(depth).connect(source.frequency);
    const breath = new GainNode(this.#context, { gain: 0 });
    const end = at + seconds;
    breath.gain.setValueAtTime(0, at);
    breath.gain.linearRampToValueAtTime(gain, at + 0.11);
    breath.gain.linearRampToValueAtTime(gain * 0.75, Math.max(at + 0.12, end - 0.12));
    breath.gain.linearRampToValueAtTime(0, end + 0.1);
    source.connect(breath).connect(this.#out);
    for (const part of [source, tremble]) {
      part.start(at);
      part.stop(end + 0.1);
    }
    this.noise({ at, hz: hz * 2, gain: gain * 0.16, seconds: seconds * 0.7, attack: 0.05, q: 3 });
  }

  #fading(at: number, gain: number, seconds: number, attack: number): AudioNode {
    const level = new GainNode(this.#context, { gain: 0 });
    level.gain.setValueAtTime(0, at);
    level.gain.linearRampToValueAtTime(gain, at + attack);
    level.gain.exponentialRampToValueAtTime(gain * 0.001, at + seconds);
    level.connect(this.#out);
    return level;
  }

  /** A string is a loop of noise that loses its sharpness with every turn. */
  #string(hz: number, seconds: number): AudioBuffer {
    const key = `${hz} ${seconds}`;
    let buffer = this.#strings.get(key);
    if (buffer) return buffer;
    const rate = this.#context.sampleRate;
    // The averaging below takes half a sample more; the rest of the length is made up between two samples.
    const length = rate / hz - 0.5;
    const whole = Math.floor(length);
    const rest = length - whole;
    const loss = 0.001 ** (1 / (hz * seconds));
    const loop = new Float32Array(whole + 2);
    const next = thrown(Math.round(hz));
    let smooth = 0;
    for (let i = 0; i < loop.length; i++) {
      // A soft fingertip, and a pluck near the middle of the string.
      smooth += (next() - smooth) * 0.42;
      loop[i] = smooth * Math.sin((Math.PI * (i + 1)) / (loop.length + 1)) ** 0.5;
    }
    let at = 0;
    const read = (back: number) => loop[(at - back + loop.length * 2) % loop.length];
    buffer = this.#buffer(seconds, () => {
      const sample = read(whole) * (1 - rest) + read(whole + 1) * rest;
      const before = read(whole + 1) * (1 - rest) + loop[at] * rest;
      loop[at] = ((sample + before) / 2) * loss;
      at = (at + 1) % loop.length;
      return sample;
    });
    const samples = buffer.getChannelData(0);
    const loudest = samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
    for (let i = 0; i < samples.length; i++) samples[i] /= loudest;
    const fade = Math.min(samples.length, Math.round(rate * 0.3));
    for (let i = 0; i < fade; i++) samples[samples.length - 1 - i] *= i / fade;
    this.#strings.set(key, buffer);
    return buffer;
  }

  /** What a wooden room answers to a clap. */
  #echo(seconds: number, channels: number): AudioBuffer {
    const rate = this.#context.sampleRate;
    const buffer = this.#context.createBuffer(channels, Math.ceil(rate * seconds), rate);
    for (let channel = 0; channel < channels; channel++) {
      const next = thrown(90 + channel);
      let smooth = 0;
      buffer.copyToChannel(
        new Float32Array(buffer.length).map((_, i) => {
          const share = i / buffer.length;
          smooth += (next() - smooth) * (0.7 - 0.55 * share);
          return smooth * (1 - share) ** 3.4;
        }),
        channel,
      );
    }
    return buffer;
  }

  #buffer(seconds: number, sample: (i: number, next: () => number) => number): AudioBuffer {
    const rate = this.#context.sampleRate;
    const buffer = this.#context.createBuffer(1, Math.ceil(rate * seconds), rate);
    const data = buffer.getChannelData(0);
    const next = thrown(11);
    for (let i = 0; i < data.length; i++) data[i] = sample(i, next);
    return buffer;
  }
}
