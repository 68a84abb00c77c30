import { beforeEach, expect, test } from 'vitest';
import { HeadlessApp } from '../headless';
import {
  attach,
  Button,
  input,
  Label,
  type Node,
  resetScenes,
  root,
  screen,
  sizeOf,
  TouchArea,
  Widget,
} from '../index';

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
  expect(screen.toPixels({ x: corner.x - 40, y: 0 }).x).toBeCloseTo(47);
  expect(sizeOf(veil).width * screen.scale).toBeCloseTo(844);
});

test.each([
  { at: 'beside the small button, within a fingertip', x: -40, pressed: ['small'] },
  { at: 'further off', x: -46, pressed: [] },
  { at: 'on its neighbour', x: 36, pressed: ['neighbour'] },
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
  const pixels = screen.toPixels({ x, y: 0 });
  input.touchStart(pixels.x, pixels.y);
  input.touchEnd(pixels.x, pixels.y);
  expect(told).toEqual(pressed);
});

test.each([
  { at: 'on the lower edge of the caption', x: 0, y: -70, pressed: ['captioned'] },
  { at: 'below the caption', x: 0, y: -74, pressed: [] },
  { at: 'where the caption of a button is hidden', x: 200, y: -60, pressed: [] },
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
  const pixels = screen.toPixels({ x, y });
  input.touchStart(pixels.x, pixels.y);
  // Pressed, the button is a little smaller, and its caption higher.
  for (let i = 0; i < 5; i++) app.step();
  input.touchEnd(pixels.x, pixels.y);
  expect(told).toEqual(pressed);
});
