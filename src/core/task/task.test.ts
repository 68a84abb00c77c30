/*
 * Drives the state machine, the task manager and the timer by hand and compares one shared log
 * with the expected order of events. Steps, callbacks, contained errors and the mocked console all
 * write to that log, which starts empty for each test. State time limits follow the host's clock,
 * moved by `host.pass`, whereas tasks and timers add up the `dt` handed to `update`.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { onContainedError, setHost } from '../../engine';
import { HeadlessHost } from '../../engine/headless';
import { StateAdapter } from './StateAdapter';
import { StateData } from './StateData';
import { StateMachine } from './StateMachine';
import { TaskManager } from './TaskManager';
import { Timer } from './Timer';

let host: HeadlessHost;
let log: string[];

beforeEach(() => {
  host = new HeadlessHost();
  setHost(host);
  log = [];
  onContainedError(({ error }) => log.push(String(error)));
  // Keeps the first argument only. `StateAdapter` passes the error itself there, which gives
  // entries such as 'Error: no'.
  vi.spyOn(console, 'error').mockImplementation((text) => void log.push(String(text)));
  vi.spyOn(console, 'info').mockImplementation((text) => void log.push(String(text)));
});

class Step extends StateAdapter {
  onInitialize?: (data: StateData) => void;
  onUpdate?: (data: StateData) => void;

  constructor(
    readonly code: number,
    readonly next = code + 1,
    override readonly timeout = -1,
  ) {
    super();
  }

  initialize(data: StateData): void {
    log.push(`enter ${this.code}`);
    this.onInitialize?.(data);
  }

  update(_dt: number, data: StateData): void {
    log.push(`update ${this.code}`);
    this.onUpdate?.(data);
  }

  finish(): number {
    log.push(`finish ${this.code}`);
    return this.next;
  }

  finishTimeout(): number {
    log.push(`late ${this.code}`);
    return this.next;
  }
}

/**
 * All steps share one `StateData`, which the machine resets at each switch.
 */
function machine(...steps: Step[]): StateMachine {
  const made = new StateMachine();
  made.setStates(steps, new StateData());
  return made;
}

describe('a state machine', () => {
  it('ends a state that lasts too long', () => {
    const flow = machine(new Step(1, 2, 5000), new Step(2));
    flow.start(1);
    // After 4999 ms the limit of 5000 is not reached; one more millisecond meets it. The state is
    // still updated before its time is checked, hence the second 'update 1'.
    host.pass(4999);
    flow.update(0);
    host.pass(1);
    flow.update(0);
    expect(log).toEqual(['enter 1', 'update 1', 'update 1', 'Timeout!', 'late 1', 'enter 2']);
  });

  it('ends a state that fails: in its update at once, in its entry at the next update', () => {
    const [first, second] = [new Step(1), new Step(2)];
    const fail = () => {
      throw new Error('no');
    };
    // A failed update sets `finish`, so the same pass goes on to end the state.
    first.onUpdate = fail;
    // A failed entry clears `needUpdate` instead, so the next pass finishes the state without
    // updating it.
    second.onInitialize = fail;
    const flow = machine(first, second, new Step(3));
    flow.start(1);
    flow.update(0);
    expect(log).toEqual(['enter 1', 'update 1', 'Error: no', 'finish 1', 'enter 2', 'Error: no']);
    flow.update(0);
    expect(log.slice(6)).toEqual(['finish 2', 'enter 3']);
  });

  it('stays in a state that names no next one', () => {
    // No state has code 9, so the switch returns before it resets the data or replaces the current
    // state. The next pass therefore updates and finishes step 1 again.
    const first = new Step(1, 9);
    first.onUpdate = (data) => {
      data.finish = true;
    };
    const flow = machine(first);
    flow.start(1);
    flow.update(0);
    flow.update(0);
    const tries = ['update 1', 'finish 1', 'Try to switch to invalid state: 9'];
    expect(log).toEqual(['enter 1', ...tries, ...tries]);
    expect(flow.currentState).toBe(first);
  });

  it('leaves the new state alone when a state is switched away from within its update', () => {
    const [first, second] = [new Step(1), new Step(2)];
    const flow = machine(first, second);
    first.onUpdate = () => flow.switchToState(2);
    // Sets the flag on the shared data while step 1 is still inside its update. Without the
    // machine's check for a changed state, step 1 would be finished on the strength of it.
    second.onInitialize = (data) => {
      data.finish = true;
    };
    flow.start(1);
    flow.update(0);
    expect(log).toEqual(['enter 1', 'update 1', 'enter 2']);
  });

  it('enters but does not update before it was started', () => {
    const flow = machine(new Step(1));
    // Unlike `start`, this does not set the machine running, so `update` returns at once.
    flow.switchToState(1);
    flow.update(0);
    expect(log).toEqual(['enter 1']);
  });
});

describe('the task manager', () => {
  const note = (text: string) => () => void log.push(text);

  it('waits ten seconds unless told otherwise, and tests the time before the condition', () => {
    const tasks = new TaskManager();
    let holds = false;
    tasks.executeTask(() => false, note('no'), undefined, note('ten'));
    tasks.executeTask(() => holds, note('no'), 5, note('five'));
    tasks.executeTask(() => false, note('no'), 0, note('no'));
    // At 5 seconds the second task is not yet over its limit, since the time must exceed it. At 6
    // it times out although its condition now holds. The first stands at exactly 10 after the next
    // pass and ends at 10.1; the third, with limit 0, never ends.
    tasks.update(5);
    holds = true;
    tasks.update(1);
    tasks.update(4);
    tasks.update(0.1);
    tasks.update(1000);
    expect(log).toEqual(['five', 'ten']);
  });

  it('never repeats a callback that failed, and goes on with the others', () => {
    const tasks = new TaskManager();
    const fail = () => {
      throw new Error('broken');
    };
    tasks.executeTask(() => true, fail);
    // A condition that throws counts as not holding, so it is tried at 1 and 2 seconds and gives
    // up at 3.
    tasks.executeTask(fail, note('no'), 2, note('gave up'));
    tasks.executeTask(() => true, note('done'));
    tasks.update(1);
    tasks.update(1);
    tasks.update(1);
    expect(log).toEqual(['Error: broken', 'Error: broken', 'done', 'Error: broken', 'gave up']);
  });

  it('first tests a task in the pass after the one that added it', () => {
    const tasks = new TaskManager();
    tasks.executeTask(
      () => true,
      () => tasks.executeTask(() => true, note('second')),
    );
    // The pass walks a copy of the list, so the task added by the callback waits for the next one.
    tasks.update(1);
    expect(log).toEqual([]);
    tasks.update(1);
    expect(log).toEqual(['second']);
  });
});

describe('a timer', () => {
  it('fires once, when its time is reached', () => {
    const timer = new Timer();
    timer.play(0.5, () => log.push('now'));
    // The second step reaches 0.5 and fires; the last two find the timer stopped.
    for (let i = 0; i < 4; i++) timer.update(0.25);
    expect(log).toEqual(['now']);
  });
});
