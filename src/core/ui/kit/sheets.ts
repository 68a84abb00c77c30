import { frames, loadSheet, type SheetManifest } from '../../../engine';

const manifests = import.meta.glob<SheetManifest>('../../../generated/art/*.json', {
  eager: true,
  import: 'default',
});
const pictures = import.meta.glob<string>('../../../generated/art/*.webp', {
  eager: true,
  query: '?url',
  import: 'default',
});

const loading = new Map<string, Promise<void>>();

/**
 * Fetches sheets of drawings, each once: `await loadSheets('kit', 'icons')`. From then on `frame()` knows what is on
 * them. `art/index.ts` says which drawing lies on which sheet.
 */
export async function loadSheets(...names: string[]): Promise<void> {
  await Promise.all(
    names.map((name) => {
      const present = loading.get(name) ?? load(name);
      loading.set(name, present);
      // What failed is tried again the next time.
      present.catch(() => loading.delete(name));
      return present;
    }),
  );
}

async function load(name: string): Promise<void> {
  const manifest = manifests[`../../../generated/art/${name}.json`];
  if (!manifest) throw new Error(`there is no sheet "${name}"`);
  await loadSheet(manifest, pictures[`../../../generated/art/${name}.webp`]);
}

/** As on a new page, for the next test. */
export function forgetSheets(): void {
  loading.clear();
  frames.clear();
}
