/*
 * Holds the recipes for the game's short sounds, keyed by the path under which each is asked for.
 * A recipe plays nothing by itself: its `play` receives a `Studio` and places knocks, tones,
 * bells, plucks, flutes and noise on it. Start times are in seconds from the beginning of the
 * sound, so layers with the same `at` sound together. Musical pitches come from `above`, while
 * knocks and thumps give theirs directly in hertz.
 */
import { hiss } from './signal';
import type { Studio } from './studio';

/** A short sound: how long it lasts, how much echo it has, and who plays when. */
interface Recipe {
  seconds: number;
  /**
   * Left out for the dry sounds, such as the click and the deal.
   */
  room?: number;
  play(studio: Studio): void;
}

/**
 * The D above middle C, from which `above` counts: 12 gives 587.32 and -12 gives 146.83.
 */
const d = 293.66;
/** A note so many half-tones above D. */
const above = (halfTones: number): number => d * 2 ** (halfTones / 12);

/** One tile against another, or on the table. */
const tile = (studio: Studio, at: number, hz: number, gain: number) =>
  studio.knock({ at, hz, gain, seconds: 0.09 });

export const effects: Readonly<Record<string, Recipe>> = {
  'audio/other/click': {
    seconds: 0.1,
    play: (studio) => studio.knock({ at: 0, hz: 880, gain: 0.28, seconds: 0.07 }),
  },
  'audio/other/deal': {
    seconds: 0.18,
    play: (studio) => {
      studio.tone({ at: 0, hz: 210, to: 120, gain: 0.4, seconds: 0.12, attack: 0.001 });
      tile(studio, 0, 1150, 0.16);
    },
  },
  'audio/other/dice': {
    seconds: 1.4,
    room: 0.12,
    play: (studio) => {
      const next = hiss(5);
      // Two dice jump less and less often, and lower, until they lie.
      for (let at = 0.02, gap = 0.045; at < 1.15; at += gap, gap *= 1.13) {
        // Falls from about 0.99 at the first knock to about 0.18 near 1.15, which takes the
        // knock's gain from about 0.31 to 0.1. The loop ends early enough to leave the echo some
        // room before 1.4.
        const rest = 1 - at / 1.4;
        tile(studio, at + next() * 0.01, 1900 + next() * 500, 0.26 * rest + 0.05);
        studio.tone({ at, hz: 340 + next() * 60, gain: 0.1 * rest, seconds: 0.05 });
      }
    },
  },
  'audio/other/peng_effect': {
    seconds: 0.32,
    room: 0.08,
    play: (studio) => {
      // Three knocks, rising through 1250, 1390 and 1530; the low tone below lands with the third.
      for (const [i, at] of [0, 0.055, 0.1].entries()) tile(studio, at, 1250 + i * 140, 0.3);
      studio.tone({ at: 0.1, hz: 230, to: 130, gain: 0.34, seconds: 0.16, attack: 0.001 });
    },
  },
  'audio/other/gold_bean': {
    seconds: 0.9,
    room: 0.15,
    play: (studio) => {
      const next = hiss(17);
      // Five-note scale steps, two octaves up, so that any random order sounds in tune.
      const notes = [24, 26, 28, 31, 33, 36];
      for (let i = 0; i < 13; i++) {
        // Maps -1 to 1 onto the six notes: -1 gives index 0, and 1 gives 5.98 and so index 5. A
        // factor of 3 would let 1 reach index 6, where there is no note.
        const hz = above(notes[Math.floor((next() + 1) * 2.99)]);
        // `Math.abs` lets the jitter only delay a bell, so the first cannot start before 0.
        studio.bell({ at: i * 0.04 + Math.abs(next()) * 0.02, hz, gain: 0.09, seconds: 0.34 });
      }
    },
  },
  'audio/other/game_start_bgm': {
    seconds: 2.6,
    room: 0.4,
    play: (studio) => {
      // The overtones are not whole multiples of 98, which gives the ring of a gong rather than a
      // clear note. Each starts 3% high and sinks to its pitch.
      for (const [hz, gain] of [
        [98, 0.3],
        [147, 0.16],
        [211, 0.12],
        [318, 0.07],
        [463, 0.05],
      ]) {
        studio.tone({ at: 0, hz: hz * 1.03, to: hz, gain, seconds: 2.3, attack: 0.012 });
      }
      studio.noise({ at: 0, hz: 1400, to: 400, gain: 0.12, seconds: 0.7, attack: 0.01, q: 0.5 });
      // A rising run over the gong: nine plucks from 0.55 to 1.27, each slightly louder than the
      // last.
      for (const [i, note] of [0, 2, 4, 7, 9, 12, 14, 16, 19].entries()) {
        studio.pluck({ at: 0.55 + i * 0.09, hz: above(note), gain: 0.2 + i * 0.012, seconds: 1.6 });
      }
    },
  },
  'audio/other/win_bgm': {
    seconds: 3.2,
    room: 0.4,
    play: (studio) => {
      // Each row drives three voices: a flute for the written length, and two plucks, one an
      // octave lower, that ring on past it.
      const tune: ReadonlyArray<[at: number, note: number, seconds: number]> = [
        [0, 7, 0.18],
        [0.2, 9, 0.18],
        [0.4, 12, 0.36],
        [0.8, 9, 0.18],
        [1, 12, 0.18],
        [1.2, 16, 1.3],
      ];
      for (const [at, note, seconds] of tune) {
        studio.flute({ at, hz: above(note), gain: 0.13, seconds });
        studio.pluck({ at, hz: above(note - 12), gain: 0.3, seconds: 1.6 });
        studio.pluck({ at, hz: above(note), gain: 0.2, seconds: 1.4 });
      }
      // A climbing major chord that starts with the long last note at 1.2; the two times belong
      // together.
      for (const [i, note] of [12, 16, 19, 24, 28, 31].entries()) {
        studio.bell({ at: 1.2 + i * 0.07, hz: above(note), gain: 0.07, seconds: 1.2 });
      }
      // Low beats under the notes that start at these same times.
      for (const at of [0, 0.4, 0.8, 1.2]) {
        studio.tone({ at, hz: 130, to: 62, gain: 0.4, seconds: 0.3, attack: 0.002 });
      }
    },
  },
  'audio/other/lose_bgm': {
    seconds: 3,
    room: 0.5,
    play: (studio) => {
      // A falling line with a pluck every 0.34 seconds; only the last one bends.
      for (const [i, note] of [9, 7, 4, 2, -3].entries()) {
        studio.pluck({ at: i * 0.34, hz: above(note), gain: 0.3, seconds: 2.2, bend: i === 4 ? 1 : 0 });
      }
      // 1.36 is 4 * 0.34, the start of the last pluck above. This one lies an octave below it, so
      // a new spacing there needs a new time here.
      studio.pluck({ at: 1.36, hz: above(-15), gain: 0.3, seconds: 2.4 });
      studio.flute({ at: 1.36, hz: above(-3), gain: 0.05, seconds: 1.1 });
    },
  },
  'audio/other/hu_effect': {
    seconds: 1.2,
    room: 0.2,
    // The slow attack of 0.42 makes the noise swell up instead of striking.
    play: (studio) =>
      studio.noise({ at: 0, hz: 5200, gain: 0.3, seconds: 1.1, attack: 0.42, filter: 'highpass' }),
  },
  // What players throw at each other; each starts with the hit.
  'interaction/action/201': {
    seconds: 0.6,
    room: 0.1,
    play: (studio) => {
      studio.noise({ at: 0, hz: 900, to: 250, gain: 0.6, seconds: 0.22, q: 0.7 });
      const next = hiss(3);
      // Twelve small knocks after the hit, from 0.05 to about 0.435, fading from about 0.15 to
      // 0.09.
      for (let at = 0.05; at < 0.45; at += 0.035) tile(studio, at, 700 + next() * 250, 0.16 * (1 - at));
    },
  },
  'interaction/action/202': {
    seconds: 1,
    room: 0.1,
    play: (studio) => {
      // Two rings; in each, a second, higher bell follows 12 milliseconds behind the first.
      for (const at of [0, 0.36]) {
        studio.bell({ at, hz: 1480, gain: 0.22, seconds: 0.5 });
        studio.bell({ at: at + 0.012, hz: 1710, gain: 0.18, seconds: 0.45 });
      }
      studio.tone({ at: 0, hz: 260, to: 170, gain: 0.25, seconds: 0.1 });
    },
  },
  'interaction/action/203': {
    seconds: 0.8,
    room: 0.06,
    play: (studio) => {
      for (const at of [0, 0.24, 0.48]) {
        studio.noise({ at, hz: 1500, to: 700, gain: 0.9, seconds: 0.09, q: 0.6 });
        studio.tone({ at, hz: 190, to: 90, gain: 0.4, seconds: 0.1 });
      }
    },
  },
  'interaction/action/204': {
    seconds: 0.8,
    room: 0.1,
    play: (studio) => {
      studio.noise({ at: 0, hz: 2600, to: 500, gain: 0.5, seconds: 0.6, attack: 0.02, q: 0.5 });
      // Four short upward chirps, each higher than the one before: the first glides from 480 to
      // 900, the last from 750 to 1290.
      for (const [i, at] of [0.12, 0.2, 0.31, 0.43].entries()) {
        studio.tone({ at, hz: 480 + i * 90, to: 900 + i * 130, gain: 0.1, seconds: 0.07 });
      }
    },
  },
  'interaction/action/205': {
    seconds: 0.5,
    room: 0.05,
    // A low thump and a darker burst of noise begin together, and both fall in pitch.
    play: (studio) => {
      studio.tone({ at: 0, hz: 160, to: 60, gain: 0.45, seconds: 0.14 });
      studio.noise({ at: 0, hz: 1300, to: 220, gain: 0.7, seconds: 0.26, filter: 'lowpass', q: 3 });
    },
  },
};
