import { loadBrush, loadSheets } from '../../core/ui/kit';
import type { BundleContents } from '../../engine';

/** Both panels are laid out alike. Their tiles are those of the table. */
async function load(...sheets: string[]) {
  const look = [loadSheets('table', 'tiles', 'glow', 'icons', ...sheets), loadBrush()];
  const [panels] = await Promise.all([import('./GamePanel'), ...look]);
  return panels;
}

export default {
  assets: {
    'prefab/GamePanel': async () => (await load()).gamePanel,
    'prefab/RankGamePanel': async () => (await load('ranks')).rankGamePanel,
  },
} satisfies BundleContents;
