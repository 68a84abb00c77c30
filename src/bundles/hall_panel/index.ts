/*
 * Fetches the hall's code and its sheet side by side, and waits for both.
 */
import { loadSheets } from '../../core/ui/kit';
import type { BundleContents } from '../../engine';

export default {
  assets: {
    async 'prefab/HallPanel'() {
      const [{ hallPanel }] = await Promise.all([import('./HallPanel'), loadSheets('hall')]);
      return hallPanel;
    },
  },
} satisfies BundleContents;
