/*
 * Yields the dialog once its module and its four sheets have arrived, so it is not built before
 * its pictures.
 */
import { loadSheets } from '../../core/ui/kit';
import type { BundleContents } from '../../engine';

export default {
  assets: {
    async 'prefab/ReviveCardDialog'() {
      const [{ reviveCardDialog }] = await Promise.all([
        import('./ReviveCardDialog'),
        loadSheets('glow', 'icons', 'numbers', 'revive'),
      ]);
      return reviveCardDialog;
    },
  },
} satisfies BundleContents;
