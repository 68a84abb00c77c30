/*
 * Waits for the view's module and its sheets at once; only the module's export is kept from the
 * results.
 */
import { loadSheets } from '../../core/ui/kit';
import type { BundleContents } from '../../engine';

export default {
  assets: {
    async 'prefab/RoomReliefDialog'() {
      const [{ roomReliefDialog }] = await Promise.all([
        import('./RoomReliefDialog'),
        loadSheets('glow', 'icons', 'numbers', 'revive'),
      ]);
      return roomReliefDialog;
    },
  },
} satisfies BundleContents;
