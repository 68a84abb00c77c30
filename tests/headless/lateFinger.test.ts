/*
 * Checks that a finger which goes on tapping where a button was does not pay or sit down by
 * accident on what appears beneath it. Helpers bring a player to a dialog or a shop, the spots of
 * the button are noted while it is there, and it is then pressed or left to run out. Taps rain on
 * those spots for half a second, and what the account owns, or the scene, must be unchanged.
 */
import { expect, it } from 'vitest';
import type { Settings } from '../../server/settings';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { input, type Node, root, scenes, screen, sizeOf } from '../../src/engine';
import { startSettings } from '../startSettings';
import { press, seen } from './finger';
import { choose, goBroke, isOpen } from './goBroke';
import { inHall } from './inHall';

const RELIEF = 'RoomReliefDialog';
const CARD = 'ReviveCardDialog';
const QUESTION = 'ReviveGiveUpDialog';

async function atPacks() {
  const hall = await inHall({ diamonds: 2_000 });
  await hall.tap('Store');
  await hall.tap('Tab金豆');
  return hall;
}

async function atRelief(settings: Settings = {}) {
  const broke = await goBroke({ ...startSettings(), ...settings });
  await broke.app.run(5, isOpen(RELIEF));
  await broke.app.run(1);
  return broke;
}

const atReliefWithCard = () => atRelief({ cards: { [PropCodeEnum.SHIELD_CARD]: 0 } });

/**
 * Closing the relief leads to the revive card here because the account has an entry for it. In
 * `atQuestion`, without that entry, it leads to `ResurgenceDialog`, and closing that brings the
 * question.
 */
async function atCard() {
  const broke = await atReliefWithCard();
  press('CloseButton', RELIEF);
  await broke.app.run(1);
  return broke;
}

async function atQuestion() {
  const broke = await atRelief();
  press('CloseButton', RELIEF);
  await choose(broke, 'ResurgenceDialog', 'CloseButton');
  await broke.app.run(1);
  return broke;
}

const secondRow = () => [...root.walk()].filter(({ name }) => name === 'ExchangeItem')[4];

/** Places all over a node, in pixels. They stay where they are when it goes. */
function spotsOn(node: Node) {
  const { left, bottom, width, height } = sizeOf(node);
  // Three by three gives nine spots. On a node 200 wide whose left edge is at -100, x becomes -80,
  // 0 and 80.
  const parts = [0.1, 0.5, 0.9];
  return parts.flatMap((x) =>
    parts.map((y) => screen.toPixels(sizeOf(node).toWorld({ x: left + x * width, y: bottom + y * height }))),
  );
}

/** For `app.run`: taps on all of them in each frame. */
const tapOn = (spots: ReturnType<typeof spotsOn>) => () => {
  for (const { x, y } of spots) {
    input.touchStart(x, y);
    input.touchEnd(x, y);
  }
  // Never true, so `app.run` goes on for its full time and calls this again in each frame.
  return false;
};

it.each<
  [string, () => ReturnType<typeof atRelief> | ReturnType<typeof atPacks>, () => Node | undefined, string?]
>([
  ['a tap on 去购买 in the question', atQuestion, () => seen('BuyButton', QUESTION)],
  ['a tap that closes the question', atQuestion, () => seen('CloseButton', QUESTION)],
  ['a tap on a pack of beans', atPacks, secondRow],
  ['the time of the relief', atRelief, () => seen('ReceiveButton', RELIEF), RELIEF],
  ['it, with a revive card', atReliefWithCard, () => seen('ReceiveButton', RELIEF), RELIEF],
  ['the time of the revive card', atCard, () => seen('BuyButton', CARD), CARD],
])(
  'after %s, a finger that still taps there for half a second pays nothing',
  async (_, open, find, timed) => {
    const { app, account } = await open();
    // The cards are copied, as `before` would otherwise be the same object as the account's and
    // change along with it.
    const owned = () => [account.secondMoney, { ...account.cards }];
    const before = owned();
    const button = find() as Node;
    const spots = spotsOn(button);
    // A timed dialog has to close by itself within 40 seconds. In the other cases a press on the
    // button makes the change.
    if (timed) await app.run(40, () => !seen(timed));
    else app.press(button);
    await app.run(0.5, tapOn(spots));
    await app.run(2);
    expect(owned()).toEqual(before);
  },
);

it('a finger that still taps on the sign of a mode when its rooms appear sits down in none of them', async () => {
  const { app } = await inHall({ money: 300_000 });
  const sign = seen('SiHongZhongModeButton') as Node;
  const spots = spotsOn(sign);
  app.press(sign);
  expect(await app.run(5, () => Boolean(seen('Door')))).toBe(true);
  await app.run(0.5, tapOn(spots));
  await app.run(2);
  expect(scenes.current).toBe(SceneEnum.HALL);
});
