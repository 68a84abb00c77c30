/*
 * Holds the view back until both its module and the sheets it draws from are there, fetching the
 * two concurrently.
 */
import { loadSheets } from '../../core/ui/kit';
import type { BundleContents } from '../../engine';

export default {
  assets: {
    async 'prefab/SingleResurgenceDialog'() {
      const [{ singleResurgenceDialog }] = await Promise.all([
        import('./SingleResurgenceDialog'),
        loadSheets('glow', 'icons', 'numbers', 'revive'),
      ]);
      return singleResurgenceDialog;
    },
  },
} satisfies BundleContents;
