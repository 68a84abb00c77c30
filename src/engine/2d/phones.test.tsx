/*
 * Checks on a phone-sized screen with a notch how widgets keep to the edges and which button a
 * touch reaches. Each test builds its nodes through `show`, which runs one frame, and most then
 * send a touch through `tap` and look at which handlers ran. The scenes and the app are set up
 * anew before each test because `root` is shared.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { HeadlessApp } from '../headless';
import {
  attach,
  Button,
  EditBox,
  input,
  Label,
  type Node,
  resetScenes,
  root,
  ScrollView,
  screen,
  sizeOf,
  TouchArea,
  Widget,
} from '../index';
import type { Vec2 } from '../math';
import { setStage3D } from '../stage3d';

let app: HeadlessApp;

beforeEach(() => {
  resetScenes();
  app = new HeadlessApp();
  screen.resize(844, 390, 47);
});

function show(node: Node): Node {
  root.addChild(node);
  app.step();
  return node;
}

test('what holds to a side keeps out of the notch, and a veil reaches below it', () => {
  const corner = show(<node width={80} height={80} use={[attach(Widget, { left: 0, top: 0 })]} />);
  const veil = show(<node use={[attach(Widget, { left: 0, right: 0, top: 0, bottom: 0 })]} />);
  // The node is 80 wide, so 40 left of its centre is its edge, which must lie 47 pixels in.
  expect(screen.toPixels({ x: corner.x - 40, y: 0 }).x).toBeCloseTo(47);
  expect(sizeOf(veil).width * screen.scale).toBeCloseTo(844);
});

const tap = (point: Vec2, lifted = point) => {
  const [from, to] = [screen.toPixels(point), screen.toPixels(lifted)];
  input.touchStart(from.x, from.y);
  // Pressed, a button is a little smaller, and its caption higher.
  for (let i = 0; i < 5; i++) app.step();
  // The finger moves before it lifts, so a different `lifted` point tests slipping off.
  input.touchMove(to.x, to.y);
  input.touchEnd(to.x, to.y);
};

// The small button ends at -30 and 30, so -62 is 32 away and -68 is 38 away. The neighbour spans
// 30 to 230: 36 is on it although the small button is only 6 away, and 245 is 15 beyond it. The
// covered button starts at -330, and the touch area added after it takes the touch at -340.
test.each([
  { at: 'beside the small button, within a fingertip and a bit', x: -62, pressed: ['small'] },
  { at: 'further off', x: -68, pressed: [] },
  { at: 'on its neighbour', x: 36, pressed: ['neighbour'] },
  { at: 'beside its neighbour', x: 245, pressed: ['neighbour'] },
  { at: 'beside a button under the veil', x: -340, pressed: [] },
])('a touch $at presses $pressed', ({ x, pressed }) => {
  const told: string[] = [];
  const button = (name: string, x: number, width: number) => (
    <Button x={x} width={width} height={60} ref={(made) => made.addPress(() => told.push(name))} />
  );
  show(
    <node>
      {button('covered', -300, 60)}
      <TouchArea width={2000} height={2000} />
      {button('neighbour', 130, 200)}
      {button('small', 0, 60)}
    </node>,
  );
  tap({ x, y: 0 });
  expect(told).toEqual(pressed);
});

// The button ends at -42 and its caption at -72, so -90 is 18 below the caption and -98 is 26
// below. With the caption hidden, -70 counts from the button itself, 28 away.
test.each([
  { at: 'below the caption', x: 0, y: -90, pressed: ['captioned'] },
  { at: 'further below it', x: 0, y: -98, pressed: [] },
  { at: 'where the caption of a button is hidden', x: 200, y: -70, pressed: [] },
])('a touch $at presses $pressed', ({ x, y, pressed }) => {
  const told: string[] = [];
  const button = (name: string, x: number, isShown: boolean) => (
    <Button x={x} width={84} height={84} ref={(made) => made.addPress(() => told.push(name))}>
      <Label string="每日礼包" y={-57} width={120} height={30} active={isShown} />
    </Button>
  );
  show(
    <node>
      {button('captioned', 0, true)}
      {button('bare', 200, false)}
    </node>,
  );
  tap({ x, y });
  expect(told).toEqual(pressed);
});

test('a finger may slip off its button a little', () => {
  let presses = 0;
  show(<Button width={200} height={100} ref={(it) => it.addPress(() => presses++)} />);
  tap({ x: 90, y: 0 }, { x: 120, y: 0 });
  expect(presses).toBe(1);
  // The button ends at 100: lifting 20 outside counted, lifting 30 outside must leave the count at
  // 1.
  tap({ x: 90, y: 0 }, { x: 130, y: 0 });
  expect(presses).toBe(1);
});

test.each<[string, number, () => Node | undefined]>([
  ['nothing', 1, () => undefined],
  [
    'what closes a dialog',
    0,
    () => <TouchArea width={2000} height={2000} ref={(it) => it.listeners.on('end', () => {})} />,
  ],
  [
    'what closes a list, and yields',
    1,
    () => <TouchArea yields width={2000} height={2000} ref={(it) => it.listeners.on('end', () => {})} />,
  ],
  ['a field', 0, () => <EditBox x={160} width={100} height={100} />],
  ['a button that is off', 0, () => <Button x={160} width={100} height={100} interactable={false} />],
  [
    'a list',
    1,
    () => (
      <ScrollView width={600} height={300}>
        <node height={900} />
      </ScrollView>
    ),
  ],
  [
    'a tile of the table',
    0,
    () => {
      setStage3D({ isHit: () => true, getReady: () => true, render: () => {} });
      // The stage is set for the whole module and would otherwise take touches in later tests.
      onTestFinished(() => setStage3D(null));
      return undefined;
    },
  ],
])('of a touch on %s, %i reach the button beside it', (_, reached, below) => {
  let presses = 0;
  const node = below();
  if (node) show(node);
  show(<Button width={200} height={100} ref={(it) => it.addPress(() => presses++)} />);
  // This is 12 beside the button's edge at 100, and inside each node that `below` puts underneath.
  tap({ x: 112, y: 0 });
  expect(presses).toBe(reached);
});
