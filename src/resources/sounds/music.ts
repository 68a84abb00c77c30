import type { Sound } from './signal';
import { Studio } from './studio';

/**
 * The tune of the tea house, in the numbers of the pentatonic scale: 1 2 3 5 6. `'` is an octave up, `,` one down,
 * `-` holds, `.` rests. Each sign lasts half a second, each line four.
 */
const flute = `
  .   .   .   .   .   .   .   .
  .   .   .   .   .   .   5   6
  1'  -   -   6   5   -   3   5
  6   -   -   -   5   -   -   -
  3   -   5   6   1'  -   6   5
  3   -   -   -   -   -   2   3
  5   -   -   3   2   -   1   2
  2   -   -   -   -   -   5   6
  1'  -   -   2'  3'  -   2'  1'
  6   -   -   -   1'  -   6   5
  3   -   5   -   6   5   3   2
  5   -   -   -   -   -   3   5
  6   -   -   5   3   -   2   3
  2   -   -   1   6,  -   1   2
  1   -   -   -   -   -   -   -
  .   .   .   .   .   .   .   .`;

const zither = `
  1,  5,  1   3   5   3   1   5,
  1,  5,  1   3   5   1'  5   3
  1,  5,  1   3   5   3   1   5,
  6,, 3,  6,  1   3   1   6,  3,
  1,  5,  1   3   5   3   1   5,
  6,, 3,  6,  1   3   6   3   1
  5,, 2,  5,  1   2   1   5,  2,
  5,, 2,  5,  2   5   6   5   2
  1,  5,  1   3   5   3   1   5,
  6,, 3,  6,  1   3   1   6,  3,
  1,  5,  1   3   6,  3   1   6,
  5,, 2,  5,  2   5   2   5,  2,
  6,, 3,  6,  1   3   1   6,  3,
  2,  6,  2   5   5,, 2   5,  2
  1,  5,  1   3   5   1'  3'  1'
  1,  5,  1   5   3   1   5,  .`;

/** At the table the same tune is only hinted at, and players hear the tiles. */
const tableZither = `
  1,  .   5,  .   1   .   .   .
  3   .   .   5   .   .   .   .
  6,, .   3,  .   6,  .   1   .
  .   .   .   .   5   .   3   .
  1,  .   5,  .   3   .   5   .
  6   .   .   .   .   .   .   .
  5,, .   2,  .   5,  .   2   .
  .   .   1   .   2   .   .   .
  1,  .   5,  .   1   .   3   .
  1'  .   .   6   .   .   5   .
  6,, .   3,  .   1   .   .   .
  5   .   .   .   3   .   2   .
  6,, .   3,  .   6,  .   .   .
  2   .   .   1   .   .   6,  .
  1,  .   5,  .   1   .   5   .
  1'  .   .   .   .   .   .   .`;

const step = 0.5;
/** What still sounds when the tune begins anew. */
const tail = 3;
const rate = 24_000;
/** The first note of the scale, D. */
const base = 293.66;
const scale: Readonly<Record<string, number>> = { 1: 0, 2: 2, 3: 4, 5: 7, 6: 9 };

interface ScoreNote {
  at: number;
  hz: number;
  /** How long it is held. */
  seconds: number;
}

export function readScore(score: string): ScoreNote[] {
  const notes: ScoreNote[] = [];
  score
    .trim()
    .split(/\s+/)
    .forEach((sign, i) => {
      const last = notes[notes.length - 1];
      if (sign === '-' && last) last.seconds += step;
      if (!(sign[0] in scale)) return;
      const octave = sign.split("'").length - sign.split(',').length;
      notes.push({ at: i * step, hz: base * 2 ** (scale[sign[0]] / 12 + octave), seconds: step });
    });
  return notes;
}

const length = (score: string): number => score.trim().split(/\s+/).length * step;

/** Lays the echo of the end over the beginning, so that the tune can go round. */
function loop({ rate, channels }: Sound, seconds: number): Sound {
  const length = Math.round(seconds * rate);
  const round = (samples: Float32Array) =>
    samples.subarray(0, length).map((sample, i) => sample + (samples[length + i] ?? 0));
  return { rate, channels: channels.map(round) };
}

/** Nobody plays quite in time, or each note alike. */
const human = (i: number, share: number): number => share * Math.sin(i * 12.9898);

function hallTune(): Sound {
  const seconds = length(zither);
  const studio = new Studio(seconds + tail, rate, 2, 0.5);
  readScore(zither).forEach(({ at, hz }, i) => {
    const isFirst = i % 8 === 0;
    studio.pluck({
      at: at + 0.01 + human(i, 0.008),
      hz,
      gain: (isFirst ? 0.3 : 0.19) + human(i, 0.03),
      seconds: 3.2,
      pan: human(i, 0.25),
    });
  });
  for (const { at, hz, seconds: held } of readScore(flute)) {
    studio.flute({ at: at + 0.02, hz, gain: 0.062, seconds: held * 0.96 });
  }
  return loop(studio.render(), seconds);
}

function tableTune(): Sound {
  const seconds = length(tableZither);
  const studio = new Studio(seconds + tail, rate, 2, 0.6);
  readScore(tableZither).forEach(({ at, hz }, i) => {
    studio.pluck({
      at: at + 0.01 + human(i, 0.012),
      hz,
      gain: 0.28 + human(i, 0.04),
      seconds: 3.6,
      bend: hz > base && i % 3 === 0 ? 1 : 0,
      pan: human(i, 0.3),
    });
  });
  for (let at = 2; at < seconds; at += 4) studio.knock({ at, hz: 620, gain: 0.05, seconds: 0.12 });
  return loop(studio.render(), seconds);
}

export const tunes: Readonly<Record<string, { seconds: number; compose(): Sound }>> = {
  'audio/other/hall_bgm': { seconds: length(zither), compose: hallTune },
  'audio/other/game_bgm': { seconds: length(tableZither), compose: tableTune },
};
