import { UserDailyData } from './UserDailyData';
import { WxStorageDataContainer } from './WxStorageDataContainer';

/** Looks into the storage each time: another page may have begun the day, and a closed account leaves it empty. */
export class UserDailyDataContainer extends WxStorageDataContainer<UserDailyData> {
  override read(): UserDailyData {
    this.forget();
    return super.read();
  }

  protected override createEmpty(): UserDailyData {
    return new UserDailyData();
  }
}
