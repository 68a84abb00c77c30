/*
 * Fetches the benefit dialog's module and four sheets in parallel, so the prefab is returned only
 * once both have loaded.
 */
import { loadSheets } from '../../core/ui/kit';
import type { BundleContents } from '../../engine';

export default {
  assets: {
    async 'prefab/BenefitDialog'() {
      const [{ benefitDialog }] = await Promise.all([
        import('./BenefitDialog'),
        loadSheets('glow', 'icons', 'numbers', 'revive'),
      ]);
      return benefitDialog;
    },
  },
} satisfies BundleContents;
