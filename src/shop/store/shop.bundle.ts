/*
 * Bundles the shop panel and the dialog for buying a decoration under their view names, with one
 * list of sheets for both.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { decorationBuyDetailDialog } from '../decorations/DecorationBuyDetailDialog.layout';
import { shopPanel } from './ShopPanel.layout';

export default viewBundle(
  { ShopPanel: shopPanel, DecorationBuyDetailDialog: decorationBuyDetailDialog },
  { sheets: ['cabinet', 'wares', 'shop', 'decorations'] },
);
