import { type BundleContents, bundles } from '../engine';

const files = import.meta.glob<{ default: BundleContents }>('../**/*.bundle.ts');

/** Every file `NAME.bundle.ts` is an asset bundle: a chunk of its own, fetched when one of its views first opens. */
export function registerBundles(): void {
  for (const [path, load] of Object.entries(files)) {
    bundles.register(path.slice(path.lastIndexOf('/') + 1, -'.bundle.ts'.length), load);
  }
}
