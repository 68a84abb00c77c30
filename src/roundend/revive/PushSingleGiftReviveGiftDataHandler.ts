/*
 * Opens the single gift dialog as the last step of ReviveGiftHandler.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import type { RoomCmd } from '../../net/messages';
import { ReviveGiftHandler } from './ReviveGiftHandler';
import type { ReviveOffer } from './ReviveOffer';

/** One gift, which may be for the first purchase only. */
export class PushSingleGiftReviveGiftDataHandler extends ReviveGiftHandler<RoomCmd.PushSingleGiftReviveGiftData> {
  /**
   * The seconds are already reduced: a push of 30 leaves 15 after a relief that was closed
   * quickly.
   */
  protected showGifts(push: RoomCmd.PushSingleGiftReviveGiftData, seconds: number, offer: ReviveOffer): void {
    offer.showUI(UIEnum.SINGLE_RESURGENCE_DIALOG, (dialog) => dialog.bindData(push, seconds));
  }
}
