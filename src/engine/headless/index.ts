import { director } from '../director';
import { type ContainedError, contain, onContainedError } from '../errors';
import { type Host, setHost, type TextStorage } from '../host';
import { input, type Node, scenes, sizeOf } from '../index';
import { screen } from '../screen';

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
  screenSize = { width: 1334, height: 750 };
  frameRate = 60;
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
    this.storage = {
      get: (key) => entries.get(key) ?? null,
      set: (key, value) => void entries.set(key, value),
      remove: (key) => void entries.delete(key),
      clear: () => entries.clear(),
    };
  }

  now(): number {
    return Math.floor(this.#now);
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

  callNative(): unknown {
    return undefined;
  }
}

/**
 * Drives the game without a screen: `step` moves clock, timers and one frame; `run` does so for a while and
 * lets loads finish between the frames.
 */
export class HeadlessApp {
  /** What hooks, timers and handlers threw. A test fails if any is left. */
  readonly errors: ContainedError[] = [];
  /** Others that live on the same clock, such as a game server in the same process. */
  readonly companions: Array<{ pass(milliseconds: number): void }> = [];

  constructor(readonly host = new HeadlessHost()) {
    setHost(host);
    onContainedError((contained) => this.errors.push(contained));
    screen.resize(host.windowSize.width, host.windowSize.height);
  }

  step(dt = 1 / 30): void {
    this.host.pass(dt * 1000);
    for (const companion of this.companions) companion.pass(dt * 1000);
    director.step(dt);
  }

  /** Steps for so many seconds of game time, or until the condition holds. */
  async run(seconds: number, until?: () => boolean, dt = 1 / 30): Promise<boolean> {
    for (let time = 0; time < seconds; time += dt) {
      await settled();
      if (until?.()) return true;
      this.step(dt);
    }
    await settled();
    return until?.() ?? true;
  }

  /** Touches the middle of a node, as a finger does: what lies under something else cannot be pressed. */
  press(node: Node): void {
    putFingerOn(node)();
  }

  async loadScene(name: string): Promise<void> {
    await new Promise<void>((resolve, reject) =>
      scenes.load(name, (error) => (error ? reject(error) : resolve())),
    );
  }
}

/** Touches the middle of a node and stays there. Gives back how to lift the finger. */
export function putFingerOn(node: Node): () => void {
  const size = sizeOf(node);
  const centre = size.toWorld({ x: (size.left + size.right) / 2, y: (size.top + size.bottom) / 2 });
  const { x, y } = screen.toPixels(centre);
  input.touchStart(x, y);
  return () => input.touchEnd(x, y);
}

/** Lets everything that waits for a finished load go on. */
export const settled = (): Promise<void> => new Promise((resolve) => setImmediate(resolve));
