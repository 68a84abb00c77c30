import { loadBrush, loadSheets } from '../../core/ui/kit';
import type { BundleContents } from '../../engine';

/** The look of both panels; the tiles on it are those of the table. */
const look = () => Promise.all([loadSheets('table', 'tiles', 'numbers'), loadBrush()]);

export default {
  assets: {
    async 'prefab/GamePanel'() {
      const [{ gamePanel }] = await Promise.all([import('./GamePanel'), look()]);
      return gamePanel;
    },
  },
} satisfies BundleContents;
