/*
 * Serves two settlement views from one module, each after its graphics have loaded.
 */
import { loadBrush, loadSheets } from '../../core/ui/kit';
import type { BundleContents } from '../../engine';

/**
 * A function, so that loading starts when a view is requested and not when this module is
 * evaluated. The rank view adds one more sheet to it.
 */
const look = () => Promise.all([loadSheets('glow', 'table', 'tiles', 'numbers', 'settlement'), loadBrush()]);

export default {
  assets: {
    async 'prefab/SettlementDialog'() {
      const [{ settlementDialog }] = await Promise.all([import('./SettlementDialog'), look()]);
      return settlementDialog;
    },
    async 'prefab/RankSettlementDialog'() {
      const [{ rankSettlementDialog }] = await Promise.all([
        import('./SettlementDialog'),
        look(),
        loadSheets('ranks'),
      ]);
      return rankSettlementDialog;
    },
  },
} satisfies BundleContents;
