/*
 * Bundles the dialog's prefab under its view name with its two sheets.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { goodStartHongZhongDialog } from './GoodStartHongZhongDialog.layout';

export default viewBundle(
  { GoodStartHongZhongDialog: goodStartHongZhongDialog },
  { sheets: ['posters', 'good-start'] },
);
