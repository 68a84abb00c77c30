import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { RoomCmd } from '../../net/messages';
import { ReviveGiftHandler } from './ReviveGiftHandler';

/** One gift, which may be for the first purchase only. */
export class PushSingleGiftReviveGiftDataHandler extends ReviveGiftHandler<RoomCmd.PushSingleGiftReviveGiftData> {
  protected showGifts(offer: RoomCmd.PushSingleGiftReviveGiftData, seconds: number): void {
    open(UIEnum.SINGLE_RESURGENCE_DIALOG, [offer, seconds]);
  }
}
