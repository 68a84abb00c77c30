import { LocalStorageEnum } from '../../enums/LocalStorageEnum';
import type { ConfigCallback } from '../BaseConfigContainer';
import type { ConfigManager } from '../ConfigManager';
import { VersionedConfigContainer } from './VersionedConfigContainer';

/** Another mini game that the client points to. */
export interface GameListData {
  name: string;
  jumpAppId: string;
  jumpImageUrl: string;
}

/** An icon that shows one game after the other. */
export interface IconConfigData {
  /** Seconds. */
  jumpInterval?: number;
  jumpSwitch?: boolean;
  gameList?: GameListData[];
}

type Place = 'hall' | 'room' | 'back_hall' | 'daily_welfare' | 'rank' | 'settle' | 'select_room' | 'hall_big';

/** Where such icons stand; a place that is missing shows the hall's. */
export interface NavigateData extends Partial<Record<Place, IconConfigData | null>> {
  /** The hall's list of more games. */
  gameDatas?: GameListData[];
}

export class NavigateConfigContainer extends VersionedConfigContainer<NavigateData> {
  constructor(callback: ConfigCallback, manager: ConfigManager) {
    const source = {
      version: 'navigateConfigVersion',
      storage: LocalStorageEnum.NAVIGATE_CONFIG,
      word: '导量',
      missing: 'gameConfig中没有[导出]相关的配置,请检查! .navigateConfig',
    } as const;
    super(source, callback, manager);
  }

  getNavigateData(): NavigateData {
    return this.data ?? {};
  }
}
