/*
 * Runs effects and the progress bar inside a started interface, with time moved on by hand. The
 * first test goes through the event, the manager, the pool and the beans' tweens; the second steps
 * a bar through its delay, its way and its end.
 */
import { beforeEach, expect, test } from 'vitest';
import { root, Sprite, vec3 } from '../../../engine';
import { DirectionEnum } from '../../enums/DirectionEnum';
import { ListenerEnum } from '../../enums/ListenerEnum';
import { startInterface, type TestInterface } from '../testing/startInterface';
import { EffectTypeEnum } from './EffectManager';
import { ProgressAnim } from './ProgressAnim';

let app: TestInterface;

beforeEach(() => {
  app = startInterface();
});

test('beans fly to the purse, and their node is used again', async () => {
  const layer = app.find('Effects');
  const fly = (...targets: number[]) => {
    let arrivals = 0;
    const ends = targets.map((x) => vec3(x, 300));
    appContext.listenerMgr.trigger(
      ListenerEnum.PLAY_2D_EFFECT,
      EffectTypeEnum.JIN_DOU_FEI,
      vec3(),
      6,
      [DirectionEnum.NONE],
      [vec3(0, 34)],
      ends,
      () => arrivals++,
    );
    return () => arrivals;
  };
  // An unknown type must add no node: the layer has a single child after the real request below.
  appContext.listenerMgr.trigger(ListenerEnum.PLAY_2D_EFFECT, 99, vec3());
  const arrivals = fly(-500);
  await app.run(0.1);
  expect(layer.children).toHaveLength(1);
  const flight = layer.children[0];
  expect(flight.children).toHaveLength(6);
  const bean = flight.children[0];
  let last = bean.position;
  // Six beans need 0.1 + 0.3 + 5 × 0.03 + 0.3 = 0.85 s, which fits into this second. The position
  // is noted while the bean exists, since it is destroyed on arrival.
  await app.run(1, () => {
    if (!bean.isDestroyed) last = bean.position;
    return flight.children.length === 0;
  });
  // Of six arrivals the first and the fourth call back, which makes two.
  expect([flight.children.length, arrivals()]).toEqual([0, 2]);
  expect(last.x).toBeLessThan(-400);

  fly(500);
  // The first effect has landed but not reached its timeout of 5 s, so its node is not free and a
  // second one is needed.
  expect(layer.children).toHaveLength(2);
  // Now the first is past 5 s and back in the pool, while the second is 4.2 s old and stays.
  await app.run(4.2);
  expect(layer.children).toHaveLength(1);
  fly(0);
  expect(layer.children).toContain(flight);
  expect(app.errors).toEqual([]);
});

// A target at or below the start takes another lap: 0.8 to 0.3 is a way of 0.3 + 1 - 0.8 = 0.5,
// and 0.4 to 0.4 a whole bar.
test.each([
  { from: 0.2, to: 0.6, speed: 0.5, seconds: 0.8 },
  { from: 0.8, to: 0.3, speed: 1, seconds: 0.5 },
  { from: 0.5, to: 0, speed: 1, seconds: 0.5 },
  { from: 0.505, to: 0.001, speed: 1, seconds: 0.5 },
  { from: 0.4, to: 0.4, speed: 1, seconds: 1 },
])('a bar runs from $from to $to in $seconds s', ({ from, to, speed, seconds }) => {
  const bar = new ProgressAnim();
  const sprite = new Sprite();
  root.addChild(<node use={[sprite, bar]} />);
  Object.assign(bar, { spr: sprite, speed });
  bar.bindData(from, to, 0.5);
  // Still within the delay of 0.5 s, so the bar stands at its start; the next step passes the
  // delay.
  app.step(0.4);
  expect(sprite.fill).toBe(from);
  app.step(0.2);
  for (let time = 0; time < seconds - 0.05; time += 0.02) app.step(0.02);
  expect(bar.anim).toBe(true);
  for (let time = 0; time < 0.1; time += 0.02) app.step(0.02);
  // The exact comparison holds because the last step sets the target itself and not a sum of
  // steps.
  expect([bar.anim, sprite.fill]).toEqual([false, to]);
});
