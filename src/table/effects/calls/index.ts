import type { BundleContents } from '../../../engine';
import { EffectSpinePathEnum } from '../EffectSpinePathEnum';

/** One brush writes every call and winning pattern; the paths only say which. It comes with the first of them. */
const write = async (path: string) => (await import('./calls')).loadCalls(path);

export const tableCalls: BundleContents['assets'] = Object.fromEntries(
  Object.values(EffectSpinePathEnum).map((path) => [path, write]),
);
