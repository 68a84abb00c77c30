import { UIEnum } from '../../core/enums/UIEnum';
import type { RoomCmd } from '../../net/messages';
import { ReviveGiftHandler } from './ReviveGiftHandler';

/** One gift, which may be for the first purchase only. */
export class PushSingleGiftReviveGiftDataHandler extends ReviveGiftHandler<RoomCmd.PushSingleGiftReviveGiftData> {
  protected readonly view = UIEnum.SINGLE_RESURGENCE_DIALOG;
}
