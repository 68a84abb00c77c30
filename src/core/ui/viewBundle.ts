import type { BundleContents, Prefab } from '../../engine';
import { loadFirstLook } from './kit/firstLook';
import { loadBrush } from './kit/fonts';
import { loadSheets } from './kit/sheets';

/** What must have come before a layout can be built, beside the first look. */
export interface Look {
  sheets?: readonly string[];
  /** The brush script. */
  brush?: boolean;
}

export async function loadLook({ sheets = [], brush = false }: Look): Promise<void> {
  await Promise.all([loadFirstLook(), loadSheets(...sheets), brush && loadBrush()]);
}

/** A prefab, alone or with what it needs beyond the look of its bundle. */
type Entry = Prefab | [Prefab, Look];

/**
 * The default export of a file `mail.bundle.ts`, which is thereby the asset bundle "mail":
 *
 *     export default viewBundle({ MailDialog: mailDialog, MailDetailDialog: mailDetail }, { sheets: ['social'] });
 *
 * The keys are the paths below "prefab/", as the view table has them.
 */
export function viewBundle(views: Record<string, Entry>, shared: Look = {}): BundleContents {
  const assets = Object.entries(views).map(([name, entry]) => {
    const [prefab, own = {}] = Array.isArray(entry) ? entry : [entry];
    return [`prefab/${name}`, () => Promise.all([loadLook(shared), loadLook(own)]).then(() => prefab)];
  });
  return { assets: Object.fromEntries(assets) };
}
