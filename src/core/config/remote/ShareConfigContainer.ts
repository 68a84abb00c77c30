import { BonusCode } from '../../enums/BonusCode';
import { LocalStorageEnum } from '../../enums/LocalStorageEnum';
import type { ConfigCallback } from '../BaseConfigContainer';
import type { ConfigManager } from '../ConfigManager';
import { sharePictureUrl } from './remoteDocument';
import { VersionedConfigContainer } from './VersionedConfigContainer';

export interface ShareInfo {
  title: string;
  description: string;
  imgUrl: string;
  strategyType: string;
}

/** How the client judges whether a share went through, which the host doesn't tell. */
export interface ShareStrategy {
  /** From 0 to 1. */
  failChance: number;
  /** Milliseconds that a share takes at least. */
  successTime: number;
  failTips: string[];
}

export const ShareStrategyType = {
  SafeStrategy: 'safeStrategy',
} as const;

interface ShareConfigData {
  /** By share point, as text; "default" for all others. */
  shareInfoConfig?: Record<string, ShareInfo>;
  shareStrategyConfig?: Record<string, ShareStrategy[]>;
}

const defaultStrategies: ShareStrategy[] = [{ failChance: 0, failTips: ['分享失败'], successTime: 3000 }];

/** What shares say, and how they are judged. */
export class ShareConfigContainer extends VersionedConfigContainer<ShareConfigData> {
  constructor(callback: ConfigCallback, manager: ConfigManager) {
    const source = {
      version: 'shareConfigVersion',
      storage: LocalStorageEnum.SHARE_CONFIG,
      word: '分享',
      missing: 'gameConfig中没有分享相关的配置,请检查! .shareConfigVersion',
    } as const;
    super(source, callback, manager);
  }

  getShareConfigVersion() {
    return this.getConfigVersion();
  }

  readLocalShareConfig() {
    return this.readLocalConfig();
  }

  loadShareConfig(version: string): void {
    this.loadConfig(version);
  }

  protected override get steps() {
    return [this.getShareConfigVersion, this.readLocalShareConfig, this.loadShareConfig] as const;
  }

  getShareInfo(code: BonusCode): ShareInfo | undefined {
    const infos = this.data?.shareInfoConfig;
    if (infos) return infos[code] ?? infos.default;
    return {
      title: '三点一线：吃饭、睡觉、玩麻将。',
      description: '默认分享',
      imgUrl: sharePictureUrl(this.manager),
      strategyType: ShareStrategyType.SafeStrategy,
    };
  }

  getShareStrategyArray(code: BonusCode): ShareStrategy[] {
    const type = this.getShareInfo(code)?.strategyType;
    return (type && this.data?.shareStrategyConfig?.[type]) || defaultStrategies;
  }

  /** The host's own menu shares with the same words. */
  protected override onReady(): void {
    const info = this.getShareInfo(BonusCode.RIGHT_UP);
    if (info) appContext.sdk.initRightUpShare(info.title, info.imgUrl, info.description);
  }
}
