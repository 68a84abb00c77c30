/*
 * Brings in the dialog for unreceived goods along with the glow sheet, and waits for both before
 * returning the prefab.
 */
import { loadSheets } from '../../core/ui/kit';
import type { BundleContents } from '../../engine';

export default {
  assets: {
    async 'prefab/AcquireUnreceivedPropsDialog'() {
      const [{ acquireUnreceivedPropsDialog }] = await Promise.all([
        import('./AcquireUnreceivedPropsDialog'),
        loadSheets('glow'),
      ]);
      return acquireUnreceivedPropsDialog;
    },
  },
} satisfies BundleContents;
