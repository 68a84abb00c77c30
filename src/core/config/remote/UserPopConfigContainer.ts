import { LocalStorageEnum } from '../../enums/LocalStorageEnum';
import type { PopUIEnum } from '../../enums/PopUIEnum';
import type { ConfigCallback } from '../BaseConfigContainer';
import type { ConfigManager } from '../ConfigManager';
import { VersionedConfigContainer } from './VersionedConfigContainer';

/** What pops up for the rich and for the poor. */
export interface HallPanelPopUIData {
  hightConfig?: PopUIEnum[];
  lowConfig?: PopUIEnum[];
}

export interface BeanThresholds {
  /** With more beans than this a player counts as rich. */
  hightJinDou?: number;
  /** With fewer beans than this a player counts as poor. */
  lowJinDou?: number;
}

export interface HallPanelPopUIConfig extends BeanThresholds {
  /** For the first login of the day, … */
  firstLogin?: HallPanelPopUIData | null;
  /** … and for the later ones. */
  noFirstLogin?: HallPanelPopUIData | null;
}

export interface RoomReturnHallPopUIConfig extends BeanThresholds, HallPanelPopUIData {
  /** How often a day. */
  popCount?: number;
}

/** Which dialogs open by themselves, one after the other, and where. */
export interface UserPopConfigData {
  hallPanelPopUIQueue?: HallPanelPopUIConfig | null;
  chooseRoomPopUIQueue?: PopUIEnum[];
  smallSettlement?: PopUIEnum[];
  settlement?: PopUIEnum[];
  roomReturnHallPopUIQueue?: RoomReturnHallPopUIConfig | null;
  revivePopUIQueue?: PopUIEnum[];
}

/** The pop-ups by user label. */
export class UserPopConfigContainer extends VersionedConfigContainer<Record<string, UserPopConfigData>> {
  constructor(callback: ConfigCallback, manager: ConfigManager) {
    const source = {
      version: 'userPopConfigVersion',
      storage: LocalStorageEnum.USER_POP_CONFIG,
      word: '弹出',
      missing: 'gameConfig中没有[用户弹出]相关的配置,请检查! .userPopConfigVersion',
    } as const;
    super(source, callback, manager);
  }

  getUserPopConfigVersion() {
    return this.getConfigVersion();
  }

  readLocalPopConfig() {
    return this.readLocalConfig();
  }

  loadUserPopConfig(version: string): void {
    this.loadConfig(version);
  }

  protected override get steps() {
    return [this.getUserPopConfigVersion, this.readLocalPopConfig, this.loadUserPopConfig] as const;
  }

  getGameConfigData(): Record<string, UserPopConfigData> | null {
    return this.data;
  }
}
