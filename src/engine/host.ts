import type { Media } from './hostMedia';
import type { Network } from './hostNetwork';
import type { Box, Overlays } from './hostOverlays';
import type { Restart } from './hostRestart';

/**
 * The machine the game runs on: its clock, timers, storage, screen, speakers and network.
 *
 * One object, installed before the game loads: by a web page, by the mini-game runtime, or by a test. Nothing else
 * in the client counts on a browser being there.
 */
export interface Host extends Media, Network, Overlays, Partial<Restart> {
  readonly isWechat: boolean;
  readonly isNative: boolean;
  readonly isBrowser: boolean;
  /** "Android", "iOS", "Windows", "macOS", "Linux" or "" */
  readonly os: string;
  /** CSS pixels of the window the game fills. */
  readonly windowSize: Size;
  /** CSS pixels at the left and the right of the window that a notch may cover. */
  readonly notch?: number;
  /** Where the host shows a menu of its own over the game, at the upper right. */
  readonly menu?: Box;
  readonly screenSize: Size;
  /** Pixels of the display to a CSS pixel. */
  readonly pixelRatio: number;
  readonly storage: TextStorage;
  /** Whole milliseconds since 1970 that never run backwards. They jump when the device's clock is set right. */
  now(): number;
  /** Milliseconds that no such jump touches, for what the game itself times. They may stand still while the device sleeps. */
  elapsed(): number;
  /** Leaves frames out; the time between them stays the real one. */
  setFrameRate(rate: number): void;
  /** Real milliseconds; goes on while the page is hidden. */
  setTimer(run: () => void, milliseconds: number): TimerId;
  clearTimer(id: TimerId | undefined): void;
  onHide(run: () => void): void;
  onShow(run: () => void): void;
  /** Calls into the app shell around the page, where there is one. Only Android's methods have a signature. */
  callNative(className: string, method: string, signature: string, ...args: unknown[]): unknown;
  /** The analytics service that the page offers as `hostAnalytics`; most pages have none. */
  readonly analytics?: Record<string, (...args: unknown[]) => unknown>;
  /** The console as it was before anybody replaced its functions. */
  readonly console: Pick<Console, 'log' | 'info' | 'warn' | 'error'>;
}

export interface Size {
  width: number;
  height: number;
}

export type TimerId = number;

export interface TextStorage {
  get(key: string): string | null;
  set(key: string, value: string): void;
  remove(key: string): void;
  clear(): void;
}

export const designSize: Readonly<Size> = { width: 1334, height: 750 };

export let host: Host = undefined as unknown as Host;

export function setHost(next: Host): void {
  host = next;
}

/**
 * Milliseconds since 1970 that follow the device's clock forwards but never back: readers look for strictly
 * newer times, so a clock set back would freeze the table.
 */
export function steadyClock(deviceNow: () => number, monotonicNow: () => number): () => number {
  let last = deviceNow();
  let lastMonotonic = monotonicNow();
  return () => {
    const monotonic = monotonicNow();
    last = Math.max(last + (monotonic - lastMonotonic), deviceNow());
    lastMonotonic = monotonic;
    return Math.floor(last);
  };
}
