import { UIEnum } from '../../core/enums/UIEnum';
import type { RoomCmd } from '../../net/messages';
import { ReviveGiftHandler } from './ReviveGiftHandler';

/** Several gifts to choose from. */
export class PushReviveGiftDataHandler extends ReviveGiftHandler<RoomCmd.PushReviveGiftData> {
  protected readonly view = UIEnum.RESURGENCE_DIALOG;
}
