import { showTier } from '../../core/ui/showTier';
import type { Label, Sprite } from '../../engine';

/** Writes a tier's name into a row and puts its emblem beside it. */
export function showRowTier(row: { rankName: Label; rankIcon: Sprite }, level: number): void {
  row.rankName.string = appContext.configHelper.getRankConfigData(level)?.name ?? '';
  showTier(row.rankIcon, level, 'row');
}
