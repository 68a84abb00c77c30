/*
 * Loads the bankruptcy dialog's module and four sheets side by side, and returns the prefab when
 * all of them are there.
 */
import { loadSheets } from '../../core/ui/kit';
import type { BundleContents } from '../../engine';

export default {
  assets: {
    async 'prefab/BankruptcySubsidyDialog'() {
      const [{ bankruptcySubsidyDialog }] = await Promise.all([
        import('./BankruptcySubsidyDialog'),
        loadSheets('glow', 'icons', 'numbers', 'revive'),
      ]);
      return bankruptcySubsidyDialog;
    },
  },
} satisfies BundleContents;
