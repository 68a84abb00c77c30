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
  gameList?: Array<GameListData | null>;
}

export const GameItemType = { HALL: 0, OLD_BACK: 1 } as const;

/** A game in a list: that of the hall, or one for returning players. */
export interface GameItemData {
  name: string;
  appId: string;
  imgUrl?: string;
  oldBackImgUrl?: string;
  type?: (typeof GameItemType)[keyof typeof GameItemType];
}

export type Placement =
  'hall' | 'room' | 'back_hall' | 'daily_welfare' | 'rank' | 'settle' | 'select_room' | 'hall_big';

/** Where such icons stand. Without an entry for the hall there are none. */
export interface NavigateData extends Partial<Record<Placement, IconConfigData | null>> {
  /** The hall's list of more games. */
  gameDatas?: Array<GameItemData | null>;
  /** Kept as it comes; no view reads it. */
  customBanner?: unknown;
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
