/*
 * Plays scripted rounds at a table and checks what the player at seat 1 is sent, what the server
 * holds, and when each step comes. A test fixes hands, wall and bot scripts, so every draw can be
 * worked out beforehand. It then moves the clock until a wanted state, turn or offer appears, acts
 * through the player, and moves the clock again before it looks. The order matters: a request made
 * before its offer or turn is ignored, and a check made too early still sees the old view.
 */
import { describe, expect, test } from 'vitest';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { RecordEnum } from '../../src/core/enums/RecordEnum';
import { SeatStateEnum } from '../../src/core/enums/SeatStateEnum';
import { ServerGameState as State } from '../../src/core/enums/ServerGameState';
import { SHOWN } from '../../src/core/enums/shownTimes';
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd } from '../../src/net/messages';
import { HuTypeEnum } from '../../src/rules/enums/HuTypeEnum';
import { PengGangType } from '../../src/rules/enums/PengGangType';
import { sitDown, type TestPlayer } from './testing';
import { viewOf } from './view';

const { PENG, GANG, HU, ZI_MO, PASS } = OperateEnum;

/** Nothing goes with anything, so nobody is offered anything on the way. */
const scattered = [11, 14, 17, 21, 24, 27, 31, 34, 37, 12, 25, 38, 19];
/** Waits for 38 alone. */
const waiting = [11, 12, 13, 16, 17, 18, 24, 25, 26, 33, 34, 35, 38];

/**
 * Decodes the packets sent to this player into game views, in the order of sending. A whole table
 * and a single step wrap the same kind of data differently, so both are unpacked to one shape.
 * Tests use this list for what a view showed only briefly, as the latest view alone would have
 * lost it.
 */
function viewsOf(me: TestPlayer) {
  return me.link.frames.flatMap((frame) =>
    frame.flatMap(({ type, content = new Uint8Array() }) => {
      if (type === CmdType.BTABLE_STATUS_CHANGED)
        return [
          RoomCmd.GameData.fromBinary(
            RoomCmd.BTableStatusChanged.fromBinary(content).table?.gameData ?? content,
          ),
        ];
      if (type === CmdType.GAME_CMD_RESULT)
        return [RoomCmd.GameData.fromBinary(RoomCmd.GameCmdResult.fromBinary(content).gameData)];
      // An empty list makes flatMap drop packets of other kinds, so the result holds views only.
      return [];
    }),
  );
}

test('a round opens in the steps that the table shows', () => {
  const me = sitDown({ round: { banker: 1, dice: [2, 5], hands: { 1: [61, ...scattered, 39] } } });
  expect(me.entry.table).toMatchObject({ tableType: 3001, tableState: 1010, seat: [{ seatNumber: 1 }] });
  const start = me.time.now();
  const { money } = me.account;
  me.until(({ state }) => state === State.CHU_PAI);

  const views = viewsOf(me);
  expect(views.map(({ state }) => state)).toEqual([100, 150, 200, 500, 503, 505]);
  expect(views.map(({ leftCount }) => leftCount)).toEqual([114, 114, 61, 61, 61, 61]);
  expect(views.every(({ dice, curSeat }) => String(dice) === '2,5' && curSeat === 1)).toBe(true);
  // The opening hand is sent in one view alone, the third. The flower 61 already lies beside it
  // there, which is why 14 of the 15 tiles given remain.
  expect(views.map(({ seat }) => seat[0].firstCard.length)).toEqual([0, 0, 14, 0, 0, 0]);
  expect(views[2].seat[0]).toMatchObject({ flowers: [61], isOwner: true, buHuaList: [] });
  expect(views[2].seat[0].cards).toHaveLength(14);
  // No win or kong has been paid by the first discard, so these 200 beans are what the opening of
  // the round itself takes.
  expect(money - me.account.money).toBe(200);

  const seatLists = me.server.log.filter(({ code }) => code === CmdType.B_TABLE_IN_OUT);
  // This relies on the numeric order of the command codes: whatever lies between the two counts as
  // a step. The six times belong to the six views above, with 1600, 1600, 3000, 100 and 300 ms
  // between them.
  const steps = me.server.log.filter(
    ({ code }) => code >= CmdType.BTABLE_STATUS_CHANGED && code <= CmdType.GAME_CMD_RESULT,
  );
  expect(seatLists).toHaveLength(3);
  expect(steps.map(({ time }) => time - start)).toEqual([600, 2200, 3800, 6800, 6900, 7200]);
});

describe('a request that does not fit the moment changes nothing', () => {
  // Joins what the server holds with what the client was shown, so that a change on either side
  // alone makes the strings differ.
  const state = (me: TestPlayer) => JSON.stringify([me.round.seats, me.account.money, me.view]);

  test.each<[string, (me: TestPlayer) => void]>([
    ['a tile that the player does not hold', (me) => me.discard(29)],
    ['no tile at all', (me) => me.discard(0)],
    ['a pung out of nothing', (me) => me.choose(PENG)],
    ['a kong out of nothing', (me) => me.choose(GANG, 11)],
    ['a win with a hand that is not complete', (me) => me.choose(HU)],
    ['a pass without an offer', (me) => me.choose(PASS)],
    ['an unknown operation', (me) => me.choose(99, 11)],
    ['a crit card for no win', (me) => me.link.send(CmdType.USE_CRIT_CARD, RoomCmd.GiveUp)],
  ])('%s', (_, ask) => {
    const me = sitDown({ round: { banker: 1, hands: { 1: [...scattered, 39] } } });
    me.untilTurn();
    // The turn lasts 15 seconds, so these short steps cannot end it. Any difference between the
    // two snapshots must come from the request.
    me.time.step(100);
    const before = state(me);
    ask(me);
    me.time.step(100);
    expect(state(me)).toBe(before);
  });

  // Both 38 and 37 are in the hand, so they are not refused for want of the tile: 38 comes after
  // the turn has been used, 37 while seat 2 is on. From 14 tiles only 39 goes, which leaves 13.
  test('a second discard, and one when the turn is over', () => {
    const me = sitDown({ round: { banker: 1, hands: { 1: [...scattered, 39] } } });
    me.untilTurn();
    me.time.step(100);
    me.discard(39);
    me.discard(38);
    me.until(({ curSeat }) => curSeat === 2);
    me.discard(37);
    me.until(({ curSeat }) => curSeat === 3);
    expect(me.own.playedCards).toEqual([39]);
    expect(me.own.cards).toHaveLength(13);
  });

  // The player does hold a 17, but only one. The wrong answer must not use up the offer either,
  // since the right one, 11, is sent afterwards and still has to work. The source is 1 because the
  // kong comes from the player's own hand.
  test('a kong with another tile than the one offered', () => {
    const me = sitDown({ round: { banker: 1, hands: { 1: [11, 11, 11, 11, ...waiting.slice(4), 39] } } });
    me.untilOffered(GANG);
    me.choose(GANG, 17);
    me.time.step(500);
    expect(me.own.pengGangList).toEqual([]);
    me.choose(GANG, 11);
    me.time.step(500);
    expect(me.own.pengGangList).toEqual([{ type: PengGangType.GANG_AN, card: 11, source: 1 }]);
  });
});

// No time passes between the pass and the discard, so the discard has to count even before the
// table has moved on from the offer.
test('a discard at once after the draw comes with a pass', () => {
  const me = sitDown({ round: { banker: 1, hands: { 1: [11, 11, 11, 11, ...waiting.slice(4), 39] } } });
  me.untilOffered(GANG);
  me.choose(PASS);
  me.discard(39);
  me.time.step(300);
  expect(me.own.playedCards).toEqual([39]);
});

describe('on one discard', () => {
  // Counting on from seat 2, which discards, seat 3 comes before seat 1. That is the order of the
  // records and the reason why seat 3 holds the first win. The last winner is seat 1, so seat 2
  // draws next, and the tile is gone from its discards.
  test('all who can win do, and the seat after the last of them is next', () => {
    const me = sitDown({
      round: { banker: 2, hands: { 1: waiting, 2: [38], 3: waiting } },
      bots: { 2: ['discard 38', 'idle'], 3: ['hu'], 4: ['idle'] },
    });
    me.untilOffered(HU);
    me.choose(HU);
    me.until(({ seat }) => seat[0].huCardData.length > 0);
    const { record } = me.link.last(CmdType.EVENT_RECORD_MSG, RoomCmd.EventRecordMsg);
    expect(record.map(({ number }) => number)).toEqual([3, 1]);
    expect(record.every(({ fan }) => fan.includes(HuTypeEnum.YI_PAO_DUO_XIANG))).toBe(true);
    expect(me.view.seat.map(({ huCardData }) => huCardData.map(({ isFirstHuPai }) => isFirstHuPai))).toEqual([
      [false],
      [],
      [true],
      [],
    ]);
    expect(me.view.seat[1].playedCards).toEqual([]);
    expect(me.until(({ state }) => state === State.MO_PAI).curSeat).toBe(2);
  });

  // Seat 4 asks for the pung while seat 1 may still win on the same 38. Even after five seconds
  // the table waits for seat 1, whose choice alone decides whether the meld appears.
  test.each([
    ['takes the tile when the player wins', HU, []],
    ['comes when the player passes', PASS, [{ type: PengGangType.PENG, card: 38, source: 2 }]],
  ])('no pung is made before a win is decided on: it %s', (_, choice, melds) => {
    const me = sitDown({
      round: { banker: 2, hands: { 1: waiting, 2: [38], 4: [38, 38, ...scattered.slice(0, 11)] } },
      bots: { 2: ['discard 38', 'idle'], 3: ['idle'], 4: ['peng', 'idle'] },
    });
    me.untilOffered(HU);
    me.time.step(5000);
    expect(me.view.state).toBe(State.OPERATE);
    me.choose(choice);
    me.time.step(1000);
    expect(me.view.seat[3].pengGangList).toEqual(melds);
  });
});

// Seat 1 starts with a complete hand, passes, and gives up 35, which seat 2 takes for a pung.
// Seats 3, 4 and 1 then draw 21, 27 and 29, and seat 2 draws the last 35 and adds it. The win
// takes that tile, so the meld stays a pung. Seat 2 is left with 13 - 2 - 1 = 10 tiles: two went
// into the pung, and 31 was discarded.
test('a kong made of a pung can be robbed', () => {
  const me = sitDown({
    round: {
      banker: 1,
      hands: { 1: [11, 12, 13, 16, 17, 18, 24, 25, 26, 33, 34, 19, 19, 35], 2: [35, 35, 31] },
      wall: [21, 27, 29, 35],
    },
    bots: { 2: ['peng', 'discard 31', 'gang 35'], 3: ['idle'], 4: ['idle'] },
  });
  me.untilOffered(ZI_MO);
  me.choose(PASS);
  me.discard(35);
  me.until(({ curSeat }) => curSeat === 2);
  me.untilTurn();
  me.discard(29);
  me.untilOffered(HU);
  me.choose(HU);
  me.time.step(200);
  expect(me.own.eventRecord.at(-1)).toMatchObject({ scoreType: RecordEnum.QIANG_GANG_HU, huCard: 35 });
  expect(me.view.seat[1].pengGangList).toMatchObject([{ type: PengGangType.PENG, card: 35 }]);
  expect(me.view.seat[1].cardLeftCount).toBe(10);
});

// The kong costs seat 1 500 beans, and the other two seats pay as much, so it brings seat 2 1500.
// Its next discard loses to seat 1, and the whole 1500 moves there, the winner's own 500 included.
// The win itself is a record of its own, at 50 beans for each fan.
test('what a kong brought goes on to the one who wins on the discard after it', () => {
  const me = sitDown({
    round: { banker: 2, hands: { 1: waiting, 2: [22, 22, 22, 22, 38] } },
    bots: { 2: ['gang 22', 'discard 38', 'idle'], 3: ['idle'], 4: ['idle'] },
  });
  me.untilOffered(HU);
  me.choose(HU);
  me.until(({ seat }) => seat[0].eventRecord.length === 3);
  expect(me.own.eventRecord.map(({ scoreType, winPlayerScore }) => [scoreType, winPlayerScore])).toEqual([
    [RecordEnum.XIA_YU, -500],
    [RecordEnum.HU, 50 * me.own.eventRecord[1].totalFan],
    [RecordEnum.HU_JIAO_ZHUAN_YI, 1500],
  ]);
});

// Seats 2 to 4 draw 21, 27 and 29. Seat 1 then draws 64, gets 53 for it, again a flower, and at
// last 32. Both flowers must show in one view, not in two. The money is noted while seat 4 is on,
// before 64 completes the set, so the difference is the payment alone.
test('flowers are replaced in one record, and a whole set of them is paid', () => {
  const me = sitDown({
    round: { banker: 1, hands: { 1: [61, 62, 63, ...scattered, 39] }, wall: [21, 27, 29, 64, 53, 32] },
  });
  me.untilTurn();
  me.discard(39);
  me.until(({ curSeat }) => curSeat === 4);
  const { money } = me.account;
  // A discard counts while the payment is still being shown.
  me.until(({ seat }) => seat[0].eventRecord.length > 0);
  me.discard(32);
  me.time.step(SHOWN.flowerKong + 500);
  const replacing = viewsOf(me).filter(({ seat }) => seat[0].buHuaList.length > 0);
  expect(replacing.map(({ seat }) => seat[0].buHuaList)).toEqual([[64, 53]]);
  expect(me.own.flowers).toEqual([61, 62, 63, 64, 53]);
  expect(me.own.playedCards).toEqual([39, 32]);
  expect(me.own.eventRecord).toMatchObject([{ scoreType: RecordEnum.HUA_GANG, winPlayerScore: 1500 }]);
  expect(me.account.money - money).toBe(1500);
});

// After the win seat 2 draws first, so the fourth tile of the wall, 39, and the eighth, 38, come
// to seat 1. The first is discarded and the second wins, without a request from the player. There
// is no pass among the offers, and the 13 tiles stay as they were, ready for another win.
test('a seat that has won plays on by itself: it wins again and discards all else', () => {
  const me = sitDown({
    round: { banker: 2, hands: { 1: waiting, 2: [38] }, wall: [21, 21, 29, 39, 21, 27, 29, 38] },
    bots: { 2: ['discard 38', 'idle'], 3: ['idle'], 4: ['idle'] },
  });
  me.untilOffered(HU);
  me.choose(HU);
  me.until(({ seat }) => seat[0].playedCards.length > 0);
  expect(me.own.playedCards).toEqual([39]);
  me.untilOffered(ZI_MO);
  expect(me.own.operateList.map(({ type }) => type)).toEqual([ZI_MO]);
  me.until(({ curSeat }) => curSeat === 2);
  expect(me.round.seats[0].won.map(({ tile }) => tile)).toEqual([38, 38]);
  expect(me.own.cards).toEqual(waiting);
  for (const viewer of [1, 2])
    expect(viewOf(me.round, viewer, 0).seat[0].huCardData.map(({ huCard }) => huCard)).toEqual([38, 38]);
});

// The two steps lie on either side of the 15 seconds: nothing at 14.9, the discard at 15.1. From
// then on the seat counts as away, and the drawn 32 goes without another wait. Only the player's
// own request ends this.
test('a player who stays silent discards the last tile, and whatever comes until they are back', () => {
  const me = sitDown({ round: { banker: 1, hands: { 1: [...scattered, 39] }, wall: [21, 27, 29, 32, 21] } });
  me.untilTurn();
  expect(me.view.leftTime).toBe(15);
  me.time.step(14_900);
  expect(me.own.playedCards).toEqual([]);
  me.time.step(200);
  expect(me.own).toMatchObject({ playedCards: [39], tempLeave: true });
  me.until(({ seat }) => seat[0].playedCards.length === 2);
  expect(me.own.playedCards).toEqual([39, 32]);
  // The next seat thinks about its discard.
  me.time.step(1500);
  expect(me.own.tempLeave).toBe(true);
  me.link.send(CmdType.CANCEL_TEMP_LEAVE, RoomCmd.CancelTempLeave);
  expect(me.own.tempLeave).toBe(false);
  me.untilTurn();
});

// While the player is away the drawn 38 brings no offer, though it completes the hand. The return
// has to work out the offers anew, or the win would be lost.
test('a player who comes back to a drawn tile that wins is offered the win', () => {
  const me = sitDown({ round: { banker: 1, hands: { 1: [...waiting, 39] }, wall: [21, 27, 29, 38] } });
  me.untilTurn();
  me.time.step(15_000);
  me.until(({ curSeat, state }) => curSeat === 1 && state === State.MO_PAI);
  expect(me.own).toMatchObject({ tempLeave: true, operateList: [] });
  me.link.send(CmdType.CANCEL_TEMP_LEAVE, RoomCmd.CancelTempLeave);
  me.untilOffered(ZI_MO);
});

// The drawn 64 completes the flowers and its replacement 38 completes the hand, so a payment and
// an offer fall together. The discard is sent without a pass and must still count once the payment
// has been shown.
test('a player who comes back before a flower kong of theirs is paid can act at once', () => {
  const hand = [61, 62, 63, ...waiting, 39];
  const me = sitDown({ round: { banker: 1, hands: { 1: hand }, wall: [21, 27, 29, 64, 38] } });
  me.untilTurn();
  me.time.step(15_000);
  me.until(({ curSeat, state }) => curSeat === 1 && state === State.MO_PAI);
  me.link.send(CmdType.CANCEL_TEMP_LEAVE, RoomCmd.CancelTempLeave);
  me.until(({ seat }) => seat[0].eventRecord.length > 0);
  expect(me.own).toMatchObject({ tempLeave: false, operateList: [{ type: ZI_MO }, { type: PASS }] });
  me.discard(38);
  me.time.step(SHOWN.flowerKong + SHOWN.discard + 500);
  expect(me.own.playedCards).toEqual([39, 38]);
});

// Seat 4 could win on the same 38, so the pung cannot be made yet. The offer goes at once all the
// same, while the table stays in its state and no meld shows until seat 4 has let the tile go.
test('an answer is taken back from the offers at once, though it has to wait for others', () => {
  const me = sitDown({
    round: { banker: 2, hands: { 1: [38, 38, ...scattered.slice(0, 11)], 2: [38], 4: waiting } },
    bots: { 2: ['discard 38', 'idle'], 3: ['idle'], 4: ['idle'] },
  });
  me.untilOffered(PENG);
  me.time.step(100);
  me.choose(PENG);
  expect(me.view).toMatchObject({ state: State.OPERATE, lastCard: 38 });
  expect(me.own).toMatchObject({ operateList: [], pengGangList: [] });
  me.untilTurn();
  expect(me.own.pengGangList).toHaveLength(1);
});

test('the banker is told to begin until something is discarded', () => {
  const me = sitDown({ round: { banker: 1, hands: { 1: [...scattered, 39] } } });
  me.untilTurn();
  expect(me.view.lastCard).toBe(-1);
  me.discard(39);
  me.time.step(200);
  expect(me.view.lastCard).toBe(39);
});

// Seat 2 is left with exactly 100 beans, too few for its share of the flower kong. The replacement
// 38 already wins for seat 1, but the offer comes only after the wait for seat 2.
test('a drawn win waits for a seat that the flower kong just before it has left without beans', () => {
  const hand = [61, 62, 63, ...waiting, 39];
  const me = sitDown({ round: { banker: 1, hands: { 1: hand }, wall: [21, 27, 29, 64, 38] } });
  me.untilTurn();
  me.discard(39);
  const { account } = me.table.players[1];
  me.server.accounts.pay(account, 100 - account.money, 'test');
  me.until(({ seat }) => seat[1].states.includes(SeatStateEnum.WAIT_RECHARGE));
  me.untilOffered(ZI_MO);
});

test.each([
  [0, 1],
  [300, 0],
])(
  'a round ends when three seats are broke, and is won by who has not lost as much: %i, %i',
  (lost, wins) => {
    const me = sitDown({ round: { banker: 1, hands: { 1: [...waiting, 39] }, wall: [21, 27, 29, 38] } });
    me.untilTurn();
    me.discard(39);
    for (const { account, isBot } of me.table.players)
      if (isBot) me.server.accounts.pay(account, 100 - account.money, 'test');
    me.untilOffered(ZI_MO);
    const { money } = me.account;
    const payments = [{ seat: 1, hua: 0, amount: lost, isShielded: false }];
    // The loss is written straight into the events and moves no beans, so the account still gains
    // 3 × 100 = 300. The result is reckoned from the events: 300 - 0 is a win, while 300 - 300 = 0
    // is none, as a gain must be above 0.
    me.round.events.push({ kind: RecordEnum.HU, seat: 2, hua: 0, payments });
    me.choose(ZI_MO);
    me.until(({ state }) => state === State.BETWEEN_ROUND);
    expect(me.account.money - money).toBe(300);
    expect(me.view.seat.map(({ states }) => states)).toEqual([
      [SeatStateEnum.HU_PAI, SeatStateEnum.ZI_MO],
      [SeatStateEnum.GIVE_UP],
      [SeatStateEnum.GIVE_UP],
      [SeatStateEnum.GIVE_UP],
    ]);
    expect(me.account).toMatchObject({ roundCount: 1, winCount: wins });
  },
);

test('nobody is sent what another seat holds before all hands lie open', () => {
  for (const seed of [1, 2, 3]) {
    const me = sitDown({ seed, bots: 'play' });
    me.until(({ state }) => state === State.BETWEEN_ROUND);
    // The comparison with the state is made first and its result is then matched with isOpen,
    // which splits the views into those from the end of the round on and those before. The
    // player's own seat is cut off, as it may show its tiles at any time.
    const [open, hidden] = [true, false].map((isOpen) =>
      viewsOf(me)
        .filter(({ state }) => state >= State.ROUND_END === isOpen)
        .flatMap(({ seat }) => seat.slice(1)),
    );
    for (const { cards, cardLeftCount } of open) expect(cards).toHaveLength(cardLeftCount);
    // Without this the loop below would also pass on an empty list and prove nothing.
    expect(hidden.length).toBeGreaterThan(300);
    for (const { cards, firstCard, operateList, tingData, eventRecord } of hidden)
      expect([cards, firstCard, operateList, tingData, eventRecord]).toEqual([[], [], [], [], []]);
    const { seat } = me.link.last(CmdType.GAME_CMD_RESULT, RoomCmd.GameCmdResult);
    // The sum is above 0 only if one of the private figures has been sent. Other players' records
    // have them set to zero, so only the player's own seat may give true.
    expect(
      seat.map(({ user }) => user && user.secondMoney + user.propCards.length + user.accountId > 0),
    ).toEqual([true, false, false, false]);
  }
});

test('a ready hand is told what it waits for', () => {
  const me = sitDown({ round: { banker: 1, hands: { 1: [61, ...waiting, 39] } } });
  me.untilTurn();
  const waits = [
    { ting_Card: 38, huType: 1, totalFan: 42 },
    { ting_Card: 100001, huType: 1, totalFan: 42 },
  ];
  // With 14 tiles there is an entry for each discard that leaves the hand ready, and 39 need not
  // be the only one, so the list is only searched for it. After the discard one entry remains. It
  // names no tile to discard, and an unset number reads as 0.
  expect(me.own.tingData).toContainEqual({ discardCard: 39, tingCard: waits });
  me.discard(39);
  me.time.step(200);
  expect(me.own.tingData).toEqual([{ discardCard: 0, tingCard: waits }]);
});
