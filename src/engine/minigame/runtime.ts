import type { Pixels } from '../hostMedia';
import type { Box } from '../hostOverlays';

/** How the runtime answers what takes time. */
export interface Callbacks<T = unknown> {
  success?(result: T): void;
  fail?(error: { errMsg?: string; errCode?: number }): void;
  complete?(): void;
}

export interface Touches {
  /** Milliseconds since a moment that the runtime doesn't tell. */
  timeStamp?: number;
  /** All that are on the glass. */
  touches?: unknown[];
  changedTouches: Array<{ identifier: number; clientX: number; clientY: number }>;
}

export interface SocketTask {
  onOpen(run: () => void): void;
  onMessage(run: (event: { data: unknown }) => void): void;
  onClose(run: () => void): void;
  onError(run: (error: unknown) => void): void;
  send(options: { data: ArrayBuffer }): void;
  close(options: object): void;
}

export interface RequestOptions
  extends Callbacks<{ statusCode: number; data: unknown; resultCode?: number }> {
  url: string;
  method?: 'GET' | 'POST';
  header?: Record<string, string>;
  data?: string | object;
  /** "json", the standard, parses the reply. */
  dataType?: 'json' | 'text';
}

export interface ModalOptions extends Callbacks<{ confirm?: boolean; cancel?: boolean }> {
  title: string;
  content: string;
  showCancel: boolean;
}

type OnTyped = (run: (event: { value: string }) => void) => void;

/** What the engine asks of the WeChat mini-game runtime. Its canvases and pictures are of no browser's class. */
export interface Runtime {
  getSystemInfoSync(): {
    platform: string;
    pixelRatio: number;
    windowWidth: number;
    windowHeight: number;
    screenWidth: number;
    screenHeight: number;
    safeArea?: { left: number; right: number };
  };
  /** Where its own menu lies over the game. */
  getMenuButtonBoundingClientRect?(): Box;
  /** Microseconds. */
  getPerformance(): { now(): number };
  onShow(run: (options: never) => void): void;
  onHide(run: () => void): void;
  onWindowResize(run: () => void): void;
  /** The runtime has stopped all sound, for a call or a video, and leaves it to the game to go on. */
  onAudioInterruptionEnd(run: () => void): void;
  showModal(options: ModalOptions): void;
  restartMiniProgram(options: object): void;

  /** An entry that is missing reads as "". */
  getStorageSync(key: string): unknown;
  setStorageSync(key: string, value: unknown): void;
  removeStorageSync(key: string): void;
  clearStorageSync(): void;

  /** The first one is the screen. */
  createCanvas(): HTMLCanvasElement;
  createImage(): Pixels & {
    src: string;
    onload: (() => void) | null;
    onerror: ((error: unknown) => void) | null;
  };
  /** The family that the file names itself; null when it is no font. */
  loadFont(path: string): string | null;
  createWebAudioContext(): AudioContext;
  loadSubpackage(options: Callbacks & { name: string }): void;
  getFileSystemManager(): {
    readFile(options: Callbacks<{ data: ArrayBuffer }> & { filePath: string }): void;
  };

  request(options: RequestOptions): { abort(): void };
  connectSocket(options: Callbacks & { url: string }): SocketTask;

  onTouchStart(run: (event: Touches) => void): void;
  onTouchMove(run: (event: Touches) => void): void;
  onTouchEnd(run: (event: Touches) => void): void;
  onTouchCancel(run: (event: Touches) => void): void;

  showKeyboard(options: object): void;
  updateKeyboard(options: { value: string }): void;
  hideKeyboard(options: object): void;
  onKeyboardInput: OnTyped;
  offKeyboardInput: OnTyped;
  onKeyboardComplete: OnTyped;
  offKeyboardComplete: OnTyped;
}

export const runtime = (): Runtime => (globalThis as unknown as { wx: Runtime }).wx;

/** A call with callbacks as a promise. */
export function promised<T>(call: (callbacks: Callbacks<T>) => void): Promise<T> {
  return new Promise((success, reject) =>
    call({ success, fail: (error) => reject(new Error(error?.errMsg)) }),
  );
}
