import { type BundleContents, bundles } from '../engine';

const folders = import.meta.glob<{ default: BundleContents }>('./*/index.{ts,tsx}');

/** Every folder beside this file is an asset bundle: a chunk of its own, fetched when one of its views first opens. */
export function registerBundles(): void {
  for (const [path, load] of Object.entries(folders)) bundles.register(path.split('/')[1], load);
}
