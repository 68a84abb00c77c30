// The first file of the mini-game package. All else comes later, so that it finds the globals in place.
import '../engine/minigame/globals';
import { fetchFile } from '../engine/minigame/subpackages';

Object.assign(globalThis, {
  gameLaunchTime: Date.now(),
  /** The package's build turns each `import()` into a call of this, with the files that the module needs. */
  importFromPackage: (files: string[], load: () => unknown) => Promise.all(files.map(fetchFile)).then(load),
});

void import('./start');
