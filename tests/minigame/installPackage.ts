/*
 * Builds the game package into a subfolder, then puts the bundled worker, the page script, the
 * avatars and an index.html beside it. The package's scripts are rewritten on the way, so that the
 * worker can load them one by one through `define`.
 */
import { cpSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'vite';
import { buildFolder } from '../../server/build';
import { buildPackage } from '../../tools/minigame/buildPackage';

/** Fills a folder that a game server serves with the package, the stand-in, and a page that runs one on the other. */
export async function installPackage(folder: string, settings: Record<string, string>): Promise<void> {
  const game = join(folder, 'package');
  await buildPackage(game, settings);
  for (const path of readdirSync(game, { recursive: true, encoding: 'utf8' })) {
    if (!path.endsWith('.js')) continue;
    const code = readFileSync(join(game, path), 'utf8');
    // importScripts gives a script no require, module or exports, so the code becomes the body of
    // a function that takes them. The line break before the closing brace keeps a comment on the
    // script's last line from swallowing it.
    writeFileSync(
      join(game, path),
      `((give) => give(function (require, module, exports) {${code}\n}))(define)`,
    );
  }
  const lib = {
    entry: join(import.meta.dirname, 'worker/index.ts'),
    name: 'worker',
    fileName: () => 'worker.js',
  };
  // The folder already holds the package by now, so the build must not empty it.
  await build({
    configFile: false,
    publicDir: false,
    logLevel: 'error',
    build: { outDir: folder, emptyOutDir: false, lib: { ...lib, formats: ['iife'] } },
  });
  cpSync(join(import.meta.dirname, 'page.js'), join(folder, 'page.js'));
  cpSync(join(buildFolder, 'avatars'), join(folder, 'avatars'), { recursive: true });
  writeFileSync(join(folder, 'index.html'), '<canvas></canvas><script type="module" src="page.js"></script>');
}
