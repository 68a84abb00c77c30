import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { RoomCmd } from '../../net/messages';
import { ReviveGiftHandler } from './ReviveGiftHandler';

/** Several gifts to choose from. */
export class PushReviveGiftDataHandler extends ReviveGiftHandler<RoomCmd.PushReviveGiftData> {
  protected showGifts(offer: RoomCmd.PushReviveGiftData, seconds: number): void {
    open(UIEnum.RESURGENCE_DIALOG, [offer, seconds]);
  }
}
