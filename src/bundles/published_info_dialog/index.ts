/*
 * Imports the dialog's module only when its asset is asked for.
 */
import type { BundleContents } from '../../engine';

export default {
  assets: {
    'prefab/PublishedInfoDialog': async () => (await import('./PublishedInfoDialog')).publishedInfoDialog,
  },
} satisfies BundleContents;
