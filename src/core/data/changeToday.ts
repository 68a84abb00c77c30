import { store, stored } from '../../net/store';
import { DataEnum } from '../enums/DataEnum';
import type { UserDailyData } from './UserDailyData';

/** Changes the player's flags of the day; writing them back tells those who show them. */
export function changeToday(change: (today: UserDailyData) => void): void {
  const today = stored<UserDailyData>(DataEnum.USER_DAILY_DATA);
  if (!today) return;
  change(today);
  store(DataEnum.USER_DAILY_DATA, today);
}
