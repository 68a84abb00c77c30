import { LogUtil } from '../log/LogUtil';
import { BaseConfigContainer, type ConfigCallback } from './BaseConfigContainer';
import type { FanConfigData } from './FanConfigData';
import { byKey, loadConfigFile } from './loadConfigFile';

/** The scoring patterns, `config/fan`. */
export class FanConfigContainer extends BaseConfigContainer {
  #rows = new Map<number, FanConfigData>();

  constructor(callback: ConfigCallback) {
    super();
    loadConfigFile<FanConfigData[]>(
      'config/fan',
      (rows) => {
        if (!Array.isArray(rows) || rows.length === 0) return;
        this.#rows = byKey(rows, 'type');
        callback?.();
      },
      (error) => LogUtil.error(error),
    );
  }

  getFanConfig(type: number): FanConfigData | undefined {
    return this.#rows.get(type);
  }
}
