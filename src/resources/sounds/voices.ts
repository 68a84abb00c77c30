import { AudioClip, type BundleContents, SpokenClip } from '../../engine';
import { spokenWords } from './spokenWords';

/** Recordings made by `npm run generate`, by file name. */
const recordings = import.meta.glob<string>('../../generated/voices/*.wav', {
  query: '?url',
  import: 'default',
  eager: true,
});

/** A machine seldom has more than one voice, so the pitch tells men and women apart. */
const pitches = { nan: 0.75, nv: 1.35 };

/** The player's own machine speaks where it can, which sounds like a person; else a recording does. */
export const voices: BundleContents['assets'] = Object.fromEntries(
  Object.entries(spokenWords).map(([path, { words, speaker }]) => [
    path,
    async () => {
      const url = recordings[`../../generated/voices/${path.replaceAll('/', '-')}.wav`];
      const recording = url ? await AudioClip.load(path, url) : null;
      return new SpokenClip(path, recording, words, { language: 'zh', pitch: pitches[speaker], rate: 1.25 });
    },
  ]),
);
