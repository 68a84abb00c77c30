import { contain, reportError } from '../errors';
import type { Node } from '../node';
import { Motion } from './motion';

/** A named movement of a prefab's nodes, as a function of time. */
export interface Clip {
  /** How long it lasts at speed 1. */
  seconds: number;
  /** Puts everything where it is after so many seconds. `node` is the one that plays the clip. */
  pose?(time: number, node: Node): void;
  /** Things that happen on the way. */
  events?: ReadonlyArray<{ at: number; run(node: Node): void }>;
}

type Finished = (name: string) => void;

/**
 * Plays clips, one at a time.
 *
 * `<Animation clips={{ in: { seconds: 0.5, pose: (t) => { panel.y = 400 * (1 - t / 0.5); } } }} defaultClip="in" />`
 */
export class Animation extends Motion {
  clips: Record<string, Clip> = {};
  defaultClip = '';
  /** Starts the default clip as soon as the node is active. */
  playsAtOnce = false;
  /** The clip that is playing, or "". */
  playing = '';

  #time = 0;
  #born = 0;
  readonly #speeds = new Map<string, number>();
  readonly #listeners: Array<{ run: Finished; owner: unknown }> = [];

  /** Without a name, the default clip. What plays ends without a word. */
  play(name = this.defaultClip): void {
    const clip = this.clips[name];
    if (!clip) {
      reportError('Animation.play', new Error(`there is no clip "${name}"`));
      return;
    }
    this.playing = name;
    this.#time = 0;
    this.#born = this.frame;
    clip.pose?.(0, this.node);
  }

  /** Leaves everything where it is. */
  stop(): void {
    this.playing = '';
  }

  setSpeed(name: string, speed: number): void {
    this.#speeds.set(name, speed);
  }

  /** Calls back after every clip that has come to its end. */
  onFinished(run: Finished, owner?: unknown): void {
    this.#listeners.push({ run, owner });
  }

  override onEnable(): void {
    super.onEnable();
    if (this.playsAtOnce && !this.playing) this.play();
  }

  protected advance(dt: number): void {
    const name = this.playing;
    const clip = this.clips[name];
    if (!clip || this.#born === this.frame) return;
    const from = this.#time;
    this.#time += dt * (this.#speeds.get(name) ?? 1);
    const ends = this.#time >= clip.seconds - 1e-9;
    const to = ends ? clip.seconds : this.#time;
    clip.pose?.(to, this.node);
    for (const { at, run } of clip.events ?? []) {
      const isDue = at <= to && (at > from || from === 0);
      if (isDue) contain(`event of clip "${name}"`, () => run(this.node));
    }
    if (!ends || this.playing !== name || this.#born === this.frame) return;
    this.playing = '';
    for (const { run, owner } of [...this.#listeners]) {
      contain(`end of clip "${name}"`, () => run.call(owner, name));
    }
  }
}
