/*
 * Shows the gift choice once ReviveGiftHandler has dealt with the free relief.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import type { RoomCmd } from '../../net/messages';
import { ReviveGiftHandler } from './ReviveGiftHandler';
import type { ReviveOffer } from './ReviveOffer';

/** Several gifts to choose from. */
export class PushReviveGiftDataHandler extends ReviveGiftHandler<RoomCmd.PushReviveGiftData> {
  protected showGifts(push: RoomCmd.PushReviveGiftData, seconds: number, offer: ReviveOffer): void {
    // Opened through the offer, so that the dialog is hidden when the offer ends.
    offer.showUI(UIEnum.RESURGENCE_DIALOG, (dialog) => dialog.bindData(push, seconds));
  }
}
