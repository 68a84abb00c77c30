/*
 * Fetches the dialog's module and its single sheet together, then hands over the view.
 */
import { loadSheets } from '../../core/ui/kit';
import type { BundleContents } from '../../engine';

export default {
  assets: {
    async 'prefab/WarmTipDialog'() {
      const [{ warmTipDialog }] = await Promise.all([import('./WarmTipDialog'), loadSheets('tiles')]);
      return warmTipDialog;
    },
  },
} satisfies BundleContents;
