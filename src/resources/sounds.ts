import { AudioClip, type BundleContents } from '../engine';

/** The composed sounds: an index from the path under which the game asks for a sound to the name of its file. */
const indexes = import.meta.glob<Record<string, string>>('../generated/sounds/index.json', {
  eager: true,
  import: 'default',
});
const files = import.meta.glob<string>('../generated/sounds/**/*.{mp3,m4a,ogg,wav,webm}', {
  eager: true,
  query: '?url',
  import: 'default',
});

const entries = Object.values(indexes).flatMap((index) => Object.entries(index));

export const sounds: BundleContents['assets'] = Object.fromEntries(
  entries.map(([path, file]) => [path, () => AudioClip.load(path, files[`../generated/sounds/${file}`])]),
);
