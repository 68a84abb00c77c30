/*
 * Checks how the runtime's touches become presses. Each test gets a new headless app, a stubbed
 * `wx` and four buttons, two of them keys; `down` and `up` tell made-up events to the listeners,
 * and each press adds a name to `pressed`.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Listeners } from '../../../tests/minigame/strictly';
import { HeadlessApp } from '../headless';
import { Button, input, root, screen } from '../index';
import type { Touches } from './runtime';
import { listenToTouches } from './touches';

let app: HeadlessApp;
let pressed: string;
let starts: Listeners<Touches>;
let ends: Listeners<Touches>;

beforeEach(() => {
  app = new HeadlessApp();
  pressed = '';
  [starts, ends] = [new Listeners(), new Listeners()];
  const others = new Listeners<Touches>().add;
  const wx = { onTouchStart: starts.add, onTouchEnd: ends.add, onTouchMove: others, onTouchCancel: others };
  // Has to come before `listenToTouches`, which takes `wx` from the globals and registers at once.
  vi.stubGlobal('wx', wx);
  listenToTouches();
  const button = (name: string, x: number, isKey: boolean) => (
    <Button x={x} width={80} height={80} isKey={isKey} ref={(it) => it.addPress(() => (pressed += name))} />
  );
  const all = [
    button('1', -200, true),
    button('2', -100, true),
    button('a', 100, false),
    button('b', 200, false),
  ];
  for (const node of all) root.addChild(node);
  app.step();
  // Vitest runs a function returned from `beforeEach` after the test.
  return () => vi.unstubAllGlobals();
});

/** Its fingers are numbered by their places. The runtime's stamps count from another moment than the game's clock. */
const event = (places: number[], delay = 0): Touches => ({
  timeStamp: 1e12 + app.host.elapsed() - delay,
  changedTouches: places.map((x) => {
    const pixels = screen.toPixels({ x, y: 0 });
    // Touches count y from the top; this turn is undone by the one in `listenToTouches`.
    return { identifier: x, clientX: pixels.x, clientY: app.host.windowSize.height - pixels.y };
  }),
});
const down = (places: number[], delay?: number) => starts.tell(event(places, delay));
const up = (...places: number[]) => ends.tell(event(places));

it('two thumbs lose no key, and press only one of two buttons', () => {
  down([-200]);
  down([-100]);
  up(-200);
  up(-100);
  down([-100, -200]);
  up(-100, -200);
  expect(pressed).toBe('1221');
  down([100]);
  down([200]);
  up(200);
  up(100);
  expect(pressed).toBe('1221b');
});

it('a finger of which the runtime forgets to say that it was lifted is let go by the next one', () => {
  down([100]);
  // One touch on the glass and one changed: the listener cancels the finger at 100 before it
  // starts this one.
  starts.tell({ ...event([200]), touches: [{}] });
  up(200);
  expect([pressed, input.isTouched]).toEqual(['b', false]);
});

it('a touch counts from the moment when it happened', () => {
  // Told without delay, so the touch clock learns from it how far the stamps are from `elapsed`.
  down([100]);
  up(100);
  app.step(2);
  input.quietUntil = app.host.elapsed() - 100;
  // Counts as about 199 ms ago, before `quietUntil` at 100 ms ago, so it presses nothing; the
  // later one, about 49 ms ago, does.
  down([100], 200);
  up(100);
  expect(pressed).toBe('a');
  down([100], 50);
  up(100);
  expect(pressed).toBe('aa');
});
