/**
 * `npm run generate` makes a file of each recipe in `effects.ts`, each tune in `music.ts` and all `spokenWords.ts`.
 * A file is fetched when its sound is first asked for.
 */
import { AudioClip, type BundleContents, type Round, SpokenClip } from '../../engine';
import rounds from '../../generated/sounds/rounds.json';
import { spokenWords } from './spokenWords';

const files = import.meta.glob<string>('./**/*.mp3', {
  base: '../../generated/sounds',
  query: '?url',
  import: 'default',
  eager: true,
});

/** A machine seldom has more than one voice, so the pitch tells men and women apart. */
const pitches = { nan: 0.75, nv: 1.35 };

async function load(path: string): Promise<AudioClip> {
  const clip = await AudioClip.load(path, files[`./${path}.mp3`], (rounds as Record<string, Round>)[path]);
  const spoken = spokenWords[path];
  if (!spoken) return clip;
  // The player's own machine speaks where it can, which sounds like a person; else the recording does.
  return new SpokenClip(path, clip, spoken.words, {
    language: 'zh-CN',
    pitch: pitches[spoken.speaker],
    rate: 1.25,
  });
}

export const sounds: BundleContents['assets'] = Object.fromEntries(
  Object.keys(files).map((file) => [file.slice('./'.length, -'.mp3'.length), load]),
);
