/*
 * Drives the interface controls through a headless app: tests build nodes under the shared `root`,
 * feed touches and wheel turns into `input`, and move time on with `app.step` or `app.run`.
 * Handlers and callbacks write short words into `log`, and `seen` compares them in order. Because
 * time passes only when a test asks for it, a test can place a touch between two frames or in the
 * middle of a glide. Positions are given from the centre of the screen and converted by `at`.
 */
import { beforeEach, expect, test } from 'vitest';
import { HeadlessApp } from '../headless';
import {
  Animation,
  Button,
  Component,
  Effect,
  EffectData,
  frames,
  input,
  Label,
  Layout,
  type Node,
  on,
  PageView,
  part,
  RichText,
  remote,
  resetScenes,
  root,
  ScrollView,
  Sprite,
  SpriteFrame,
  showRemote,
  sizeOf,
  Toggle,
  ToggleGroup,
  whiteFrame,
} from '../index';

let log: string[] = [];
let app: HeadlessApp;
/**
 * Reading also empties the log, so each expectation covers only what happened since the previous
 * one. A bare call throws away what the set-up has logged.
 */
const seen = () => log.splice(0).join(', ');

/** Touches count from the bottom left, nodes from the centre. */
const at = (x: number, y: number): [number, number] => [x + 667, y + 375];
/**
 * No frame passes between start and end, so whatever a control does by tween has not moved yet
 * when the finger lifts.
 */
const press = (x: number, y: number) => {
  input.touchStart(...at(x, y));
  input.touchEnd(...at(x, y));
};
const get = <T extends Component>(node: Node, type: new () => T) => node.getComponent(type) as T;

/**
 * Receives the handlers made with `on`. The control passes its own argument first (the toggle, the
 * touch or the page view), then the text given to `on`, which tells apart controls that share a
 * method.
 */
class View extends Component {
  check(toggle: Toggle, text: string) {
    log.push(`${text} ${toggle.isChecked ? 'on' : 'off'}`);
  }
  press(_touch: unknown, text: string) {
    log.push(`pressed ${text}`);
  }
  turn(pages: PageView) {
    log.push(`page ${pages.index}`);
  }
}

beforeEach(() => {
  resetScenes();
  log = [];
  app = new HeadlessApp();
});

test('only a press or check() speaks, the toggle switched off first', () => {
  const tab = (view: View, text: string, x: number) => (
    <Toggle
      x={x}
      width={50}
      height={50}
      onCheck={on(view, 'check', text)}
      onPress={on(view, 'press', text)}
      whenOn={<node name="light" />}
    />
  );
  const group = root.addChild(
    part(View, (view) => (
      <ToggleGroup>
        {tab(view, 'a', 0)}
        {tab(view, 'b', 100)}
      </ToggleGroup>
    )),
  );
  const [a, b] = get(group, ToggleGroup).items;
  const lights = () => group.children.map((child) => child.find('light')?.active);
  // Neither toggle was given a state, yet the group has its first one on.
  expect(lights()).toEqual([true, false]);
  press(100, 0);
  expect(seen()).toBe('a off, b on, pressed b');
  // Pressing the toggle that is already on still fires its `onPress`, but nothing is checked again
  // and the group is not left without a choice.
  press(100, 0);
  expect(seen()).toBe('pressed b');
  // Assigning `isChecked` moves the light without calling `onCheck`. Switching off the only toggle
  // that is on has no effect, so `a` stays lit.
  a.isChecked = true;
  a.isChecked = false;
  expect(lights()).toEqual([true, false]);
  expect(seen()).toBe('');
  b.check();
  b.check();
  expect(seen()).toBe('a off, b on');
  expect(app.errors).toEqual([]);
});

// The touch start begins a tween to 0.95, and the touch end finds the zoom still at 1. `Button`
// must stop that tween before it compares the zoom; if it returned first, the shrinking would run
// on and the button would stay at 0.95.
test('a button that is tapped between two frames is not left small', async () => {
  const button = get(root.addChild(<Button width={100} height={100} />), Button);
  press(0, 0);
  await app.run(0.5);
  expect(button.zoom).toBe(1);
});

test('a window takes a wandering touch from its button and scrolls as far as the content goes', async () => {
  const scroll = root.addChild(
    part(View, (view) => (
      <ScrollView width={200} height={100}>
        <Layout direction="column">
          {['1', '2', '3'].map((text) => (
            <Button width={200} height={80} onPress={on(view, 'press', text)} />
          ))}
        </Layout>
      </ScrollView>
    )),
  );
  app.step();
  const { content } = get(scroll, ScrollView);
  press(0, 45);
  // The second button reaches from -30 down to -110, but the window ends at -50, so this touch
  // falls on a part that is cut off and presses nothing.
  press(0, -60);
  expect(seen()).toBe('pressed 1');

  input.touchStart(...at(0, -40));
  // A move of 8 is still taken for a tap that trembles. Once the drag is recognised, the content
  // follows from here: from -32 to 28 makes 60, not the 68 since the touch began.
  input.touchMove(...at(0, -32));
  expect(content.y).toBe(0);
  input.touchMove(...at(0, 28));
  app.step();
  input.touchEnd(...at(0, 28));
  expect(content.y).toBe(60);
  expect(seen()).toBe('');
  await app.run(2);
  // The glide ends at the limit: three buttons of 80 are 240 high, less the window's 100. The
  // second button then covers 110 to 30, which is why a press at 45 meets it.
  expect(content.y).toBe(140);
  press(0, 45);
  expect(seen()).toBe('pressed 2');

  get(scroll, ScrollView).scrollTo({ y: 50 });
  expect(content.y).toBe(50);
  // Two buttons of 80 still leave 60 to scroll, so a position of 50 stays valid and the refresh
  // must not move it.
  content.children[0].active = false;
  get(content, Layout).refresh();
  await app.run(1);
  expect(content.y).toBe(50);
  get(scroll, ScrollView).toStart();
  expect(content.y).toBe(0);
  expect(app.errors).toEqual([]);
});

test('a finger that stops a gliding list or a turning page presses nothing', async () => {
  const windows = part(View, (view) => {
    const buttons = ['1', '2', '3', '4', '5', '6'].map((text) => (
      <Button width={200} height={100} onPress={on(view, 'press', text)} />
    ));
    return (
      <node>
        <ScrollView x={-200} width={200} height={100}>
          <Layout direction="column">{buttons.slice(0, 4)}</Layout>
        </ScrollView>
        <PageView x={200} width={200} height={100}>
          <node>{buttons.slice(4)}</node>
        </PageView>
      </node>
    );
  });
  const [list, pages] = root.addChild(windows).children;
  app.step();
  input.touchStart(...at(-200, -40));
  // A frame after each move gives the list a speed, so that it glides on when the finger lifts.
  for (const y of [-20, 0, 20]) {
    input.touchMove(...at(-200, y));
    app.step();
  }
  input.touchEnd(...at(-200, 20));
  get(pages, PageView).turnTo(1);
  app.step();
  app.step();
  // Both windows are still moving here. The touch halts the list, as the unchanged position a
  // second later shows, and neither button below may take it for a press.
  press(-200, 0);
  press(200, 0);
  expect(seen()).toBe('');
  const stopped = get(list, ScrollView).content.y;
  await app.run(1);
  expect(get(list, ScrollView).content.y).toBe(stopped);
  press(-200, 0);
  press(200, 0);
  // The list may have stopped with either of its first two buttons under the finger, so both are
  // accepted; the page view has finished its turn and shows button 6.
  expect(seen()).toMatch(/^pressed [12], pressed 6$/);
});

test('the wheel scrolls what lies under the mouse, and keeps no click from it', async () => {
  const list = (x: number) =>
    part(View, (view) => (
      <ScrollView x={x} width={200} height={100}>
        <Layout direction="column">
          <Button width={200} height={250} onPress={on(view, 'press', 'it')} />
        </Layout>
      </ScrollView>
    ));
  const [left, right] = [-200, 200].map((x) => get(root.addChild(list(x)), ScrollView).content);
  app.step();
  input.wheel(...at(200, 20), 0, 60);
  input.wheel(...at(200, 20), 0, 60);
  await app.run(0.1);
  // A tenth of a second after the wheel a click gets through, whereas a finger on a gliding list
  // presses nothing.
  press(200, 20);
  expect(seen()).toBe('pressed it');
  await app.run(1);
  expect([left.y, Math.round(right.y)]).toEqual([0, 120]);
  // The content is 250 high in a window of 100, so a turn of 500 is held at 150.
  input.wheel(...at(200, 20), 0, 500);
  await app.run(1);
  expect(Math.round(right.y)).toBe(150);
});

test('a page turns by swipe and by code', async () => {
  const node = root.addChild(
    part(View, (view) => (
      <PageView width={200} height={100} onTurn={on(view, 'turn')}>
        <node>
          <node />
          <node />
        </node>
      </PageView>
    )),
  );
  const pages = get(node, PageView);
  input.touchStart(...at(0, 0));
  // A drag of 60 on a page 200 wide, less than half, is enough to turn it.
  for (const x of [-20, -60]) input.touchMove(...at(x, 0));
  input.touchEnd(...at(-60, 0));
  await app.run(0.5);
  expect(pages.content.x).toBe(-200);
  pages.turnTo(0);
  // There is no page before the first, so nothing is reported. The other turn is reported at once:
  // no frame runs between `turnTo` and the check.
  pages.turnTo(-1);
  expect(seen()).toBe('page 1, page 0');
});

test('a swipe on a touchpad turns one page, although it goes on by itself', async () => {
  const pages = get(
    root.addChild(
      <PageView width={200} height={100}>
        <node>{[0, 1, 2, 3].map(() => [<node />])}</node>
      </PageView>,
    ),
    PageView,
  );
  // Imitates a touchpad whose scrolling fades out: 45 frames from 50 down to 6 add up to 1,260,
  // more than six page widths, and must still count as one turn. The half second of quiet
  // afterwards lets the next swipe count anew.
  const swipe = async (way: number) => {
    for (let frame = 0; frame < 45; frame++) {
      input.wheel(...at(0, 0), way * (50 - frame), 0);
      app.step();
    }
    await app.run(0.5);
    return pages.index;
  };
  expect([await swipe(1), await swipe(1), await swipe(-1)]).toEqual([1, 2, 1]);
});

test('a palm that rests on a page, or on a button there, does nothing when another finger has turned it', async () => {
  const node = root.addChild(
    part(View, (view) => (
      <PageView width={400} height={100} onTurn={on(view, 'turn')}>
        <node>
          <Button width={100} height={100} onPress={on(view, 'press', 'by a palm')} />
          <node />
          <node />
        </node>
      </PageView>
    )),
  );
  app.step();
  // The palm rests first on the button, which covers -50 to 50, then on the bare page. In both
  // rounds the second finger turns the page while the palm, touch 1, stays down, and lifting the
  // palm must neither press the button nor turn another page.
  for (const palm of [0, -150]) {
    // Brings the second round back to the first page; the `seen()` after it drops the report of
    // that turn.
    get(node, PageView).turnTo(0, 0);
    seen();
    await app.run(0.5);
    input.touchStart(...at(palm, 0), undefined, 1);
    input.touchStart(...at(150, 0), undefined, 2);
    for (const x of [120, 50]) input.touchMove(...at(x, 0), 2);
    input.touchEnd(...at(50, 0), undefined, 2);
    await app.run(0.5);
    input.touchEnd(...at(palm, 0), undefined, 1);
    expect(seen()).toBe('page 1');
  }
});

test('clips raise their events and their end at their speed, and wait while hidden', async () => {
  const node = root.addChild(
    <Animation
      clips={{
        play: {
          seconds: 1.2,
          pose: (time, it) => it.setPosition(time, 0),
          events: [{ at: 0.9, run: () => log.push('event') }],
        },
      }}
      defaultClip="play"
    />,
  );
  const animation = get(node, Animation);
  animation.setSpeed('play', 1.5);
  animation.onFinished((name) => log.push(`${name} finished`));
  animation.play();
  // At speed 1.5, half a second takes the clip to 0.75. The 5 seconds that pass while the node is
  // inactive add nothing.
  app.step(0.5);
  node.active = false;
  app.step(5);
  node.active = true;
  expect([node.x, seen()]).toEqual([0.75, '']);
  // Adds 0.1875, which makes 0.9375 and so passes the event at 0.9.
  app.step(1 / 8);
  expect(seen()).toBe('event');
  // The time would reach 1.2375, but the last pose gets exactly the clip's 1.2 seconds, so nothing
  // overshoots.
  app.step(0.2);
  expect([node.x, seen()]).toEqual([1.2, 'play finished']);
});

test('every play of an effect ends once, drawn or not, and loops stay silent', () => {
  const effect = get(root.addChild(<Effect />), Effect);
  effect.onComplete((track, name) => log.push(`${track} ${name}`));
  effect.data = new EffectData({
    Chu: { seconds: 0.4, draw: () => (time) => log.push(`at ${time}`) },
    Fei: { seconds: 0.3 },
  });
  effect.play(0, 'Chu');
  effect.queue(0, 'Fei', true);
  expect(seen()).toBe('at 0');
  app.step(0.2);
  app.step(0.2);
  expect(seen()).toBe('at 0.2, at 0.4, 0 Chu');
  // Two seconds are several rounds of the looping 0.3-second `Fei`, and none of them reports an
  // end.
  for (let i = 0; i < 10; i++) app.step(0.2);
  expect(seen()).toBe('');
  // A name without data still ends, once, after about a second, so code that waits for the end is
  // not left hanging.
  effect.play(0, 'unknown');
  app.step(0.9);
  expect(seen()).toBe('');
  app.step(0.2);
  app.step(2);
  expect(seen()).toBe('0 unknown');
  effect.drop();
  // The delay of 0.5 comes on top of that second: nothing is reported at 1.4, and the end has come
  // by 1.6.
  effect.queue(1, 'late', false, 0.5);
  app.step(0.6);
  app.step(0.8);
  expect(seen()).toBe('');
  app.step(0.2);
  expect(seen()).toBe('1 late');
});

test('rich text knows three marks and shows everything else as it stands', () => {
  frames.set('bean', whiteFrame);
  const measure = (string: string) =>
    get(root.addChild(<RichText string={string} fontSize={20} />), RichText).measure();
  const plain = (string: string) =>
    get(root.addChild(<Label string={string} fontSize={20} />), Label).measure();
  // The colour marks take no room: four characters of 20 make 80, and the second line holds only
  // the picture.
  expect(measure("<color=#f67400>每天</color>最多\n<img src='bean'/>")).toEqual({ width: 80, height: 52 });
  // Marks that are unknown, unopened or name a picture nobody registered must be as wide as the
  // same text in a plain label.
  for (const text of ['a < b', '</color>', "<img src='nobody'/>", '<b>']) {
    expect(measure(text).width, text).toBeCloseTo(plain(text).width, 0);
  }
  app.step();
  expect(app.errors).toEqual([]);
});

test('a picture from the web comes late, and only to who still wants it', async () => {
  const answers = new Map<string, (picture: { width: number; height: number }) => void>();
  // Keeps each request open until the test answers it by its address, so the answers can arrive in
  // the wrong order.
  remote.fetch = (url) => new Promise((resolve) => answers.set(url, resolve));
  const sprite = get(root.addChild(<Sprite width={50} height={50} />), Sprite);
  showRemote(sprite, 'https://a/1.png', whiteFrame);
  expect(sprite.frame).toBe(whiteFrame);
  showRemote(sprite, 'https://a/2.png', whiteFrame);
  answers.get('https://a/2.png')?.({ width: 8, height: 8 });
  // The first picture arrives after the sprite has asked for another, so it must be dropped: the
  // width stays 8 and not 9. The node keeps its own 50 whatever the picture measures.
  answers.get('https://a/1.png')?.({ width: 9, height: 9 });
  await app.run(0.1);
  expect(sprite.frame?.width).toBe(8);
  expect(sizeOf(sprite.node).width).toBe(50);

  // Resolves with the error as well, so a failed load can be compared like any other result.
  const load = (url: string) =>
    new Promise((resolve) => remote.load(url, {}, (error, asset) => resolve(error ?? asset)));
  remote.fetch = async (url) => (url.includes('empty') ? '' : '{"a":1}');
  // The kind of file is told by the path and not by the query, which here ends in `.png`.
  expect(await load('http://a/gameConfig.json?t=1.png')).toEqual({ json: { a: 1 } });
  expect(await load('http://a/empty.json')).toEqual({ json: undefined });
  expect(await load('file:///a.png')).toBeInstanceOf(Error);
  // This request never settles, so only the loader's own limit of 10 seconds can end it; the run
  // of 11 passes that limit.
  remote.fetch = () => new Promise(() => {});
  const silent = load('http://a/silent.txt');
  await app.run(11, undefined, 1);
  expect(String(await silent)).toContain('no answer in 10 s');
  expect(sprite.frame).toBeInstanceOf(SpriteFrame);
});
