/*
 * Offers the two rule dialogs as one bundle that names the tiles sheet; the simple one also names
 * the settlement sheet.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { detailRuleDialog } from './ChooseRoomDetailRuleDialog.layout';
import { simpleRuleDialog } from './ChooseRoomSimpleRuleDialog.layout';

export default viewBundle(
  {
    ChooseRoomSimpleRuleDialog: [simpleRuleDialog, { sheets: ['settlement'] }],
    ChooseRoomDetailRuleDialog: detailRuleDialog,
  },
  { sheets: ['tiles'] },
);
