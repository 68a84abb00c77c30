import { host } from '../../engine';

export interface LaunchOptions {
  /** Says what the game was opened from. */
  scene?: number;
  query?: Record<string, string | undefined>;
}

/** The part of the WeChat runtime that is needed before there is a platform adapter. */
interface Wechat {
  getStorageSync(key: string): unknown;
  setStorageSync(key: string, value: unknown): void;
  removeStorageSync(key: string): void;
  getLaunchOptionsSync(): LaunchOptions;
  reportEvent?(name: string, record: object): void;
}

/** The WeChat runtime, where the client runs on it. */
export function wechat(): Wechat | null {
  return host.isWechat ? ((globalThis as { wx?: Wechat }).wx ?? null) : null;
}
