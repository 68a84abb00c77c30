// Makes the mini-game package in `build/minigame`. The README lists its settings.
import { root } from './art/cache';
import { buildPackage, describeSizes } from './minigame/buildPackage';

try {
  console.log(`build/minigame: ${describeSizes(await buildPackage(`${root}build/minigame`, process.env))}`);
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
}
