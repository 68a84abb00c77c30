/*
 * Pins down how the event bus behaves: call order, repeated registration, changes during a
 * trigger, failing listeners and removal. Each test starts with a new bus and an empty `calls`, to
 * which the listeners append, so that list shows who ran, in what order and with which arguments.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { ListenerManager } from './ListenerManager';

let bus: ListenerManager;
let calls: unknown[][];

/** An owner whose `hear` notes who was called with what. */
const listener = (name: string) => ({
  name,
  hear(...args: unknown[]) {
    calls.push([this.name, ...args]);
  },
});

beforeEach(() => {
  bus = new ListenerManager();
  calls = [];
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

describe('the event bus', () => {
  it('calls listeners on their owners, first come first served', () => {
    const [a, b] = [listener('a'), listener('b')];
    const hearAgain = (...args: unknown[]) => void calls.push(['again', ...args]);
    bus.add('deal', a, a.hear, 1);
    bus.add('deal', b, b.hear);
    bus.add('deal', a, hearAgain);
    expect(bus.trigger('deal', 2)).toBe(true);
    // Calls are grouped by owner: `hearAgain` was added last, yet runs before `b`. The registered
    // 1 precedes the event's 2.
    expect(calls).toEqual([
      ['a', 1, 2],
      ['again', 2],
      ['b', 2],
    ]);
    bus.removeAll(a);
    bus.add('deal', a, a.hear);
    calls = [];
    bus.trigger('deal');
    expect(calls).toEqual([['b'], ['a']]);
  });

  it('keeps one entry for a listener that is added twice', () => {
    const a = listener('a');
    bus.add('deal', a, a.hear, 'first');
    bus.addOnce('deal', a, a.hear, 'second');
    // The second registration keeps the first one's arguments but makes the entry one-time, so the
    // next trigger finds nobody.
    expect([bus.trigger('deal'), bus.trigger('deal')]).toEqual([true, false]);
    expect(calls).toEqual([['a', 'first']]);
    expect(console.error).toHaveBeenCalledWith('Listener is already exist!');
  });

  it('lets listeners change the bus while it calls them', () => {
    const [a, b] = [listener('a'), listener('b')];
    const once = {
      hear() {
        calls.push(['once']);
        bus.removeAll(b);
        bus.addOnce('deal', this, this.hear);
        // Without this check the listener, which adds itself again, would recurse endlessly.
        if (calls.length === 1) bus.trigger('deal');
      },
    };
    bus.addOnce('deal', once, once.hear);
    bus.add('deal', b, b.hear);
    bus.add('deal', a, a.hear);
    bus.trigger('deal');
    // The nested trigger calls `a` and the re-added `once`. The outer one then finishes the
    // listeners it began with, including the removed `b`.
    expect(calls).toEqual([['once'], ['a'], ['once'], ['b'], ['a']]);
  });

  it('goes on after a listener that fails', () => {
    const [bad, a] = [{ hear: () => undefined as never }, listener('a')];
    bad.hear = () => {
      throw new Error('bad');
    };
    bus.add('deal', bad, bad.hear);
    bus.add('deal', a, a.hear);
    expect(bus.trigger('deal')).toBe(true);
    expect(calls).toEqual([['a']]);
  });

  it('removes what matches, and everything when nothing is named', () => {
    const [a, b] = [listener('a'), listener('b')];
    bus.add('deal', a, a.hear);
    bus.addOnce('deal', b, b.hear);
    // The final `true` limits removal to one-time entries, so the lasting one of `a` stays.
    bus.remove('deal', a, a.hear, true);
    expect(bus.has('deal', a, a.hear)).toBe(true);
    bus.remove('deal', null, null, true);
    expect(bus.has('deal', b, b.hear)).toBe(false);
    bus.remove();
    expect(bus.trigger('deal')).toBe(false);
  });
});
