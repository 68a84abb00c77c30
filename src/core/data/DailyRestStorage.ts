import { Component } from '../../engine';
import { LocalStorageEnum } from '../enums/LocalStorageEnum';
import { LoadStatics } from '../LoadStatics';

/** Clears yesterday's counters at the first start of a day. */
export class DailyRestStorage extends Component {
  override start(): void {
    this.resetStorage();
  }

  resetStorage(): void {
    if (!LoadStatics.isTodayFirstLogin) return;
    const { sdk } = appContext;
    sdk.removeStorageSync(LocalStorageEnum.TODAY_TOTAL_SHARE_COUNT);
    sdk.removeStorageSync(LocalStorageEnum.TODAY_TOTAL_VIDEO_COUNT);
    sdk.removeStorageSync(LocalStorageEnum.USER_DAILY_DATA);
    sdk.removeStorageSync(LocalStorageEnum.TODAY_ROOM_RETURN_HALL_COUNT);
    sdk.setStorageSync(LocalStorageEnum.NEW_USER_CONVERT_ROUND, 0);
    sdk.setStorageSync(LocalStorageEnum.POP_MAGIC_CARD_LOSE, 0);
    sdk.setStorageSync(LocalStorageEnum.POP_MAGIC_CARD_HONG_ZHONG_VIDEO, 0);
    sdk.setStorageSync(LocalStorageEnum.USE_VIDEO_HONG_ZHONG_START_COUNT, 0);
  }
}
