/*
 * Follows what a win, a kong and the end of the wall cost, down to the beans. The first tests seat
 * a player at a server with arranged hands, wall and bots, step the time until an offer comes, and
 * compare the player's money with the record and its settlement line. The last group needs no
 * server: it builds a round with its own bank of four balances and settles it directly.
 */
import { describe, expect, test } from 'vitest';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { RecordEnum } from '../../src/core/enums/RecordEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { CmdType } from '../../src/net/CmdType';
import { GameCmd, RoomCmd } from '../../src/net/messages';
import { PengGangType } from '../../src/rules/enums/PengGangType';
import { Random } from '../random';
import { createRound, deal } from './round/deal';
import { settleEnd } from './round/endChecks';
import { passKongOn, payKong } from './round/payments';
import { settlementLine, sitDown, type TestPlayer } from './testing';
import { viewOf } from './view';

const { PENG, GANG, HU, ZI_MO } = OperateEnum;
const { CHU_PAI } = ServerGameState;

/** Seat 2 feeds a pung of 23 and then 38, the one tile that the player waits for. */
function waitFor38(flowers: number[]) {
  // After the pung of 23 and the discard of 19 the hand is 11-12-13, 24-25-26, 33-34-35 and a lone
  // 38. It has three suits and no pattern that counts, so the flowers decide whether the win is
  // offered.
  const me = sitDown({
    round: {
      banker: 2,
      hands: {
        1: [...flowers, 23, 23, 11, 12, 13, 24, 25, 26, 33, 34, 35, 38, 19],
        2: [23, 38, 11, 11, 14, 14, 17, 17, 21, 27, 29, 31, 31, 36],
      },
      wall: [39, 38, 39],
    },
    bots: { 2: ['discard 23', 'discard 38', 'idle'], 3: ['idle'], 4: ['idle'] },
  });
  me.untilOffered(PENG);
  me.choose(PENG);
  me.untilTurn();
  me.discard(19);
  return me;
}

/** The newest entry of the player's own list, and how much richer the player is since then. */
function win(me: TestPlayer, choose: () => void) {
  const before = me.account.money;
  choose();
  me.time.step(200);
  const record = me.own.eventRecord.at(-1) as RoomCmd.EventRecord;
  return { gain: me.account.money - before, record, text: settlementLine(record).text };
}

describe('a win on a discard', () => {
  test('is paid by the one who discarded', () => {
    const me = waitFor38([61, 62, 51, 51]);
    me.untilOffered(HU);
    const { gain, record, text } = win(me, () => me.choose(HU));
    // 25 hua at 50 beans each are the 1250 below; the soft flower is for the single wait.
    expect(text).toBe('成牌+20  硬花+4  软花+1  共+25花');
    expect(gain).toBe(1250);
    expect(record).toMatchObject({ scoreType: RecordEnum.HU, number: 1, huCard: 38, winPlayerScore: 1250 });
    const message = me.link.last(CmdType.EVENT_RECORD_MSG, RoomCmd.EventRecordMsg);
    expect(message.record).toMatchObject([{ number: 1, settlementRecord: [{ number: 2, score: 1250 }] }]);
  });

  test('is not offered for a plain hand with three flowers', () => {
    const me = waitFor38([61, 62, 51]);
    me.until(({ lastCard }) => lastCard === 38);
    // Whichever comes first ends the wait, so an offer made by mistake would be caught here.
    const next = me.until(({ state, seat }) => state !== CHU_PAI || seat[0].operateList.length > 0);
    expect(next.seat[0].operateList).toEqual([]);
  });

  test.each([
    { money: 50_000, gain: 2500, parts: [1250, 1250], isBroke: false },
    { money: 1800, gain: 1800, parts: [1250, 550], isBroke: true },
  ])(
    'costs twice as much with a crit card, if $money beans are enough',
    ({ money, gain, parts, isBroke }) => {
      const me = waitFor38([61, 62, 51, 51]);
      me.untilOffered(HU);
      const payer = me.table.players[1].account;
      // Moves the balance to exactly `money`, with a negative amount when the payer has more.
      me.server.accounts.pay(payer, money - payer.money, 'test');
      // The card takes the offered win by itself, no HU is sent. The second message must not raise
      // the gain again.
      const won = win(me, () => {
        me.link.send(CmdType.USE_CRIT_CARD, GameCmd.UseCritCard);
        me.link.send(CmdType.USE_CRIT_CARD, GameCmd.UseCritCard);
      });
      expect([won.gain, won.record.totalFan]).toEqual([gain, 50]);
      // The plain gain is filled first and the card gets the rest: of 1800 beans 1250 are normal
      // and 550 crit. The hua stay at 50 though the beans run out.
      expect(won.record.score).toMatchObject([
        { type: 0, score: parts[0] },
        { type: 2, score: parts[1], count: 2 },
      ]);
      expect(me.account.cards[PropCodeEnum.CRIT_CARD]).toBe(1);
      me.time.step(3000);
      expect(me.round.seats[1].isBroke).toBe(isBroke);
    },
  );

  test('is paid by a shield card, the first time in a round', () => {
    const me = waitFor38([61, 62, 51, 51]);
    me.untilOffered(HU);
    const { cards } = me.table.players[1].account;
    cards[PropCodeEnum.SHIELD_CARD] = 2;
    // It is no card against kongs.
    payKong(me.round, me.round.seats[2], PengGangType.GANG_AN, [me.round.seats[1]]);
    const card = { number: 2, score: 0, type: 1 };
    expect(win(me, () => me.choose(HU))).toMatchObject({
      gain: 0,
      record: { totalFan: 0, settlementRecord: [card] },
    });
    const { record } = me.link.last(CmdType.EVENT_RECORD_MSG, RoomCmd.EventRecordMsg);
    expect(record[0].settlementRecord).toMatchObject([card]);
    const { money } = me.account;
    // The kong concerns seats 2 and 3 only, so the second record is a second win. It brings beans
    // again, though one shield card is left.
    me.until(({ seat }) => seat[0].eventRecord.length === 2);
    expect([me.account.money - money, cards[PropCodeEnum.SHIELD_CARD]]).toEqual([1250, 1]);
  });
});

test('a win with a drawn tile is paid by all three, and counted three times', () => {
  const dots = [21, 22, 22, 23, 23, 24, 25, 25, 26, 27, 28, 29];
  // The first three tiles of the wall go to the other seats and 24 comes to the player, whose 41
  // is the wild.
  const me = sitDown({
    round: { banker: 1, hands: { 1: [53, 64, ...dots, 41, 19] }, wall: [11, 12, 13, 24] },
  });
  me.untilTurn();
  me.discard(19);
  me.untilOffered(ZI_MO);
  const { gain, record, text } = win(me, () => me.choose(ZI_MO));
  // 82 hua from each of three make 246, and 82 at 50 beans are 4100 from each.
  expect(text).toBe('成牌+20  混一色+40  门清+20  硬花+2  共+246花');
  expect(gain).toBe(12_300);
  expect(record.settlementRecord.map(({ score }) => score)).toEqual([4100, 4100, 4100]);
  expect(viewOf(me.round, 2, 0).seat[1].eventRecord).toMatchObject([{ totalFan: -82, fan: record.fan }]);
});

test('a win on the tile after a kong counts twice, and needs no four flowers', () => {
  // Seat 2 draws 39, so that 36, the tile the hand waits for, is left as the one drawn after the
  // kong.
  const me = sitDown({
    round: {
      banker: 2,
      hands: { 1: [61, 62, 51, 15, 15, 15, 33, 33, 12, 13, 14, 26, 27, 28, 36, 19], 2: [33, 15] },
      wall: [39, 36],
    },
    bots: { 2: ['discard 33', 'discard 15'], 3: ['idle'], 4: ['idle'] },
  });
  me.untilOffered(PENG);
  me.choose(PENG);
  me.untilTurn();
  me.discard(19);
  me.untilOffered(GANG);
  const kong = win(me, () => me.choose(GANG, 15));
  expect(kong).toMatchObject({ gain: 500, record: { scoreType: RecordEnum.XIA_YU_MING_GANG, totalFan: 10 } });
  me.untilOffered(ZI_MO);
  const { gain, text } = win(me, () => me.choose(HU));
  // (20 + 3 + 2) x 2 is 50 hua from each of three. The soft flowers are one for the exposed kong
  // and one for the single wait.
  expect(text).toBe('成牌+20  大杠开花x2  硬花+3  软花+2  共+150花');
  expect(gain).toBe(7500);
});

describe('at the end of the wall', () => {
  const ready = [61, 62, 51, 51, 11, 12, 13, 14, 15, 16, 24, 25, 26, 33, 34, 35, 38];
  const unready = [11, 14, 17, 21, 24, 27, 31, 34, 37, 19, 29, 39, 36];

  function endedRound(dragons = 6) {
    const money = [10_000, 10_000, 10_000, 10_000];
    const bank = {
      moneyOf: (seat: number) => money[seat - 1],
      pay: (seat: number, amount: number) => {
        money[seat - 1] += amount;
      },
      useShield: () => false,
    };
    const rules = { dragons, bottomPoint: 50, roundTicket: 0 };
    const arranged = { banker: 1, hands: { 3: unready, 4: ready } };
    const round = createRound({ id: '', rules, bank, people: [] }, new Random(1), arranged);
    deal(round);
    const [first, second, third] = round.seats;
    // With these two as winners, only seats 3 and 4 are left to be compared at the end.
    for (const winner of [first, second]) winner.won.push({ tile: 11, isFirst: true });
    const kong = payKong(round, third, PengGangType.GANG_MING, [first]);
    return { round, money, kong };
  }

  test('a seat that is not ready gives back its kongs and pays those who are', () => {
    const { round, money } = endedRound();
    expect(money).toEqual([9500, 10_000, 10_500, 10_000]);
    settleEnd(round);
    // Seat 1 has its 500 back, and seat 3 pays 2250, which is 45 hua: 20 for the win, 20 for no
    // meld, 4 flowers and 1 for the single wait.
    expect(money).toEqual([10_000, 10_000, 7750, 12_250]);
    expect(round.events.map(({ kind }) => kind)).toEqual([
      RecordEnum.XIA_YU_MING_GANG,
      RecordEnum.TUI_SHUI,
      RecordEnum.CHA_DA_JIAO,
    ]);
  });

  test.each([
    ['discarded', { discards: [38, 38, 38] }],
    ['won', { discards: [38, 38], won: [{ tile: 38, isFirst: true }] }],
  ])('nobody pays for a tile that cannot come, as all others are %s', (_, seat) => {
    // Without red dragons, since a wild could still complete the hand.
    const { round, money } = endedRound(0);
    // The view carries a ready list only while the round is being played.
    round.state = CHU_PAI;
    Object.assign(round.seats[0], seat);
    expect(viewOf(round, 4, 0).seat[3].tingData).toMatchObject([
      { tingCard: [{ ting_Card: 38, totalFan: 0 }] },
    ]);
    settleEnd(round);
    expect(money[3]).toBe(10_000);
  });

  test('a kong whose income has gone on to a winner is not given back', () => {
    const { round, money, kong } = endedRound();
    passKongOn(round, kong, round.seats[2], round.seats[1]);
    // The 500 have moved from seat 3 to seat 2, while seat 1 stays charged.
    expect(money).toEqual([9500, 10_500, 10_000, 10_000]);
    settleEnd(round);
    expect(money[0]).toBe(9500);
  });
});
