/** What the studio's instruments are made of. */
import FFT from 'fft.js';
import { thrown } from '../../core/util/thrown';

/** One list of samples for each channel. */
export interface Sound {
  rate: number;
  channels: Float32Array[];
}

/** Numbers from -1 to 1; the same clip sounds the same every time. */
export function hiss(seed: number): () => number {
  const next = thrown(seed);
  return () => 2 * next() - 1;
}

/** One swing of each kind, as `turn` goes from 0 to 1. */
export const waves = {
  sine: (turn: number) => Math.sin(2 * Math.PI * turn),
  square: (turn: number) => (turn < 0.5 ? 1 : -1),
  sawtooth: (turn: number) => 2 * ((turn + 0.5) % 1) - 1,
  triangle: (turn: number) => 4 * Math.abs(((turn + 0.75) % 1) - 0.5) - 1,
};

export type Band = 'lowpass' | 'bandpass' | 'highpass';

/** A filter whose pitch may move: it takes a sample and the pitch as a share of the sample rate. */
export function movingFilter(band: Band, q: number): (sample: number, pitch: number) => number {
  // For the two open bands, `q` is the height of the edge in decibels.
  const sharpness = band === 'bandpass' ? q : 10 ** (q / 20);
  let [in1, in2, out1, out2] = [0, 0, 0, 0];
  return (sample, pitch) => {
    const cos = Math.cos(2 * Math.PI * pitch);
    const alpha = Math.sin(2 * Math.PI * pitch) / (2 * sharpness);
    const fed =
      band === 'bandpass'
        ? alpha * (sample - in2)
        : band === 'lowpass'
          ? ((1 - cos) / 2) * (sample + 2 * in1 + in2)
          : ((1 + cos) / 2) * (sample - 2 * in1 + in2);
    const out = (fed + 2 * cos * out1 - (1 - alpha) * out2) / (1 + alpha);
    in2 = in1;
    in1 = sample;
    out2 = out1;
    out1 = out;
    return out;
  };
}

/** Scales the channels together, so that their highest sample is `peak`. */
export function level(channels: Float32Array[], peak: number): void {
  let highest = 0;
  for (const samples of channels) for (const sample of samples) highest = Math.max(highest, Math.abs(sample));
  for (const samples of channels) for (let i = 0; i < samples.length; i++) samples[i] *= peak / highest;
}

/** What a room that answers a clap with `answer` makes of the samples; as long as they are. */
export function convolve(samples: Float32Array, answer: Float32Array): Float32Array {
  const size = 2 ** Math.ceil(Math.log2(answer.length * 2));
  const fft = new FFT(size);
  const spectrumOf = (part: Float32Array) => {
    const padded = new Float64Array(size);
    padded.set(part);
    const spectrum = new Float64Array(size * 2);
    fft.realTransform(spectrum, padded);
    fft.completeSpectrum(spectrum);
    return spectrum;
  };
  const room = spectrumOf(answer);
  const heard = new Float32Array(samples.length);
  const piece = new Float64Array(size * 2);
  for (let from = 0; from < samples.length; from += size / 2) {
    const spectrum = spectrumOf(samples.subarray(from, from + size / 2));
    for (let i = 0; i < spectrum.length; i += 2) {
      const real = spectrum[i] * room[i] - spectrum[i + 1] * room[i + 1];
      spectrum[i + 1] = spectrum[i] * room[i + 1] + spectrum[i + 1] * room[i];
      spectrum[i] = real;
    }
    fft.inverseTransform(piece, spectrum);
    for (let i = 0; i < size && from + i < heard.length; i++) heard[from + i] += piece[i * 2];
  }
  return heard;
}
