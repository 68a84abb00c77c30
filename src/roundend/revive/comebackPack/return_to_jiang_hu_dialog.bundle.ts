/*
 * Bundles the comeback pack's dialog with the shared poster sheets and one of its own.
 */
import { viewBundle } from '../../../core/ui/viewBundle';
import { POSTER_SHEETS } from '../../../payment/offers/poster';
import { returnToJiangHuDialog } from './ReturnToJiangHuDialog.layout';

export default viewBundle(
  { ReturnToJiangHuDialog: returnToJiangHuDialog },
  { sheets: [...POSTER_SHEETS, 'comeback-pack'] },
);
