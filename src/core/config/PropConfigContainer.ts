import { BaseConfigContainer, type ConfigCallback } from './BaseConfigContainer';
import { byKey, loadConfigFileWithRetry } from './loadConfigFile';
import type { PropConfigData } from './PropConfigData';

/** Props, currencies and decorations, `config/PropConfig`. */
export class PropConfigContainer extends BaseConfigContainer {
  #rows = new Map<number, PropConfigData>();

  constructor(callback: ConfigCallback) {
    super();
    loadConfigFileWithRetry<{ propConfigData?: PropConfigData[] }>('config/PropConfig', (file) => {
      if (!file.propConfigData) return;
      this.#rows = byKey(file.propConfigData, 'code');
      callback?.();
    });
  }

  getPropConfigData(code: number): PropConfigData | null {
    return this.#rows.get(code) ?? null;
  }
}
