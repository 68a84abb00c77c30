import type { LocalStorageEnum } from '../enums/LocalStorageEnum';

/** Whether true was stored. An app shell gives it back as text, where "false" must not pass for a yes. */
export function storedFlag(key: LocalStorageEnum): boolean {
  return String(appContext.sdk.getStorageSync(key)) === 'true';
}
