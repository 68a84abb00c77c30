/**
 * Makes `src/generated`: wire messages, picture sheets, fonts and sounds. A folder whose sources have not changed is
 * left alone. Of the others only what changed is made again; the rest lies in `node_modules/.cache/art`.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { setTimeout } from 'node:timers/promises';
import { lockFolder } from '../server/lockFolder';
import { emptyFolder, hash, root, sources } from './art/cache';
import { panelCharacters, textCharacters } from './art/characters';
import { doAll, saveMemory } from './memory';

/** `paths` and `more` are what the folder is made from. */
async function generate(folder: string, paths: string[], make: () => unknown, more = ''): Promise<void> {
  const file = `${root}src/generated/${folder}/stamp`;
  const stamp = hash(more, ...paths.flatMap(sources));
  if (existsSync(file) && readFileSync(file, 'utf8') === stamp) return;
  // Cut short, it leaves files of two kinds, which no stamp shall call fresh.
  rmSync(file, { force: true });
  console.log(`Making the ${folder} …`);
  await make();
  writeFileSync(file, stamp);
}

function compileMessages(): void {
  emptyFolder('src/generated/messages');
  const buf = `${root}node_modules/@bufbuild/buf/bin/buf`;
  execFileSync(process.execPath, [buf, 'generate'], { cwd: root, stdio: 'inherit' });
}

/** The client's files that drawings import, such as its colours. */
function borrowedByDrawings(): string[] {
  const imports = Buffer.concat(sources('art'))
    .toString()
    .matchAll(/from '[./]+(src\/[^']+)'/g);
  return [...imports].map(([, path]) => (path.endsWith('.json') ? path : `${path}.ts`));
}

saveMemory();

// Two at once would clear away each other's files. The later one waits, and then finds nothing stale.
while (!(await lockFolder(`${root}src/generated`))) await setTimeout(100);

await generate('messages', ['src/scripts/qorvex_proto', 'buf.gen.yaml'], compileMessages);
await doAll([
  () =>
    generate('art', ['art', 'tools/art', ...borrowedByDrawings()], async () =>
      (await import('./art/sheets')).makeSheets(),
    ),
  () =>
    generate(
      'fonts',
      ['art/words.ts', 'tools/art'],
      async () => (await import('./art/fonts')).makeFonts(),
      textCharacters() + panelCharacters(),
    ),
  () =>
    generate(
      'sounds',
      [
        'src/resources/sounds',
        'src/core/util/thrown.ts',
        'src/resources/config/interaction.json',
        'tools/sounds',
      ],
      async () => (await import('./sounds/record')).recordSounds(),
    ),
]);
