/**
 * Makes everything that the client shows and plays and that is drawn or composed in code: picture sheets and fonts,
 * in `src/generated`. `npm run generate` calls it.
 *
 * It does nothing when neither the drawings nor the characters of the game's texts have changed. Of what changed,
 * only the sheets concerned are drawn again; the others lie in `node_modules/.cache/art`.
 */
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { hash, root } from './art/cache';
import { textCharacters } from './art/characters';

function sources(folder: string): Buffer[] {
  return readdirSync(`${root}${folder}`, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts'))
    .sort()
    .map((file) => readFileSync(`${root}${folder}/${file}`));
}

const stampFile = `${root}src/generated/art/stamp`;
const stamp = hash(
  textCharacters(),
  ...sources('art'),
  ...sources('tools/art'),
  readFileSync(`${root}src/core/ui/kit/colours.ts`),
  readFileSync(`${root}src/table/effects/calls/words.ts`),
);

if (!existsSync(stampFile) || readFileSync(stampFile, 'utf8') !== stamp) {
  const [{ makeSheets }, { makeFonts }] = await Promise.all([import('./art/sheets'), import('./art/fonts')]);
  await Promise.all([makeSheets(), makeFonts()]);
  mkdirSync(`${root}src/generated/art`, { recursive: true });
  writeFileSync(stampFile, stamp);
}
