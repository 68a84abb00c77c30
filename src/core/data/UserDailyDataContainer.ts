import { UserDailyData } from './UserDailyData';
import { WxStorageDataContainer } from './WxStorageDataContainer';

export class UserDailyDataContainer extends WxStorageDataContainer<UserDailyData> {
  protected override createEmpty(): UserDailyData {
    return new UserDailyData();
  }
}
