import { LogUtil } from '../log/LogUtil';
import { BaseConfigContainer, type ConfigCallback } from './BaseConfigContainer';
import { reportLaunchFailure } from './launchFailure';
import { loadConfigFile } from './loadConfigFile';

/** A row of the view table. */
export interface UIConfig {
  /** Names the view and its prefab. */
  name: string;
  description: string;
  /** Panel, dialog or tip, as `UIType` numbers them. */
  type: number;
  /** The asset bundle of the prefab; empty when it is always loaded. */
  bundle: string;
  /** The prefab's folder, with a slash at the end. */
  url: string;
  zIndex: number;
  deleteBundleAfterClose: boolean;
}

/** The view table `config/ui`, without which nothing can be shown. Its file holds only texts. */
export class UIConfigContainer extends BaseConfigContainer {
  readonly uiMap = new Map<string, UIConfig>();

  constructor(callback: ConfigCallback) {
    super();
    loadConfigFile<Array<Record<keyof UIConfig, string>>>(
      'config/ui',
      (rows) => {
        for (const row of rows) {
          this.uiMap.set(row.name, {
            ...row,
            type: Number(row.type),
            zIndex: Number(row.zIndex),
            deleteBundleAfterClose: String(row.deleteBundleAfterClose) === 'true',
          });
        }
        callback?.();
      },
      (error) => {
        LogUtil.error('load ui config fail', error);
        reportLaunchFailure();
      },
    );
  }

  getUIConfig(name: string): UIConfig | undefined {
    return this.uiMap.get(name);
  }
}
