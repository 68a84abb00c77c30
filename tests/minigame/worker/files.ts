/** The files of the package, as the runtime hands them out: those of a subpackage only once it has been loaded. */
import type { Callbacks } from '../../../src/engine/minigame/runtime';
import { demand, refuse } from '../strictly';
import { browser } from './globals';

type Module = { exports: unknown };
type Factory = (require: (path: string) => unknown, module: Module, exports: unknown) => void;

/**
 * Names of the subpackages whose files may be read. addressOf checks it for each path under
 * parts/.
 */
export const loadedParts = new Set<string>();
const modules = new Map<string, Module>();

function addressOf(path: string): string {
  if (typeof path !== 'string' || /^\/|^\.|:/.test(path)) refuse(`"${path}" is no path in the package`);
  const [top, part] = path.split('/');
  if (top === 'parts' && !loadedParts.has(part)) refuse(`${path}: its subpackage has not been loaded`);
  return `${browser.origin}/package/${path}`;
}

/**
 * Blocks until the file is there, since require has to return its result at once. A browser allows
 * a response type on a synchronous request only in a worker.
 */
export function readSync(path: string): ArrayBuffer {
  const request = new browser.XMLHttpRequest();
  request.open('GET', addressOf(path), false);
  request.responseType = 'arraybuffer';
  request.send();
  if (request.status !== 200) refuse(`${path} is not in the package`);
  return request.response;
}

/** The test has wrapped each script in a call of `define`. */
export function requireFile(path: string): unknown {
  let module = modules.get(path);
  if (!module) {
    let factory: Factory | undefined;
    Object.assign(globalThis, {
      define: (given: Factory) => {
        factory = given;
      },
    });
    // Runs the script before it returns, so `define` has set the factory by the next line.
    browser.importScripts(addressOf(path));
    Reflect.deleteProperty(globalThis, 'define');
    module = { exports: {} };
    // Stored before the factory runs: two files that require each other then get the exports as
    // filled so far, instead of recursing without end.
    modules.set(path, module);
    // Resolves against the requiring file: "./b.js" within "parts/a/game.js" becomes
    // "parts/a/b.js".
    const beside = (other: string) => new browser.URL(other, `file:///${path}`).pathname.slice(1);
    factory?.((other) => requireFile(beside(other)), module, module.exports);
  }
  return module.exports;
}

const { subpackages } = JSON.parse(new browser.TextDecoder().decode(readSync('game.json')));

export const fileCalls = {
  loadSubpackage(options: Callbacks & { name: string }) {
    demand('loadSubpackage', options, { name: 'string' });
    const part = subpackages.find(({ name }: { name: string }) => name === options.name);
    setTimeout(() => {
      if (!part) return options.fail?.({ errMsg: `no subpackage "${options.name}"` });
      // Must precede requireFile, or addressOf would refuse the subpackage's own game.js.
      loadedParts.add(part.name);
      requireFile(`${part.root}game.js`);
      options.success?.({});
    }, 20);
  },
  getFileSystemManager: () => ({
    readFile(options: Callbacks & { filePath: string }) {
      // Read outside the timer, so a refused path throws at the call and doesn't reach `fail`.
      const data = readSync(options.filePath);
      setTimeout(() => options.success?.({ data }));
    },
  }),
};
