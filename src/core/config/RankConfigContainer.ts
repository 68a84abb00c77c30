/*
 * Fetches the tier rows once, at construction, and answers lookups by code from a map. Until the
 * rows arrive, or if the load fails, a lookup gives null.
 */
import { BaseConfigContainer, type ConfigCallback } from './BaseConfigContainer';
import { byKey, loadConfigFileWithRetry } from './loadConfigFile';
import type { RankConfigData } from './RankConfigData';

/** The tiers of the ranked mode, `config/rank`. */
export class RankConfigContainer extends BaseConfigContainer {
  #rows = new Map<number, RankConfigData>();

  constructor(callback: ConfigCallback) {
    super();
    loadConfigFileWithRetry<RankConfigData[]>('config/rank', (rows) => {
      // The map is swapped in before the callback runs, so the callback can already look tiers up.
      this.#rows = byKey(rows, 'code');
      callback?.();
    });
  }

  getRankConfigData(code: number): RankConfigData | null {
    return this.#rows.get(code) ?? null;
  }
}
