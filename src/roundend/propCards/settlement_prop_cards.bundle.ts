/*
 * Ties the names of the three card dialogs to their prefabs and lists two sheets for them.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { critCardDialog, reviveCardOffer, shieldCardDialog } from './PropCardDialog.layout';

export default viewBundle(
  {
    SettlementCritCardDialog: critCardDialog,
    SettlementShieldCardDialog: shieldCardDialog,
    SettlementReviveCardDialog: reviveCardOffer,
  },
  { sheets: ['posters', 'card-offers'] },
);
