import { host } from '../../engine';
import { wechat } from '../util/wechat';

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
      if (runtime) return runtime.getStorageSync(key);
      const text = host.storage.get(key);
      return text ? unwrap(key, text) : undefined;
    }),

  set: (key: string, value: unknown): void =>
    guarded(() => {
      const runtime = wechat();
      if (runtime) runtime.setStorageSync(key, value);
      else host.storage.set(key, host.isNative ? String(value) : JSON.stringify({ value }));
    }),

  remove: (key: string): void =>
    guarded(() => {
      const runtime = wechat();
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
