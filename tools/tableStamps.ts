import { minifySync } from 'vite';
import { hash, sources } from './art/cache';

/** What the pictures of the empty table show. */
const shown = [
  'art/cloths.ts',
  'art/tableRoom.ts',
  ...['cameras.tsx', 'light.tsx', 'pictureShape.ts', 'room.tsx', 'slab.ts', 'table.tsx'].map(
    (name) => `src/table/models/${name}`,
  ),
];

/** By file. They stay while only comments, the format and local names change. */
export const tableStamps = (): Record<string, string> =>
  Object.fromEntries(shown.map((path) => [path, hash(minifySync(path, String(sources(path))).code)]));
