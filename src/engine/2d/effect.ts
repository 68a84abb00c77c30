import { contain } from '../errors';
import { Node } from '../node';
import { Motion } from './motion';

/** One named animation of an effect, drawn by code. */
export interface EffectAnimation {
  seconds: number;
  /** Builds what is seen below the node, and gives the function that moves it: from 0 to `seconds`. */
  draw?(node: Node): (time: number) => void;
}

/**
 * The drawings of a family of effects, as a bundle holds them under a path.
 *
 * A function may answer for any name, such as a banner that shows it.
 */
export class EffectData {
  constructor(
    readonly animations: Record<string, EffectAnimation> | ((name: string) => EffectAnimation | undefined),
  ) {}

  find(name: string): EffectAnimation | undefined {
    return typeof this.animations === 'function' ? this.animations(name) : this.animations[name];
  }
}

/** Takes the place of an animation that nobody has drawn: much waits for its end. */
const standIn: EffectAnimation = { seconds: 1 };

type Complete = (track: number, name: string) => void;

interface Entry {
  name: string;
  loop: boolean;
  delay: number;
}

/** What a track shows, and what waits for it to end. */
interface Track {
  animation: EffectAnimation;
  name: string;
  loop: boolean;
  /** Negative while it waits. */
  time: number;
  /** The frame in which it began. */
  born: number;
  isOver: boolean;
  node: Node | null;
  move?: (time: number) => void;
  queue: Entry[];
}

/**
 * Plays named animations, each on a track of its own:
 *
 *     effect.data = data;
 *     effect.onComplete(() => effect.drop());
 *     effect.play(0, 'animation');
 *
 * Every play that does not loop reports its end, on frame time, whether or not anything is drawn. The last
 * picture stays until the track gets something else.
 */
export class Effect extends Motion {
  data: EffectData | null = null;
  /** Plays by itself, in a loop, until something else does. */
  standard = '';

  readonly #tracks = new Map<number, Track>();
  #complete: Complete | null = null;

  play(track: number, name: string, loop = false): void {
    this.#end(track);
    this.#begin(track, { name, loop, delay: 0 }, []);
  }

  /** Plays after what is on the track, or after the delay when the track is empty. A loop ends with its lap. */
  queue(track: number, name: string, loop = false, delay = 0): void {
    const present = this.#tracks.get(track);
    const entry = { name, loop, delay };
    if (present) present.queue.push(entry);
    else this.#begin(track, entry, []);
  }

  clear(): void {
    for (const track of [...this.#tracks.keys()]) this.#end(track);
  }

  /** Takes the place of the present listener. A loop reports nothing. */
  onComplete(run: Complete | null): void {
    this.#complete = run;
  }

  /** Forgets data and picture. */
  drop(): void {
    this.clear();
    this.data = null;
  }

  override onEnable(): void {
    super.onEnable();
    if (this.standard && this.#tracks.size === 0) this.play(0, this.standard, true);
  }

  override get enabled(): boolean {
    return super.enabled;
  }

  override set enabled(enabled: boolean) {
    super.enabled = enabled;
    for (const { node } of this.#tracks.values()) if (node) node.active = enabled;
  }

  protected advance(dt: number): void {
    for (const [id, track] of [...this.#tracks]) {
      if (track.born === this.frame) continue;
      if (!track.isOver) this.#move(id, track, dt);
      const next = track.isOver ? track.queue.shift() : undefined;
      if (!next || this.#tracks.get(id) !== track) continue;
      this.#end(id);
      this.#begin(id, next, track.queue);
    }
  }

  #move(id: number, track: Track, dt: number): void {
    const { seconds } = track.animation;
    track.time += dt;
    if (track.time < 0) return;
    if (!track.node) this.#draw(track);
    const ends = track.time >= seconds - 1e-9;
    const goesOn = track.loop && track.queue.length === 0;
    if (ends && goesOn) track.time %= seconds || 1;
    track.move?.(Math.min(track.time, seconds));
    if (!ends || goesOn) return;
    track.isOver = true;
    if (!track.loop) contain('end of effect', () => this.#complete?.(id, track.name));
  }

  #begin(id: number, { name, loop, delay }: Entry, queue: Entry[]): void {
    const animation = this.data?.find(name) ?? standIn;
    const track = { animation, name, loop, time: -delay, born: this.frame, isOver: false, node: null, queue };
    this.#tracks.set(id, track);
    if (delay <= 0) this.#draw(track);
  }

  #draw(track: Track): void {
    const node = new Node(track.name);
    track.node = node;
    contain(`effect "${track.name}"`, () => {
      track.move = track.animation.draw?.(node);
      track.move?.(0);
    });
    node.active = this.enabled;
    this.node.addChild(node);
  }

  #end(id: number): void {
    const track = this.#tracks.get(id);
    this.#tracks.delete(id);
    track?.node?.destroy();
  }
}
