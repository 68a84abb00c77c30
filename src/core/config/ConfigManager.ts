import { LoadStatics } from '../LoadStatics';
import { LogUtil } from '../log/LogUtil';
import type { BaseConfigContainer, ConfigCallback, ConfigContainerClass } from './BaseConfigContainer';
import { GameConfigContainer } from './GameConfigContainer';
import type { GameConfigData } from './GameConfigData';
import { NoticeConfigContainer, type NoticeConfigData } from './remote/NoticeConfigContainer';
import { RemoteGameConfigContainer } from './remote/RemoteGameConfigContainer';
import type { RemoteGameConfigData } from './remote/RemoteGameConfigData';
import { UserPopConfigContainer, type UserPopConfigData } from './remote/UserPopConfigContainer';

// biome-ignore lint/suspicious/noExplicitAny: the map holds classes with callbacks of all kinds
type AnyContainerClass = ConfigContainerClass<any, any>;

/** Every source of configuration by its class, one of each. */
export class ConfigManager {
  readonly configMap = new Map<AnyContainerClass, BaseConfigContainer>();

  /** Makes the container anew, which starts its load. Readers see the new one at once. */
  loadConfig<Container extends BaseConfigContainer, Data>(
    type: ConfigContainerClass<Container, Data>,
    callback: ConfigCallback<Data> = null,
  ): void {
    this.configMap.set(type, new type(callback, this));
  }

  getConfig<Container extends BaseConfigContainer, Data>(
    type: ConfigContainerClass<Container, Data>,
  ): Container | null {
    return (this.configMap.get(type) as Container | undefined) ?? null;
  }

  getGameConfigData(): GameConfigData | null {
    return this.getConfig(GameConfigContainer)?.getGameConfigData() ?? null;
  }

  /** The feature switches; null until the player's user tag is known. */
  getRemoteGameConfigData(): RemoteGameConfigData | null {
    return this.getConfig(RemoteGameConfigContainer)?.getGameConfigData() ?? null;
  }

  getRemoteNoticeConfigData(): NoticeConfigData | null {
    return this.getConfig(NoticeConfigContainer)?.getNoticeConfigData() ?? null;
  }

  /** The pop-ups for players with this player's label. */
  getUserPopConfigData(): UserPopConfigData | null {
    const byLabel = this.getConfig(UserPopConfigContainer)?.getGameConfigData() ?? null;
    LogUtil.log('popObject', byLabel);
    const queues = byLabel?.[LoadStatics.activeLabel] ?? null;
    LogUtil.log('popData', queues);
    return queues;
  }
}
