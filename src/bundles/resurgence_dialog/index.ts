/*
 * Loads the dialog's code and four sheets in parallel; if either fails, the asset's promise
 * rejects and yields no view.
 */
import { loadSheets } from '../../core/ui/kit';
import type { BundleContents } from '../../engine';

export default {
  assets: {
    async 'prefab/ResurgenceDialog'() {
      const [{ resurgenceDialog }] = await Promise.all([
        import('./ResurgenceDialog'),
        loadSheets('glow', 'icons', 'numbers', 'revive'),
      ]);
      return resurgenceDialog;
    },
  },
} satisfies BundleContents;
