/*
 * Mounts small trees under the shared root, sends touches through `input` and frames through
 * `director.step`, then compares sizes, places or a shared log with exact values. Handlers and
 * contained errors write to the same log, so an error inside a callback shows up as a wrong text.
 * The set-up before each test gives a 1334 by 750 screen at scale 1, an empty log and a
 * two-picture sheet, and the expected numbers rest on these.
 */
import { Text } from 'pixi.js';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import {
  attach,
  Button,
  Component,
  director,
  frame,
  host,
  input,
  Label,
  Layout,
  lazyFrame,
  link,
  loadSheet,
  type Node,
  on,
  onContainedError,
  part,
  RichText,
  resetScenes,
  root,
  Size2D,
  Sprite,
  screen,
  sizeOf,
  type Touch2D,
  TouchArea,
  Widget,
} from '../index';
import type { Body2D } from './body2d';
import { graphicsCard } from './spriteFrame';

let log: string[] = [];
/**
 * Reading empties the log, so each expectation covers only what has happened since the one before.
 */
const seen = () => log.splice(0).join(', ');

/** Touches count from the bottom left, nodes from the centre. */
const at = (x: number, y: number): [number, number] => [x + 667, y + 375];
/**
 * No frame passes between down and up: `input` delivers within the call.
 */
const press = (x: number, y: number) => {
  input.touchStart(...at(x, y));
  input.touchEnd(...at(x, y));
};

class View extends Component {
  title!: Label;
  panel!: Node;
  press(_touch: unknown, text: string) {
    log.push(text);
  }
  hide() {
    log.push('hide');
    this.panel.active = false;
  }
  over() {
    log.push('over');
  }
}

beforeEach(() => {
  resetScenes();
  screen.resize(1334, 750);
  log = [];
  onContainedError(({ where, error }) => log.push(`${where}: ${error}`));
  // At scale 2, the icon's 80 by 40 pixels become 40 by 20 units, and the digit's 20 by 40 become
  // 10 by 20.
  loadSheet(
    {
      image: '',
      scale: 2,
      frames: { icon: { x: 0, y: 0, w: 80, h: 40 }, 'font/win/1': { x: 0, y: 0, w: 20, h: 40 } },
    },
    '',
  );
});

test('only the topmost node hears a touch, and only pass-through areas let it on', () => {
  const heard = { start: () => log.push('screen start'), end: () => log.push('screen end') };
  input.on('start', heard.start);
  input.on('end', heard.end);
  root.addChild(
    part(View, (view) => (
      <node>
        <Button width={100} height={100} onPress={on(view, 'press', 'low')} />
        <Button width={100} height={50} onPress={[on(view, 'press', 'high'), on(view, 'press', 'twice')]} />
        <TouchArea width={400} height={400} passThrough onStart={on(view, 'over')} />
      </node>
    )),
  );
  press(0, 0);
  expect(seen()).toBe('over, high, twice');
  // 40 is above the upper button, which ends at 25, but inside the lower one, which ends at 50.
  press(0, 40);
  expect(seen()).toBe('over, low');
  // Only the pass-through area is here. The buttons end 100 pixels away, beyond the 12 that count
  // as beside, so the touch has no owner and the screen hears it.
  press(150, 0);
  expect(seen()).toBe('over, screen start, screen end');
  input.touchStart(...at(0, 40));
  // Lifted far from the button that owns the touch, which therefore gets a cancel and no press.
  input.touchEnd(...at(300, 300));
  expect(seen()).toBe('over');
  // `input` is one object for all tests, so listeners are taken off again.
  input.off('start', heard.start);
  input.off('end', heard.end);
});

// The start handler hides its own node. The finger is still known, but its owner is no longer
// awake, so the end goes to the screen and `over` is never logged.
test('the screen hears the end of a touch whose owner has hidden', () => {
  const end = () => log.push('screen end');
  input.on('end', end);
  root.addChild(
    part(View, (view) => (
      <node nodeRef={link(view, 'panel')}>
        <TouchArea width={100} height={100} onStart={on(view, 'hide')} onEnd={on(view, 'over')} />
      </node>
    )),
  );
  press(0, 0);
  expect(seen()).toBe('hide, screen end');
  input.off('end', end);
});

describe('two fingers', () => {
  const [PALM, THUMB] = [1, 2];
  // `undefined` lets the default time, the host's present clock, apply while the finger's id is
  // still given.
  const down = (finger: number, x: number, y = 0) => input.touchStart(...at(x, y), undefined, finger);
  const up = (finger: number, x: number, y = 0) => input.touchEnd(...at(x, y), undefined, finger);

  beforeEach(() => {
    for (const phase of ['start', 'move', 'end', 'cancel'] as const) {
      const tell = ({ point }: Touch2D) => log.push(`${phase} ${Math.round(point.x)}`);
      input.on(phase, tell);
      onTestFinished(() => input.off(phase, tell));
    }
    const button = (name: string, x: number) => (
      <Button x={x} width={100} height={100} ref={(it) => it.addPress(() => log.push(name))} />
    );
    for (const node of [button('left', -200), button('right', 200)]) root.addChild(node);
    // Vitest runs the returned function after each test, so no finger stays down for the next one.
    return () => input.touchCancel();
  });

  test('one that rests keeps the other from no button, and presses none itself', () => {
    for (const rest of [0, -200]) {
      down(PALM, rest);
      down(THUMB, 200);
      up(THUMB, 200);
      up(PALM, rest);
    }
    // On the table, the resting finger keeps its touch but its end turns into a cancel. On the
    // left button it is cancelled when the other presses, and its own lifting then finds no
    // finger.
    expect(seen()).toBe('start 0, right, cancel 0, right');
  });

  test('one that rests on the table still drags what it lies on when the other has pressed a button', () => {
    down(PALM, 0);
    down(THUMB, 200);
    up(THUMB, 200);
    // 90 pixels are more than the 44 of a fingertip, so this is a drag, and a drag still ends
    // normally after another finger's press.
    input.touchMove(...at(0, 90), PALM);
    input.touchEnd(...at(0, 90), undefined, PALM);
    expect(seen()).toBe('start 0, right, move 0, end 0');
  });

  test('one that rests on a button while the other taps the table does not press it', () => {
    // The palm must be the older touch: a tap on the table lets go only of fingers that came down
    // before it.
    input.touchStart(...at(-200, 0), host.elapsed() - 500, PALM);
    down(THUMB, 0);
    up(THUMB, 0);
    up(PALM, -200);
    expect(seen()).toBe('start 0, end 0');
  });

  test('the screen hears the later one, unless the other drags something', () => {
    down(PALM, 0);
    down(THUMB, 50);
    input.touchMove(...at(5, 0), PALM);
    input.touchMove(...at(60, 90), THUMB);
    up(PALM, 5);
    // The thumb has moved about 91 pixels and is dragging, so this new palm touch is dropped
    // without a sound.
    down(PALM, 0);
    up(PALM, 0);
    up(THUMB, 60);
    expect(seen()).toBe('start 0, cancel 0, start 50, move 60, end 60');
  });

  test('neither presses what has changed since it came down', () => {
    down(PALM, -200);
    down(THUMB, 200);
    // Both touches began before this time, so their ends reach the buttons as cancels.
    input.quietUntil = host.elapsed() + 100;
    up(PALM, -200);
    up(THUMB, 200);
    input.quietUntil = 0;
    expect(seen()).toBe('');
  });
});

test('a press shrinks the picture, not the area, and leaves the scale alone', () => {
  const node = root.addChild(
    part(View, (view) => (
      <Button width={100} height={100} scale={2} onPress={on(view, 'press', 'pressed')} />
    )),
  );
  input.touchStart(...at(99, 0));
  for (let i = 0; i < 5; i++) director.step(0.1);
  expect(node.scale.x).toBe(2);
  expect(sizeOf(node).toWorld({ x: 50, y: 0 }).x).toBeCloseTo(95);
  // 99 lies outside the shrunken edge at 95, yet it presses, because the button's reach was
  // measured before the press began.
  input.touchEnd(...at(99, 0));
  expect(seen()).toBe('pressed');
});

test('labels and sprites give the sides that nobody has set', () => {
  const label = root.addChild(<Label string="恭喜发财" fontSize={20} />).getComponent(Label) as Label;
  const { width } = label.measure();
  expect(width).toBeGreaterThan(70);
  label.string = '恭喜发财恭喜发财';
  expect(sizeOf(label.node).width).toBeGreaterThan(width * 1.8);

  const wrapped = root.addChild(<Label string="恭喜发财恭喜发财" fontSize={20} width={90} fit="wrap" />);
  // Four characters of 20 fit into 90, which makes two lines of 26. At a width of 50 only two fit,
  // which makes four lines.
  expect(sizeOf(wrapped).height).toBe(52);
  sizeOf(wrapped).width = 50;
  expect(sizeOf(wrapped).height).toBe(104);

  const digits = root.addChild(<Label string="111" font="win" fontSize={20} letterSpacing={-2} />);
  // Three digits of 10 make 30, and the two gaps between them take away 2 each.
  expect(sizeOf(digits).width).toBe(26);

  const sprite = root.addChild(<Sprite frame={frame('icon')} />);
  expect([sizeOf(sprite).width, sizeOf(sprite).height]).toEqual([40, 20]);
  const sized = root.addChild(<Sprite frame={frame('icon')} width={80} height={80} />);
  director.step(0.1);
  expect([sizeOf(sized).width, sizeOf(sized).height]).toEqual([80, 80]);
  expect(seen()).toBe('');
});

test('a row closes up over inactive children and grows with its labels', () => {
  const row = root.addChild(
    <Layout spacing={10} padding={5}>
      <Sprite frame={frame('icon')} />
      <node width={100} height={30} />
      <Sprite frame={frame('icon')} anchorX={0} />
    </Layout>,
  );
  const xs = () => row.children.map(({ x }) => x);
  director.step(0.1);
  // 40 + 100 + 40 for the children, 20 for two gaps and 10 for the padding. The last child stands
  // at its left edge, 60, because its anchor is 0.
  expect(sizeOf(row).width).toBe(210);
  expect(xs()).toEqual([-80, 0, 60]);
  row.children[1].active = false;
  // The width is right at once, while the children move only with the refresh.
  expect(sizeOf(row).width).toBe(100);
  row.getComponent(Layout)?.refresh();
  expect(xs()).toEqual([-25, 0, 5]);
  // A place set by hand survives the frame, as nothing that the row depends on has changed.
  row.children[0].x = 7;
  director.step(0.1);
  expect(row.children[0].x).toBe(7);
});

test('widgets follow the screen and their parent', () => {
  const panel = root.addChild(
    <node use={[attach(Widget, { left: 0, right: 0, top: 0, bottom: 0 })]}>
      <Sprite frame={frame('icon')} use={[attach(Widget, { right: 10, top: 20 })]} />
    </node>,
  );
  const icon = panel.children[0];
  expect(panel.getComponent(Size2D)?.width).toBe(1334);
  // 667 - 10 - 20 and 375 - 20 - 10: half the screen, less the margin, less half the icon.
  expect([icon.x, icon.y]).toEqual([637, 345]);
  const widget = icon.getComponent(Widget) as Widget;
  widget.right = 30;
  widget.left = 0;
  expect(icon.x).toBe(617);
  icon.x = 5;
  director.step(0.1);
  expect(icon.x).toBe(5);
  screen.resize(1500, 750);
  director.step(0.1);
  // The new screen size overrules the place set by hand: 750 - 30 - 20.
  expect(icon.x).toBe(700);
});

test('a row at the edge of the screen stays there when its children go', () => {
  const row = root.addChild(
    <Layout direction="column" use={[attach(Widget, { top: 20 })]}>
      <node width={40} height={40} />
      <node width={40} height={60} />
    </Layout>,
  );
  director.step(0.1);
  expect(row.y).toBe(375 - 20 - 50);
  row.children[1].active = false;
  // One frame has to do for both steps: the column shrinks from 100 to 40, and the widget places
  // it anew by that height.
  director.step(0.1);
  expect(row.y).toBe(375 - 20 - 20);
});

test('a texture forgets pictures that have been destroyed', () => {
  const icon = frame('icon');
  // A Pixi picture listens to its texture's `update`. A listener left behind would keep a
  // destroyed picture in memory as long as the texture lives.
  const known = () => icon?.texture.listenerCount('update');
  const sprites = [<Sprite frame={icon} />, <Sprite frame={icon} width={60} fill={0.5} />];
  for (const sprite of sprites) root.addChild(sprite);
  director.step(0.1);
  expect(known()).toBe(2);
  for (const sprite of sprites) sprite.destroy();
  expect(known()).toBe(0);
});

test('a picture forgets the texts that have shown it', () => {
  const listeners = () => ['icon', 'font/win/1'].map((name) => frame(name)?.texture.listenerCount('update'));
  const number: Node = <Label font="win" string="111" />;
  const line: Node = <RichText string="<img src='icon'/>" />;
  root.addChild(number);
  root.addChild(line);
  director.step(0);
  Object.assign(number.getComponent(Label) ?? {}, { string: '1' });
  Object.assign(line.getComponent(RichText) ?? {}, { string: "又<img src='icon'/>" });
  director.step(0);
  // The digit was shown three times and is now shown once, so a count of 1 proves that the earlier
  // ones have let go.
  expect(listeners()).toEqual([1, 1]);
  root.destroyChildren();
  expect(listeners()).toEqual([0, 0]);
});

test('a lazy picture is fetched once, and only when it is shown', () => {
  const loadImage = vi.spyOn(host, 'loadImage');
  const [first, chosen] = ['first', 'chosen'].map((url) => lazyFrame(url, url, { width: 9, height: 9 }));
  for (let visit = 0; visit < 2; visit++) {
    const node: Node = <Sprite frame={first} />;
    root.addChild(node);
    // The first picture is replaced before any frame has shown it, so it is never fetched. The
    // second visit reuses the chosen one.
    Object.assign(node.getComponent(Sprite) ?? {}, { frame: chosen });
    director.step(0);
    node.destroy();
  }
  expect(loadImage.mock.calls.map(([url]) => url)).toEqual(['chosen']);
});

test('a long text is written as finely as the graphics card allows', () => {
  const finest = (longest: number, text: string) => {
    graphicsCard.longest = longest;
    const node: Node = <Label string={text} fontSize={40} />;
    root.addChild(node);
    director.step(0);
    const [drawn] = (node.body as Body2D).view
      .getChildrenByLabel(/.*/, true)
      .filter((it) => it instanceof Text);
    return { pixels: drawn.width * drawn.resolution, resolution: drawn.resolution };
  };
  // Twice the usual size gives scale 2. The long text is about 1600 units wide and would need 3200
  // pixels, so under a limit of 2048 its resolution has to drop.
  screen.resize(2668, 1500);
  const long = '牌'.repeat(40);
  expect(finest(Number.POSITIVE_INFINITY, long).resolution).toBe(2);
  expect(finest(2048, '牌').resolution).toBe(2);
  const { pixels } = finest(2048, long);
  expect(pixels).toBeGreaterThan(1900);
  expect(pixels).toBeLessThan(2048);
  // The limit is shared by the whole module, so it is lifted again.
  graphicsCard.longest = Number.POSITIVE_INFINITY;
});
