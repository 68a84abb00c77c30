import { type Easing, type EasingName, easings } from './easing';
import { contain } from './errors';

/** Numbers, or records of numbers such as a position or a colour; a record may name some of its fields. */
type TweenValues<T> = {
  [K in keyof T]?: T[K] extends number ? number : T[K] extends object ? Partial<T[K]> | number : never;
};

export interface TweenOptions {
  easing?: EasingName | Easing;
  /** Called each time the values have moved, with the eased share of the way. */
  onUpdate?: (ratio: number) => void;
}

/** One step of a tween. `advance` returns the time it left over, or -1 while it is not done. */
interface Step {
  begin(): void;
  advance(dt: number): number;
}

type Fields = Record<string, number | Record<string, number>>;

class MoveStep implements Step {
  #from: Fields = {};
  #to: Fields = {};
  #time = 0;
  readonly #easing: Easing;

  constructor(
    private readonly target: object,
    private readonly seconds: number,
    private readonly values: Fields,
    private readonly relative: boolean,
    private readonly options: TweenOptions,
  ) {
    const { easing } = options;
    this.#easing = typeof easing === 'function' ? easing : easings[easing ?? 'linear'];
  }

  begin(): void {
    this.#time = 0;
    const target = this.target as Fields;
    for (const [key, value] of Object.entries(this.values)) {
      const present = target[key];
      const end = (from: number, given: number) => (this.relative ? from + given : given);
      if (typeof present === 'number') {
        this.#from[key] = present;
        this.#to[key] = end(present, value as number);
        continue;
      }
      const from = { ...present };
      const to = { ...present };
      for (const field of Object.keys(typeof value === 'number' ? present : value)) {
        to[field] = end(from[field] ?? 0, typeof value === 'number' ? value : value[field]);
      }
      this.#from[key] = from;
      this.#to[key] = to;
    }
  }

  advance(dt: number): number {
    this.#time += dt;
    const done = this.#time >= this.seconds - 1e-9;
    const ratio = this.#easing(done ? 1 : this.#time / this.seconds);
    const target = this.target as Fields;
    for (const key of Object.keys(this.#to)) {
      const from = this.#from[key];
      const to = this.#to[key];
      if (typeof from === 'number') {
        target[key] = done && ratio === 1 ? (to as number) : from + ((to as number) - from) * ratio;
        continue;
      }
      const value: Record<string, number> = {};
      for (const field of Object.keys(from)) {
        const start = from[field];
        const end = (to as Record<string, number>)[field];
        value[field] = done && ratio === 1 ? end : start + (end - start) * ratio;
      }
      target[key] = value;
    }
    const { onUpdate } = this.options;
    if (onUpdate) contain('tween update', () => onUpdate(ratio));
    return done ? Math.max(this.#time - this.seconds, 0) : -1;
  }
}

class DelayStep implements Step {
  #left = 0;

  constructor(private readonly seconds: number) {}

  begin(): void {
    this.#left = this.seconds;
  }

  advance(dt: number): number {
    this.#left -= dt;
    return this.#left <= 1e-9 ? Math.max(-this.#left, 0) : -1;
  }
}

class CallStep implements Step {
  constructor(readonly run: () => void) {}

  begin(): void {}

  advance(dt: number): number {
    contain('tween callback', this.run);
    return dt;
  }
}

class SetStep extends CallStep {}

class ParallelStep implements Step {
  #running: Sequence[] = [];

  constructor(private readonly branches: Sequence[]) {}

  begin(): void {
    this.#running = [...this.branches];
    for (const branch of this.branches) branch.begin();
  }

  advance(dt: number): number {
    let left = dt;
    this.#running = this.#running.filter((branch) => {
      const rest = branch.advance(dt);
      if (rest >= 0) left = Math.min(left, rest);
      return rest < 0;
    });
    return this.#running.length === 0 ? left : -1;
  }
}

class Sequence implements Step {
  readonly steps: Step[] = [];
  #at = 0;
  #lap = 0;
  laps = 1;
  /** A step may stop the tween that it belongs to: then none of the others follows. */
  isStopped = false;

  begin(): void {
    this.isStopped = false;
    this.#at = 0;
    this.#lap = 0;
    this.steps[0]?.begin();
  }

  /** Steps that only set values act as soon as the tween starts. */
  skipLeadingSets(): void {
    while (this.steps[this.#at] instanceof SetStep) {
      (this.steps[this.#at] as SetStep).run();
      if (!this.#next()) return;
    }
  }

  advance(dt: number): number {
    let left = dt;
    let lapTime = 0;
    while (this.#at < this.steps.length && !this.isStopped) {
      const before = left;
      left = this.steps[this.#at].advance(left);
      if (left < 0) return -1;
      lapTime += before - left;
      if (this.#next()) continue;
      // An endless loop of steps without length goes round once a frame.
      if (this.#at < this.steps.length && lapTime <= 0) return -1;
      lapTime = 0;
    }
    return left;
  }

  /** False when a lap has just ended. */
  #next(): boolean {
    this.#at++;
    if (this.#at < this.steps.length) {
      this.steps[this.#at].begin();
      return true;
    }
    if (++this.#lap < this.laps) {
      this.#at = 0;
      this.steps[0]?.begin();
    }
    return false;
  }
}

/**
 * Moves values of a target over frame time:
 * `tween(node).to(0.3, { position: { y: 100 } }, { easing: 'sineOut' }).call(done).start()`.
 *
 * It runs on while the node is inactive, and ends without a callback when the node is destroyed.
 */
export class Tween<T extends object> {
  readonly sequenceSteps = new Sequence();
  /** Engine state: the frame it was started in. */
  born = 0;

  constructor(readonly target: T) {}

  to(seconds: number, values: TweenValues<T>, options: TweenOptions = {}): this {
    return this.#add(new MoveStep(this.target, seconds, values as Fields, false, options));
  }

  /** Counts from the values at the moment the step begins. */
  by(seconds: number, values: TweenValues<T>, options: TweenOptions = {}): this {
    return this.#add(new MoveStep(this.target, seconds, values as Fields, true, options));
  }

  set(values: { [K in keyof T]?: T[K] | Partial<T[K]> }): this {
    return this.#add(new SetStep(() => Object.assign(this.target, values)));
  }

  delay(seconds: number): this {
    return this.#add(new DelayStep(seconds));
  }

  call(run: () => void): this {
    return this.#add(new CallStep(run));
  }

  /** Runs other tweens at the same time and goes on when the last has ended. */
  parallel(...tweens: Tween<object>[]): this {
    return this.#add(new ParallelStep(tweens.map((tween) => tween.sequenceSteps)));
  }

  sequence(...tweens: Tween<object>[]): this {
    for (const tween of tweens) this.#add(tween.sequenceSteps);
    return this;
  }

  /** All steps so far, `times` times in all. */
  repeat(times: number): this {
    this.sequenceSteps.laps = times;
    return this;
  }

  forever(): this {
    return this.repeat(Number.POSITIVE_INFINITY);
  }

  /** Destroys the target node as the last step. */
  destroy(): this {
    return this.call(() => (this.target as { destroy?: () => void }).destroy?.());
  }

  start(): this {
    tweens?.add(this);
    return this;
  }

  stop(): void {
    this.sequenceSteps.isStopped = true;
  }

  get isStopped(): boolean {
    return this.sequenceSteps.isStopped;
  }

  #add(step: Step): this {
    this.sequenceSteps.steps.push(step);
    return this;
  }
}

let tweens: Tweens | undefined;

export class Tweens {
  #running: Tween<object>[] = [];
  #frame = 0;

  constructor() {
    tweens = this;
  }

  add(tween: Tween<object>): void {
    tween.born = this.#frame;
    this.#running.push(tween);
    tween.sequenceSteps.begin();
    tween.sequenceSteps.skipLeadingSets();
  }

  beginFrame(frame: number): void {
    this.#frame = frame;
  }

  advance(dt: number): void {
    const present = this.#running.length;
    for (let i = 0; i < present; i++) {
      const tween = this.#running[i];
      if (tween.isStopped || tween.born === this.#frame) continue;
      if (hasEnded(tween.target)) tween.stop();
      else contain('tween', () => tween.sequenceSteps.advance(dt) >= 0 && tween.stop());
    }
    if (this.#running.some((tween) => tween.isStopped)) {
      this.#running = this.#running.filter((tween) => !tween.isStopped);
    }
  }

  stop(target: object): void {
    for (const tween of this.#running) if (tween.target === target) tween.stop();
  }

  get size(): number {
    return this.#running.length;
  }
}

/** True for a destroyed node, and for a component whose node is. */
function hasEnded(target: { isDestroyed?: boolean; node?: { isDestroyed?: boolean } }): boolean {
  return target.isDestroyed === true || target.node?.isDestroyed === true;
}

export function tween<T extends object>(target: T): Tween<T> {
  return new Tween(target);
}

/** Leaves the values of the target where they are. */
export function stopTweens(target: object): void {
  tweens?.stop(target);
}
