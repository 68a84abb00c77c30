import { LoadStatics } from './core/LoadStatics';
import { PlatformUtil } from './core/util/PlatformUtil';
import * as classes from './engine';
import { ShellHelper } from './platform/shell/ShellHelper';

declare global {
  /** The engine's classes, so that a script can reach nodes and views. */
  var engine: typeof classes;
}

/** What hot-fix scripts find by name beside `appContext` and the other globals that publish themselves. */
export function publishGlobals(): void {
  Object.assign(globalThis, { engine: classes, LoadStatics, PlatformUtil, appHelper: new ShellHelper() });
}
