/*
 * Starts the import and the two sheets together, so the wait is that of the slower, not the sum.
 */
import { loadSheets } from '../../core/ui/kit';
import type { BundleContents } from '../../engine';

export default {
  assets: {
    async 'prefab/ReviveGiveUpDialog'() {
      const [{ reviveGiveUpDialog }] = await Promise.all([
        import('./ReviveGiveUpDialog'),
        loadSheets('tiles', 'revive'),
      ]);
      return reviveGiveUpDialog;
    },
  },
} satisfies BundleContents;
