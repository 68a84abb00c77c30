import { Component, host } from '../../engine';
import { DataEnum } from '../enums/DataEnum';
import { ListenerEnum } from '../enums/ListenerEnum';
import { LocalStorageEnum } from '../enums/LocalStorageEnum';
import { DateUtil } from '../util/DateUtil';

/** Clears yesterday's counters: at the first start of a day, or at midnight when the game is open. */
export class DailyRestStorage extends Component {
  #today = host.now();

  override start(): void {
    this.resetStorage();
    this.schedule(() => this.#watchDate(), 1);
  }

  resetStorage(): void {
    const { sdk } = appContext;
    if (DateUtil.isSameDay(Number(sdk.getStorageSync(LocalStorageEnum.DAILY_RESET_TIME)))) return;
    sdk.setStorageSync(LocalStorageEnum.DAILY_RESET_TIME, host.now());
    sdk.removeStorageSync(LocalStorageEnum.TODAY_TOTAL_SHARE_COUNT);
    sdk.removeStorageSync(LocalStorageEnum.TODAY_TOTAL_VIDEO_COUNT);
    sdk.removeStorageSync(LocalStorageEnum.USER_DAILY_DATA);
    sdk.removeStorageSync(LocalStorageEnum.TODAY_ROOM_RETURN_HALL_COUNT);
    sdk.setStorageSync(LocalStorageEnum.NEW_USER_CONVERT_ROUND, 0);
    sdk.setStorageSync(LocalStorageEnum.POP_MAGIC_CARD_LOSE, 0);
    sdk.setStorageSync(LocalStorageEnum.POP_MAGIC_CARD_HONG_ZHONG_VIDEO, 0);
    sdk.setStorageSync(LocalStorageEnum.USE_VIDEO_HONG_ZHONG_START_COUNT, 0);
  }

  /** Another page may have cleared them first: this one shows them anew in any case. */
  #watchDate(): void {
    if (DateUtil.isSameDay(this.#today)) return;
    this.#today = host.now();
    this.resetStorage();
    appContext.dataRep.getContainer(DataEnum.USER_DAILY_DATA)?.invalidate(this.#today);
    appContext.listenerMgr.trigger(ListenerEnum.NEW_DAY);
  }
}
