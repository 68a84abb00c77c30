/*
 * Binds the notice texts to the storage key and version switch that VersionedConfigContainer works
 * with. The base constructor does all the work through steps: it gets the version, reads the
 * device's copy and downloads if the versions differ.
 */
import { LocalStorageEnum } from '../../enums/LocalStorageEnum';
import type { ConfigCallback } from '../BaseConfigContainer';
import type { ConfigManager } from '../ConfigManager';
import { VersionedConfigContainer } from './VersionedConfigContainer';

/** The texts of the notice's tabs; a tab without text stays hidden. */
export interface NoticeConfigData {
  greenGame?: string;
  loseWinNotice?: string;
  obeyRuleNotice?: string;
}

export class NoticeConfigContainer extends VersionedConfigContainer<NoticeConfigData> {
  constructor(callback: ConfigCallback, manager: ConfigManager) {
    const source = {
      version: 'noticeConfigVersion',
      storage: LocalStorageEnum.NOTICE_CONGIG,
      word: '公告',
      missing: 'gameConfig中没有[公告]相关的配置,请检查! .noticeConfig',
    } as const;
    super(source, callback, manager);
  }

  getNoticeConfigVersion() {
    return this.getConfigVersion();
  }

  readLocalNoticeConfig() {
    return this.readLocalConfig();
  }

  loadNoticeConfig(version: string): void {
    this.loadConfig(version);
  }

  /**
   * The base constructor reads this before any field of a subclass exists, so it has to be a
   * getter on the prototype. The base calls each function with this container as its object.
   */
  protected override get steps() {
    return [this.getNoticeConfigVersion, this.readLocalNoticeConfig, this.loadNoticeConfig] as const;
  }

  getNoticeConfigData(): NoticeConfigData | null {
    return this.data;
  }
}
