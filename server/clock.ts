/** Where the server takes the time from and how it waits. Nothing else in the server reads a clock. */
export interface Scheduler {
  /** Milliseconds since 1970. */
  now(): number;
  /** Whole milliseconds by the clock that `after` waits by: no date moves it, and it may stand still in a machine's sleep. */
  elapsed(): number;
  /** Runs `run` once after `ms`; the returned function cancels it. */
  after(ms: number, run: () => void): () => void;
}

export const DAY = 86_400_000;

/** A timer that throws concerns one table at most, so it is told to `onError` and the process goes on. */
export function realScheduler(onError: (error: unknown) => void): Scheduler {
  return {
    now: () => Date.now(),
    elapsed: () => Math.floor(performance.now()),
    after(ms, run) {
      const timer = setTimeout(() => {
        try {
          run();
        } catch (error) {
          onError(error);
        }
      }, ms);
      return () => clearTimeout(timer);
    },
  };
}

/**
 * Time that only moves when it is told to, so that a test plays minutes in milliseconds.
 * What is due runs in order, each at its own moment.
 */
export class SteppedScheduler implements Scheduler {
  #now: number;
  #waiting: { at: number; run: () => void }[] = [];

  constructor(start = Date.UTC(2024, 0, 1, 12)) {
    this.#now = start;
  }

  now() {
    return this.#now;
  }

  elapsed() {
    return this.#now;
  }

  after(ms: number, run: () => void) {
    const entry = { at: this.#now + Math.max(0, ms), run };
    const later = this.#waiting.findIndex((other) => other.at > entry.at);
    this.#waiting.splice(later < 0 ? this.#waiting.length : later, 0, entry);
    return () => {
      const index = this.#waiting.indexOf(entry);
      if (index >= 0) this.#waiting.splice(index, 1);
    };
  }

  /** Moves on by `ms` and runs all that falls due on the way, also what that itself starts. */
  step(ms = 0) {
    const end = this.#now + ms;
    for (let next = this.#waiting[0]; next && next.at <= end; next = this.#waiting[0]) {
      this.#waiting.shift();
      this.#now = next.at;
      next.run();
    }
    this.#now = end;
  }
}

/** The server's time: a scheduler whose pauses can be cut short and whose date can be moved on. */
export class Clock implements Scheduler {
  readonly #scheduler: Scheduler;
  readonly #speed: number;
  #offset: number;
  #today = 0;

  /** Told whenever a timer runs. */
  onTimer = () => {};

  constructor(scheduler: Scheduler, speed = 1, startAt = scheduler.now()) {
    this.#scheduler = scheduler;
    this.#speed = speed;
    this.#offset = startAt - scheduler.now();
  }

  now() {
    return this.#scheduler.now() + this.#offset;
  }

  elapsed() {
    return this.#scheduler.elapsed();
  }

  /** Grows by the milliseconds that the machine sleeps, or by which its date is set forward. */
  get slept() {
    return this.#scheduler.now() - this.#scheduler.elapsed();
  }

  /** For limits that a player has to keep: they last as long as stated at every speed. */
  after(ms: number, run: () => void) {
    return this.#scheduler.after(ms, () => {
      this.onTimer();
      run();
    });
  }

  /** For what only gives the eye time, and for bots that think: divided by the speed. */
  pause(ms: number, run: () => void) {
    return this.after(ms / this.#speed, run);
  }

  /** Moves the date on (past midnight, past an expiry) without running what is waiting. */
  moveOn(ms: number) {
    this.#offset += ms;
  }

  /** The day of a moment as a number that grows by one at local midnight. */
  dayOf(time: number) {
    const date = new Date(time);
    return Math.floor(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY);
  }

  /** The last moment of a day. */
  endOf(day: number) {
    return new Date(1970, 0, day + 2).getTime() - 1;
  }

  /** A clock that is set right just after midnight brings no day back, or all that is given once a day came twice. */
  today() {
    const day = this.dayOf(this.now());
    if (day !== this.#today - 1) this.#today = day;
    return this.#today;
  }
}
