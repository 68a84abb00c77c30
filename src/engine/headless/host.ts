import { createCanvas } from '@napi-rs/canvas';
import { pageNetwork } from '../browser/network';
import { contain } from '../errors';
import type { Host, TextStorage } from '../host';
import type { Fonts, Pixels } from '../hostMedia';
import type { Box, TextEditor, TextField } from '../hostOverlays';
import { memoryStorage } from '../memoryStorage';

interface HostTimer {
  id: number;
  due: number;
  run: () => void;
}

/** A host without a screen, whose time only moves when a test steps it. */
export class HeadlessHost implements Host {
  isWechat = false;
  isNative = false;
  isBrowser = true;
  os = 'Linux';
  windowSize = { width: 1334, height: 750 };
  notch = 0;
  menu?: Box;
  screenSize = { width: 1334, height: 750 };
  pixelRatio = 1;
  frameRate = 60;
  readonly fonts: Fonts = { add: async (family) => family };
  readonly speakers = null;
  readonly request = pageNetwork.request;
  readonly openSocket = pageNetwork.openSocket;
  /** Milliseconds by which the device's clock has been set forward. */
  clockAhead = 0;
  /** Milliseconds that the device has slept, in which its `elapsed` stood still. */
  slept = 0;
  /** What the player is typing into: a test calls its `onChange` and `onEnd`. */
  editedField: TextField | null = null;
  readonly storage: TextStorage;
  readonly console = { log: () => {}, info: () => {}, warn: () => {}, error: () => {} };
  readonly entries: Map<string, string>;

  #now: number;
  #nextId = 1;
  #timers: HostTimer[] = [];
  readonly #hide: Array<() => void> = [];
  readonly #show: Array<() => void> = [];

  constructor(start = Date.UTC(2026, 0, 5, 4), entries = new Map<string, string>()) {
    this.#now = start;
    this.entries = entries;
    this.storage = memoryStorage(entries);
  }

  now(): number {
    return Math.floor(this.#now + this.clockAhead);
  }

  elapsed(): number {
    return this.#now - this.slept;
  }

  /** What no device can tell: the time of a server that runs beside the game. */
  get serverTime(): number {
    return this.#now;
  }

  setFrameRate(rate: number): void {
    this.frameRate = rate;
  }

  setTimer(run: () => void, milliseconds: number): number {
    const id = this.#nextId++;
    this.#timers.push({ id, due: this.#now + milliseconds, run });
    return id;
  }

  clearTimer(id: number | undefined): void {
    this.#timers = this.#timers.filter((timer) => timer.id !== id);
  }

  /** Moves the clock on and runs the timers that fall due, in their order. */
  pass(milliseconds: number): void {
    const end = this.#now + milliseconds;
    for (;;) {
      const next = this.#timers
        .filter(({ due }) => due <= end)
        .sort((a, b) => a.due - b.due || a.id - b.id)[0];
      if (!next) break;
      this.#timers = this.#timers.filter((timer) => timer !== next);
      this.#now = Math.max(this.#now, next.due);
      contain('host timer', next.run);
    }
    this.#now = end;
  }

  onHide(run: () => void): void {
    this.#hide.push(run);
  }

  onShow(run: () => void): void {
    this.#show.push(run);
  }

  hide(): void {
    for (const run of this.#hide) contain('hiding', run);
  }

  show(): void {
    for (const run of this.#show) contain('showing', run);
  }

  callNative(..._call: unknown[]): unknown {
    return undefined;
  }

  createCanvas(width: number, height: number): HTMLCanvasElement {
    return createCanvas(width, height) as never;
  }

  /** Nobody looks, so every picture is one empty pixel. */
  async loadImage(): Promise<Pixels> {
    return { width: 1, height: 1 } as Pixels;
  }

  editText(field: TextField): TextEditor {
    this.editedField = field;
    const close = () => {
      if (this.editedField === field) this.editedField = null;
    };
    return { fillsBox: false, setText() {}, place() {}, close };
  }

  clearDownloads(): void {}
  offerRestart(_text: string): void {}
}
