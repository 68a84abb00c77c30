/*
 * Turns the rows of a bundled file into a map from numeric code to name. A code that has no row,
 * also before the file is in or after a failed load, still gets a record, newly built from the
 * number and not kept.
 */
import { LogUtil } from '../log/LogUtil';
import { BaseConfigContainer, type ConfigCallback } from './BaseConfigContainer';
import { loadConfigFile } from './loadConfigFile';
import { ShareConfig } from './ShareConfig';

/** What analytics calls the reward points, `config/share`. */
export class ShareLocalConfigContainer extends BaseConfigContainer {
  readonly #rows = new Map<number, ShareConfig>();

  constructor(callback: ConfigCallback) {
    super();
    loadConfigFile<Array<{ code: string; name: string }>>(
      'config/share',
      (rows) => {
        // Callers ask by number, so the text "1005" has to become the key 1005 or the lookup would
        // miss.
        for (const { code, name } of rows) this.#rows.set(Number(code), new ShareConfig(Number(code), name));
        callback?.();
      },
      (error) => LogUtil.error('load share config fail', error),
    );
  }

  /** A point without a name is called by its number. */
  getShareConfig(code: number): ShareConfig {
    return this.#rows.get(code) ?? new ShareConfig(code, String(code));
  }
}
