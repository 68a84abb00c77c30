/*
 * Checks how long decorations and cards last once handed over, what replaces worn ones that have
 * run out, and which VIP level an amount of experience gives. Each test hands goods to a fresh
 * player and, where time matters, moves the server's clock instead of waiting.
 */
import { expect, test } from 'vitest';
import { GoodsEnum } from '../../src/core/enums/GoodsEnum';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import { HallCmd } from '../../src/net/messages';
import { DAY } from '../clock';
import { enterHall, startServer } from '../testing';
import { type Goods, handOver, vipExp } from './goods';
import { FOREVER, leftTimeOf, MAGIC_CARD, MONTH_CARD } from './lastingGoods';

function receive(...goods: Goods[]) {
  const { server, time } = startServer();
  const who = { server, ...enterHall(server, time) };
  for (const entry of goods) handOver(who, entry);
  return who;
}

const forDays = (code: number, days: number) => ({ code, count: 1, leftTime: days * DAY });

// One day passes before the check, so 3 + 4 days leave 6, and month cards of 7 and 90 days, kept
// under one code, leave 96. A magic card without a time counts as 30 days and leaves 29.
test.each([
  ['a decoration without a time', [{ code: 3301, count: 1 }], 3301, FOREVER],
  ['the same one twice', [forDays(3301, 3), forDays(3301, 4)], 3301, 6 * DAY],
  ['a timed one over a permanent one', [{ code: 3301, leftTime: -1 }, forDays(3301, 1)], 3301, FOREVER],
  ['one that has run out', [forDays(3301, 1)], 3301, 0],
  ['two month cards', [forDays(15, 7), forDays(17, 90)], MONTH_CARD, 96 * DAY],
  ['the magic card', [{ code: 13, count: 1 }], MAGIC_CARD, 29 * DAY],
  ['the permanent one after it', [{ code: 13 }, { code: 14 }], MAGIC_CARD, FOREVER],
])('a day after %s', (_, goods, code, left) => {
  const who = receive(...goods);
  who.server.clock.moveOn(DAY);
  expect(leftTimeOf(who, code)).toBe(left);
  // Goods that last are kept by their end, not counted among the cards.
  expect(who.account.cards[code]).toBe(undefined);
});

test('what has run out is no longer worn', () => {
  const { server, account, hall, username, token } = receive(
    forDays(4102, 1),
    forDays(3301, 1),
    forDays(3401, 2),
  );
  const { TABLE_CLOTH, RING, MEI_JIA, CARD } = GoodsEnum;
  Object.assign(account.decorations, { [TABLE_CLOTH]: 4102, [RING]: 3301, [MEI_JIA]: 3401 });
  server.clock.moveOn(DAY);
  hall.ask(LoginCmdType.HALL_LOGIN, HallCmd.HallLogin, { username, token }, HallCmd.HallLoginResult);
  // The table cloth falls back to its default, the ring has none and disappears, and the nails
  // have a day left.
  expect(account.decorations).toEqual({ [TABLE_CLOTH]: 4101, [MEI_JIA]: 3401, [CARD]: 4201 });
});

// Both sides of the first threshold, the exact third one, and an amount beyond the last, where the
// level stops at 10.
test.each([
  [599, 0],
  [600, 1],
  [10_000, 3],
  [9_000_000, 10],
])('%i VIP experience is level %i', (exp, level) => {
  expect(receive(vipExp(exp)).account.vipCurLevel).toBe(level);
});
