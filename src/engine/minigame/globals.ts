/** Gives the libraries the few globals that they take for granted and the runtime lacks. Runs before they load. */
import { strFromU8, strToU8 } from 'fflate';
import { runtime } from './runtime';

const timer = runtime().getPerformance();
const start = timer.now();

const standIns = {
  navigator: { userAgent: 'minigame' },
  // The interface's library looks here for a way to split texts, and does without.
  Intl: {},
  performance: { now: () => (timer.now() - start) / 1000 },
  WeakRef: class {
    constructor(private readonly target: object) {}
    deref(): object {
      return this.target;
    }
  },
  FinalizationRegistry: class {
    register(): void {}
    unregister(): void {}
  },
  TextEncoder: class {
    encode(text = ''): Uint8Array {
      return strToU8(text);
    }
  },
  TextDecoder: class {
    decode(bytes = new Uint8Array()): string {
      return strFromU8(bytes);
    }
  },
};

for (const [name, standIn] of Object.entries(standIns)) {
  if (!(name in globalThis)) Object.assign(globalThis, { [name]: standIn });
}
