import { LoadStatics } from './core/LoadStatics';
import { PlatformUtil } from './core/util/PlatformUtil';
import * as engine from './engine';

declare global {
  /** The engine's classes, so that a script can reach nodes and views. */
  var engine: typeof import('./engine');
}

/** What hot-fix scripts find by name beside `appContext` and the other globals that publish themselves. */
export function publishGlobals(): void {
  Object.assign(globalThis, { engine, LoadStatics, PlatformUtil });
}
