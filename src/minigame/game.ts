// The first file of the mini-game package. All else comes later, so that it finds the globals in place.
import '../engine/minigame/globals';
import { fetchFile } from '../engine/minigame/subpackages';

Object.assign(globalThis, {
  gameLaunchTime: Date.now(),
  /** The package's build puts a call of this before each `import()`, with the files that the module needs. */
  fetchFromPackage: (files: string[]) => Promise.all(files.map(fetchFile)),
});

void import('./start');
