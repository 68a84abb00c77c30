import { host } from '../../engine';
import { wechat } from '../util/wechat';

/** What the mini-game's storage does not take, as it is full, for this run. A page's storage has its own memory. */
const refused = new Map<string, unknown>();

/**
 * The device's storage for those who cannot wait for the platform adapter. Both keep the same form.
 *
 * Web pages wrap each value as `{"value": …}`. The Android shell keeps plain text, and older installs there hold
 * both, so a text that is no such record is the value itself.
 *
 * A storage that fails holds nothing, and the game goes on without it.
 */
export const deviceStorage = {
  get: (key: string): unknown =>
    guarded(() => {
      const runtime = wechat();
      if (runtime) return refused.get(key) ?? runtime.getStorageSync(key);
      const text = host.storage.get(key);
      return text ? unwrap(key, text) : undefined;
    }),

  set: (key: string, value: unknown): void =>
    guarded(() => {
      const runtime = wechat();
      if (runtime) {
        refused.set(key, value);
        runtime.setStorageSync(key, value);
        refused.delete(key);
      } else host.storage.set(key, host.isNative ? String(value) : JSON.stringify({ value }));
    }),

  remove: (key: string): void =>
    guarded(() => {
      const runtime = wechat();
      refused.delete(key);
      if (runtime) runtime.removeStorageSync(key);
      else host.storage.remove(key);
    }),
};

function guarded<T>(use: () => T): T | undefined {
  try {
    return use();
  } catch (error) {
    console.error('storage', error);
    return undefined;
  }
}

function unwrap(key: string, text: string): unknown {
  try {
    const record: { value?: unknown } | null = JSON.parse(text);
    if (!host.isNative || (typeof record === 'object' && record && 'value' in record)) return record?.value;
  } catch (error) {
    if (!host.isNative) {
      console.error(`parse key ${key} error: ${error}`);
      host.storage.remove(key);
      return undefined;
    }
  }
  return text;
}
