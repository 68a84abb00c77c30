/*
 * Runs the tips and the marquee inside a whole interface, which `startInterface` builds anew
 * before each test and `app` shares. Time passes only as the tests ask for it, through `app.run`
 * and `app.step`, and what has opened is looked up by its path in the node tree. An error
 * collected in `app.errors` fails a test even if its own checks hold.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { input, Label, type Node, sizeOf } from '../../../engine';
import { ListenerEnum } from '../../enums/ListenerEnum';
import { UIEnum } from '../../enums/UIEnum';
import { Broadcast } from '../Broadcast';
import { startInterface, type TestInterface } from '../testing/startInterface';
import { ExplainTip } from './ExplainTip';
import { ExplainTouchpad } from './ExplainTouchpad';
import { GameLogicTip } from './GameLogicTip';
import { GameLogicTipData } from './GameLogicTipData';

let app: TestInterface;

beforeEach(() => {
  const props = new Map([[5, { name: '暴击卡', description: '胡牌时金豆翻倍' }]]);
  app = startInterface();
  Object.assign(appContext.configHelper, { getPropConfigData: (code: number) => props.get(code) ?? null });
});

afterEach(() => {
  expect(app.errors).toEqual([]);
});

test('a question of the game closes by itself, or with the first answer', async () => {
  const answers: string[] = [];
  const ask = (change: Partial<GameLogicTipData>) => {
    // The two callbacks are set after `change` is copied in, so they replace any that it brings.
    const data = Object.assign(new GameLogicTipData('是否解散牌桌并返回大厅？', 3), change);
    data.confirmCallback = () => answers.push('confirmed');
    data.autoCloseCallback = () => answers.push('ran out');
    appContext.uiMgr.showUI(UIEnum.GAME_LOGIC_TIP, (tip) => tip.bindData(data));
  };
  ask({ isAutoClose: true });
  await app.run(3);
  expect(answers).toEqual([]);
  await app.run(0.3);
  expect(answers).toEqual(['ran out']);
  expect(app.find('Tip').children).toHaveLength(0);

  // `closeTime` is still 3, but without `isAutoClose` the tip must outlast these four seconds.
  ask({});
  await app.run(4);
  const tip = app.find('Tip/GameLogicTip').getComponent(GameLogicTip) as GameLogicTip;
  tip.clickConfirm();
  // The second press must not answer again: 'confirmed' is expected once.
  tip.clickConfirm();
  expect(answers).toEqual(['ran out', 'confirmed']);
});

test('a touched prop explains itself beside the finger, and the next touch ends that', async () => {
  const pad = new ExplainTouchpad();
  const icon = app.find('Panel').addChild(<node x={200} y={100} width={80} height={80} use={[pad]} />);
  pad.bindData(5);
  app.press(icon);
  await app.run(0.3);
  const tip = app.find('Tip/ExplainTip');
  const bubble = tip.find('Background') as Node;
  const size = sizeOf(bubble);
  const corner = size.toWorld({ x: size.left, y: size.bottom });
  // The bubble's lower left corner lies 10 units right of and above the icon's 200 and 100.
  expect([corner.x, corner.y]).toEqual([210, 110]);
  expect(tip.getComponent(ExplainTip)?.desLabel.string).toBe('胡牌时金豆翻倍');

  input.touchStart(5, 5);
  input.touchEnd(5, 5);
  await app.run(0.2);
  expect(tip.isDestroyed).toBe(true);

  // At the edge of the screen it stays in the picture.
  icon.x = 640;
  app.press(icon);
  await app.run(0.3);
  // The first tip is destroyed by now, so the bubble is looked up again. Its right edge must stop
  // at 667, half of the 1334 units of the design's width.
  const moved = sizeOf(app.find('Tip/ExplainTip/Background'));
  expect(moved.toWorld({ x: moved.right, y: 0 }).x).toBeCloseTo(667);
});

test('texts cross the marquee one after the other', () => {
  const broadcast = app.find('Broadcast').getComponent(Broadcast) as Broadcast;
  app.step();
  expect(broadcast.content.active).toBe(false);
  for (const text of ['适度游戏益脑', '', '合理安排时间']) {
    appContext.listenerMgr.trigger(ListenerEnum.BROADCAST, text);
  }
  const texts: string[] = [];
  // The limit of 3000 steps ends the loop if the marquee never does, and the check after it then
  // fails.
  for (let steps = 0; broadcast.content.active && steps < 3000; steps++) {
    app.step();
    const text = broadcast.curTxt?.getComponent(Label)?.string;
    // A text is on its way for many frames and is noted once; the empty one must not appear at
    // all.
    if (text && text !== texts.at(-1)) texts.push(text);
  }
  expect(broadcast.content.active).toBe(false);
  expect(texts).toEqual(['适度游戏益脑', '合理安排时间']);
});
