/*
 * Plays friends' tables from the outside, through the links of test players, on a server whose
 * time the tests step themselves. Most tests run the same way: `gather` seats a host and guests,
 * `deal` gets them ready and waits for the tiles, `cutWall` and `finish` bring the round to its
 * end, and the views or pushed tables are compared. Seats follow the order of arrival, so
 * `guests[0]` begins in seat 2. The steps of time are chosen around the limits in Attendance,
 * FriendTable and ReturningGuests; whoever changes one of those has to work out the steps here
 * again.
 */
import { expect, it } from 'vitest';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { ServerGameState, ServerTableState } from '../../src/core/enums/ServerGameState';
import { CmdType } from '../../src/net/CmdType';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import { HallCmd, RoomCmd } from '../../src/net/messages';
import { ResultCode } from '../../src/net/ResultCode';
import { ServerType } from '../../src/net/ServerType';
import type { Settings } from '../settings';
import { gateLogin, startServer, TestLink } from '../testing';
import { cutWall, type Friend, findRoom, joinRoom, openRoom, playersFrom, quickWin } from './testing';

const { OK, FAILED } = ResultCode;

function gather(count: number, settings: Settings = {}) {
  // One second a turn keeps rounds short. A test that needs time to act within a turn passes its
  // own `turnSeconds`, which wins because it is spread last.
  const world = startServer({ turnSeconds: 1, ...settings });
  const host = openRoom(world);
  const guests = Array.from({ length: count - 1 }, () => joinRoom(world, host.inviteCode));
  return { ...world, host, guests, all: [host, ...guests] };
}

function deal(all: Friend[]) {
  for (const friend of all) friend.ready();
  // The view of the first in the list decides when the tiles are dealt, so that must be somebody
  // who sees this round. With a free seat the table takes five more looks before bots fill it.
  all[0].until(({ state }) => state === ServerGameState.FA_PAI);
}

/**
 * Also gives the view the round has ended with, from which the tests read the settled points.
 */
const finish = (friend: Friend) => friend.until(({ state }) => state === ServerGameState.BETWEEN_ROUND);
const points = ({ seat }: RoomCmd.GameData) => seat.map(({ integral }) => integral);
/**
 * Without extra data an empty message is decoded, whose notice is the empty string. So a login
 * with nothing to say can be compared like any other.
 */
const notice = ({ entry }: Friend) =>
  RoomCmd.RoomLoginExtraData.fromBinary(entry.extraData ?? new Uint8Array()).notice;
/**
 * The last table that was pushed. Whoever has just come in is told by the answer to the login
 * instead, so after `enter` the tests read `entry.table`.
 */
const tableSeen = ({ link }: Friend) =>
  link.last(CmdType.BTABLE_STATUS_CHANGED, RoomCmd.BTableStatusChanged).table;
/** How a player can be lost to the others. */
const losses: [string, (link: TestLink) => void][] = [
  ['gone', ({ link }) => link.close()],
  [
    'out of reach',
    (link) => {
      // Nothing is closed here, so the server has to notice the silence by itself. That is why the
      // tests step several seconds before they expect this loss to show.
      link.isSilent = true;
    },
  ],
];
/** Opens the game anew, where no seat is kept. */
function comeToHall({ server, time, login }: Friend) {
  const { username, token } = login;
  // Part of what is tested: as long as a seat is kept, the gate sends the player to the room and
  // not to the hall.
  expect(gateLogin(server, time, login).targetServerInfo?.type).toBe(ServerType.Hall);
  const hall = new TestLink(server, time, '/hall');
  hall.send(LoginCmdType.HALL_LOGIN, HallCmd.HallLogin, { username, token });
  return hall;
}
/**
 * Throws when the link has had no such message, which the test of a host who leaves relies on.
 */
const farewell = (link: TestLink) => link.last(CmdType.PUSH_KICK_OUT_MSG, RoomCmd.PushKickOutMsg).msg;

it('four friends keep their points, play for double after a drawn round, and the first winner deals', () => {
  const { server, host, guests, all } = gather(4, { round: quickWin() });
  deal(all);
  cutWall(host.round);
  // Seat 2 lets the win pass.
  const drawn = finish(host);
  expect([drawn.isBiXiaHu, drawn.seat.flatMap(({ huCardData }) => huCardData)]).toEqual([false, []]);

  const { hands } = quickWin();
  // Just the hands are laid down this time, so the table chooses the banker. Nobody has won, so it
  // stays with seat 1.
  server.settings.round = { hands };
  deal(all);
  expect([host.view.isBiXiaHu, host.round.banker.number, points(host.view)]).toEqual([
    true,
    1,
    points(drawn),
  ]);
  cutWall(host.round);
  guests[0].until(({ seat }) => seat[1].operateList.some(({ type }) => type === OperateEnum.HU));
  guests[0].choose(OperateEnum.HU);
  const won = finish(host);
  const win = won.seat[1].eventRecord.at(-1) as RoomCmd.EventRecord;
  const { yingHuaCount, ruanHuaCount } = win.settlementRecord[0];
  // Before the own first discard, one suit, no meld, on the last discard, no flower.
  const counted = 20 + 160 + 60 + 20 + 2 + 40 + yingHuaCount + ruanHuaCount;
  // The fixed parts add up to 302, and the doubling covers the flowers as well: if the two counts
  // came to 3, the score would be 2 * 305 = 610.
  expect(win.winPlayerScore).toBe(2 * counted);
  // Points have no lower limit, unlike money: the table reports endless means for each seat, so
  // the host pays in full from nothing.
  expect(points(won)[0]).toBeLessThan(0);
  expect(points(won).reduce((a, b) => a + b)).toBe(0);

  // Whoever is ready for more waits alone, with the points before their eyes.
  host.ready();
  const waiting = tableSeen(host);
  expect(waiting?.tableState).toBe(ServerTableState.WAITING);
  expect(points(RoomCmd.GameData.fromBinary(waiting?.gameData as Uint8Array))).toEqual(points(won));
  // The host's press has turned the host alone to the waiting table; the others still look at the
  // settlement.
  expect(tableSeen(guests[0])?.tableState).toBe(ServerTableState.GAMING);

  deal(all);
  // Seat 2 had the first win, so it deals, and the doubling lasted for the one round after the
  // draw.
  expect([host.view.isBiXiaHu, host.round.banker.number]).toEqual([false, 2]);
  // Two rounds and the start of a third have changed neither money nor cards, since `#pay` writes
  // to the points of the table.
  for (const { account } of all)
    expect([account.money, account.cards]).toEqual([50_000, { 5: 2, 19: 2, 20: 1 }]);
});

it('bots come to friends, not to a host who is alone, and give a seat back between rounds', () => {
  const { time, host, server } = gather(1);
  host.ready();
  // However long it lasts, one ready player is not enough: `#waitsForAll` holds until there are
  // two.
  time.step(5 * 60_000);
  const late = joinRoom({ server, time }, host.inviteCode);
  time.step(20_000);
  expect(host.table.players).toHaveLength(2);
  late.ready();
  // Four looks are one short of the five that free seats wait. Leaving, and later taking back the
  // ready, must set that count to 0, or the two stretches of four would add up and begin a round.
  time.step(4000);
  late.leave();
  time.step(14_000);
  late.enter();
  late.ready();
  time.step(4000);
  late.ready(false);
  time.step(20_000);
  expect(host.table.round).toBeNull();

  // The host has been ready since the start, so the friend's press is the second one that is
  // needed.
  deal([late]);
  finish(host);
  const third = joinRoom({ server, time }, host.inviteCode);
  expect(third.entry.table?.tableState).toBe(ServerTableState.WAITING);
  // The table was full with two bots, and `join` has sent the first of them away to make room.
  expect(host.table.players.map(({ isBot }) => isBot)).toEqual([false, false, false, true]);
  deal([third, host, late]);
  // Points belong to accounts and not to seats, so the newcomer starts at 0, whatever the bot has
  // won or lost there.
  expect(third.view.seat[2].integral).toBe(0);

  finish(host);
  host.ready();
  for (const friend of [third, late]) friend.leave();
  time.step(60_000);
  // When the second guest goes, fewer than two people are left and `leave` removes the bot too, so
  // the host sees one seat.
  expect([host.table.isPlaying, tableSeen(host)?.seat.length]).toEqual([false, 1]);
  deal([host, joinRoom({ server, time }, host.inviteCode)]);
});

it.each(losses)('friends hear who is %s, until they are back', (_, lose) => {
  const missing = (friend: Friend) =>
    RoomCmd.FriendTableData.fromBinary(tableSeen(friend)?.tableData as Uint8Array).missingSeat;
  // Seat 1 is the opener, whom the first round waits for by a rule of its own; seat 3 is an
  // ordinary guest.
  for (const seat of [1, 3]) {
    const { time, all } = gather(3);
    const [lost] = all.splice(seat - 1, 1);
    const others = all;
    for (const other of others) other.ready();
    time.step(10_000);
    expect(others.map(missing)).toEqual([[], []]);
    lose(lost.link);
    // Ten seconds leave room for the silent line, which still counts as there for five looks after
    // it was last heard.
    time.step(10_000);
    expect(others.map(missing)).toEqual([[seat], [seat]]);
    lost.enter();
    time.step(10_000);
    expect(others.map(missing)).toEqual([[], []]);
    lose(lost.link);
    time.step(10_000);
    lost.enter();
    lost.ready();
    // No time is stepped before this: the press itself has to reach the others, without waiting
    // for the next look.
    expect(others.map(missing)).toEqual([[], []]);
  }
});

it('nobody is said to be missing whose line has only had no time to answer', () => {
  const { time, host, guests } = gather(2);
  host.ready();
  for (let times = 0; times < 10; times++) {
    guests[0].enter();
    guests[0].link.isSilent = true;
    // Emptied after the guest has come in, so that what is counted is what the host hears during
    // the silence.
    host.link.frames.length = 0;
    // The first ping comes after three seconds.
    time.step(4000);
    guests[0].link.isSilent = false;
    time.step(100);
    // Being heard keeps a guest present for five looks, and the silence lasts four seconds. The
    // seat never moves from the unready to the missing ones, so there is no news to push.
    expect(host.link.frames).toEqual([]);
  }
});

it.each(losses)('friends wait a minute for one who is %s, once, and the server plays for them', (_, lose) => {
  const { time, host, guests, winner, before } = afterWin();
  const { table } = host;
  // Gets everybody but the winner ready, lets the time pass and tells whether a round is running
  // then.
  const playOn = (ms: number) => {
    for (const other of [host, ...guests.slice(1)]) other.ready();
    time.step(ms);
    return table.isPlaying;
  };
  lose(winner.link);
  // An absence is borne for 56 looks, counted from the end of the last round at the earliest. So
  // 55 seconds are too few for both kinds of loss, and 70 are enough even if the silence is
  // noticed late.
  expect([playOn(55_000), playOn(15_000)]).toEqual([false, true]);
  const { round } = table;
  host.until(({ state }) => state === ServerGameState.CHU_PAI);
  expect([table.round === round, host.view.seat[1].tempLeave]).toEqual([true, true]);
  expect(points(host.view)).toEqual(before);
  cutWall(host.round);
  finish(host);
  // The round that began without the winner has cleared `isAwaited`, so this one starts at once.
  // The seat is still kept, so no bot has to come first.
  expect(playOn(2000)).toBe(true);

  const { username, token, targetServerInfo } = gateLogin(host.server, time, winner.login);
  winner.enter({ username, token });
  expect([targetServerInfo?.type, winner.entry.table?.tableState]).toEqual([
    ServerType.Room,
    ServerTableState.GAMING,
  ]);
  const shown = RoomCmd.GameData.fromBinary(winner.entry.table?.gameData as Uint8Array);
  // Coming back in a round gives the hand back: the seat is no longer marked as left, and is among
  // the round's people again.
  expect([shown.seat[1].tempLeave, table.round?.people.includes(2)]).toEqual([false, true]);
  winner.until(({ state }) => state === ServerGameState.FA_PAI);
  cutWall(host.round);
  finish(winner);
  // Being back makes the winner awaited again, with a new count. Who is there and not ready has
  // 120 looks, so 100 seconds must not be enough.
  expect(playOn(100_000)).toBe(false);
  winner.ready();
  expect(playOn(2000)).toBe(true);
});

it('a friend who is there and not ready is waited for two minutes, and takes the hand when they look up', () => {
  const { time, host, guests } = gather(3, { turnSeconds: 15 });
  const [reader, friend] = guests;
  for (const other of [host, friend]) other.ready();
  time.step(115_000);
  expect(host.table.round).toBeNull();
  // Each look costs the reader one of 120, and the free seat waits five more, so the round begins
  // after about 125 seconds: not yet at 115, but by 126.
  time.step(11_000);
  host.until(({ state }) => state === ServerGameState.CHU_PAI);
  expect([reader.view, host.view].map(({ seat }) => seat[1].tempLeave)).toEqual([true, true]);
  reader.link.send(CmdType.CANCEL_TEMP_LEAVE, RoomCmd.CancelTempLeave);
  host.until(({ curSeat, state }) => curSeat === 2 && state === ServerGameState.CHU_PAI);
  // A third of the turn passes and the server has not discarded for the reader, so the hand is
  // really theirs again.
  time.step(5000);
  const { hand, discards } = host.round.seats[1];
  const [tile] = hand;
  reader.discard(tile);
  expect(discards.at(-1)).toBe(tile);
});

it('a friend who is never ready holds the others for two minutes, though a phone goes dark meanwhile', () => {
  const { time, host, guests } = gather(3);
  const [, friend] = guests;
  host.ready();
  // The reader's delay grows while two are ready, about 30 looks each time, and must survive the
  // breaks between. Four times make about 120, so the fifth begins the round; a count that started
  // anew would never get there.
  for (let times = 0; times < 5 && !host.table.round; times++) {
    friend.ready();
    time.step(30_000);
    friend.ready(false);
    time.step(5000);
  }
  host.until(({ state }) => state === ServerGameState.CHU_PAI);
  cutWall(host.round);
  finish(host);

  // One who is left alone with them is still told for whom the table waits.
  friend.leave();
  host.ready();
  const { unreadySeat } = RoomCmd.FriendTableData.fromBinary(tableSeen(host)?.tableData as Uint8Array);
  // With a single player ready, everybody else is named, however much patience they have used up
  // before.
  expect(unreadySeat).toEqual([2]);
});

it('a friend who comes when the others have waited long for somebody else has time to press', () => {
  const { time, host, guests, ...world } = gather(3);
  for (const friend of [host, guests[0]]) friend.ready();
  time.step(115_000);
  const newcomer = joinRoom({ time, ...world }, host.inviteCode);
  time.step(20_000);
  // Delays are counted for each guest. After 135 seconds seat 3 has used up its 120, but the
  // newcomer has spent just 20 and still holds the round.
  expect(host.table.round).toBeNull();
  newcomer.ready();
  time.step(6000);
  // Seat 3 is missing here because the round has begun without them.
  expect(newcomer.round.people).toEqual([1, 2, 4]);
});

it.each(losses)('a host who is %s hands the room on, and after five minutes the seat', (_, lose) => {
  const { time, host, guests, all } = gather(3);
  const { table } = host;
  deal(all);
  const start = time.now();
  lose(host.link);
  cutWall(guests[0].round);
  finish(guests[0]);
  // Plays on without the host until the seat is given up. The limit of 20 rounds ends the test
  // should that never happen.
  for (let rounds = 0; rounds < 20 && table.people.length === 3; rounds++) {
    deal([guests[1], guests[0]]);
    // The machine's date is set right.
    host.server.clock.moveOn(-3_600_000);
    // A round has begun without the opener, who is therefore neither there nor awaited. The next
    // guest who is there becomes host, which is seat 2.
    expect(table.people.map(({ master }) => master)).toEqual([false, true, false]);
    cutWall(guests[0].round);
    finish(guests[0]);
    time.step(10_000);
  }
  // Absence is measured in looks, so the hour taken off the clock in each round makes it neither
  // longer nor shorter.
  expect(Math.floor((time.now() - start) / 60_000)).toBe(5);
  guests[0].leave();
  guests[1].enter();
  // The guest who has left was host and still appears in the settlement. `leave` takes the mark
  // away, or two hosts would be shown.
  expect(guests[1].entry.table?.seat.filter(({ master }) => master)).toHaveLength(1);
  const { username, token } = host.login;
  host.enter({ ...guests[0].login, username, token });
  expect(host.table).toBe(table);
});

it.each<[string, number, ([friend]: Friend[]) => void]>([
  ['only one is there', 3, () => {}],
  ['another is there, and not ready', 4, ([friend]) => friend.enter()],
])('nobody is dealt in without those who are missing while %s', (_, count, disturb) => {
  const { time, host, guests } = gather(count);
  const missing = guests.slice(-2);
  for (const { link } of missing) link.link.close();
  for (const friend of [host, ...guests.slice(0, -2)]) friend.ready();
  disturb(missing);
  // Longer than the 56 looks for somebody away, shorter than the 120 for somebody present. In the
  // first case one ready player starts nothing; in the second it is the friend who came back who
  // holds the round.
  time.step(115_000);
  expect(host.table.round).toBeNull();
});

it('a friend who is back within a minute is waited for, though the line has not answered yet', () => {
  const { time, host, guests } = gather(4);
  const [missing, ...others] = guests;
  missing.link.link.close();
  for (const other of [host, ...others]) other.ready();
  time.step(54_000);
  missing.enter();
  missing.link.isSilent = true;
  time.step(4000);
  missing.link.isSilent = false;
  time.step(50_000);
  // The 54 looks away count half, which makes 27, and the 54 since the return count in full. That
  // is 81 of 120, and the return has ended the absence itself.
  expect(host.table.round).toBeNull();
  missing.ready();
  time.step(5000);
  expect(host.table.isPlaying).toBe(true);
});

it('friends begin soon after somebody was back for a moment just as the round was due', () => {
  const { time, host, guests } = gather(4);
  const [missing, ...others] = guests;
  missing.link.link.close();
  for (const other of [host, ...others]) other.ready();
  time.step(65_500);
  missing.enter();
  time.step(1000);
  missing.link.link.close();
  time.step(10_000);
  expect(host.table.isPlaying).toBe(true);
});

it('a host who is left alone is dealt in by nobody, however many have come and gone', () => {
  const { time, host, guests } = gather(2);
  const [friend] = guests;
  host.ready();
  for (let i = 0; i < 6; i++) {
    // The host is ready, so each time the friend goes counts as a departure.
    friend.leave();
    time.step(20_000);
    expect(host.table.round).toBeNull();
    friend.enter();
    time.step(1000);
  }
  time.step(10_000);
  // The friend has never pressed. After the fourth departure, one more than `DEPARTURES`, `join`
  // seats them ready, so two are ready and the round begins five looks later.
  expect(host.table.round).not.toBeNull();
});

/** Seat 2 has won a round on the host's discard. */
function afterWin() {
  const world = gather(4, { round: quickWin() });
  const { host, guests, all } = world;
  deal(all);
  cutWall(host.round);
  guests[0].until(({ seat }) => seat[1].operateList.some(({ type }) => type === OperateEnum.HU));
  guests[0].choose(OperateEnum.HU);
  // Callers get a table between two rounds: the points are settled, and nobody is ready any more.
  return { ...world, winner: guests[0], before: points(finish(host)) };
}

it('who comes in a round plays on with the hand and the gain of a bot, and is in the next one', () => {
  const { host, guests, winner, before, ...world } = afterWin();
  const { 1: hand, 2: winning } = quickWin().hands ?? {};
  // The hands stay in seats 1 and 2, so the bot that takes the winner's old place wins in the same
  // way.
  world.server.settings.round = { banker: 1, hands: { 1: hand, 2: winning } };
  for (const guest of [winner, guests[1]]) guest.leave();
  deal([host, guests[2]]);
  host.until(({ seat }) => seat[1].huCardData.length > 0);
  // The bot in the second seat has won, and only looks on.
  winner.enter();
  // People are listed as they came into the round: the two who were ready, then the winner. Seat 3
  // was chosen because its hand is still open.
  expect(winner.round.people).toEqual([1, 4, 3]);
  const { discards } = winner.round.seats[2];
  winner.until(({ curSeat, state }) => curSeat === 3 && state === ServerGameState.CHU_PAI);
  const [tile] = winner.round.seats[2].hand;
  winner.discard(tile);
  world.time.step(200);
  expect(discards.at(-1)).toBe(tile);

  const newcomer = joinRoom(world, host.inviteCode);
  // The bot that has won is the last one left, so this newcomer can get no other hand.
  expect(newcomer.round.people).toEqual([1, 4, 3, 2]);
  const notices = [notice(winner), notice(newcomer)];
  newcomer.enter();
  // The winner took an open hand and has nothing to be told. The newcomer reads the notice at the
  // first login, and `takeNotice` has removed it by the second.
  expect([...notices, notice(newcomer)]).toEqual(['', expect.stringContaining('已经胡了'), '']);
  cutWall(host.round);
  const after = points(finish(host));
  const gains = newcomer.table.players.map((player) => newcomer.table.gainOf(player));
  expect([gains[1] > 0, gains.reduce((a, b) => a + b)]).toEqual([true, 0]);
  // What each brought into the round, by the present seats: the newcomer in seat 2 had nothing,
  // and the winner has carried the points from seat 2 to seat 3. The bot's gain comes on top of
  // that.
  const totals = [before[0], 0, before[1], before[3]].map((total, i) => total + gains[i]);
  expect(after).toEqual(totals);
  deal([host, winner, newcomer, guests[2]]);
  expect(host.round.people).toHaveLength(4);
});

it('who comes in a round spares the hand of a bot that has lost, and all see whose points are there now', () => {
  const { host, guests, winner, before, server, time } = afterWin();
  const { 1: losing = [], 2: winning = [] } = quickWin().hands ?? {};
  const bots = { 2: ['discard 28', 'idle'], 3: ['idle'] };
  // The hands are exchanged, so that this time the host wins and the bot in seat 2 loses.
  Object.assign(server.settings, { bots, round: { banker: 2, hands: { 1: winning, 2: losing } } });
  for (const guest of [winner, guests[1]]) guest.leave();
  deal([host, guests[2]]);
  host.untilOffered(OperateEnum.HU);
  host.choose(OperateEnum.HU);
  server.settings.turnSeconds = 15;
  host.until(({ curSeat, state }) => curSeat === 4 && state === ServerGameState.CHU_PAI);
  winner.enter();
  // Both bots still have open hands, so the better gain decides: seat 3 is taken over and the
  // loser in seat 2 stays a bot.
  expect(host.table.players.map(({ isBot }) => isBot)).toEqual([false, true, false, false]);
  time.step(1000);
  expect(points(host.view)[2]).toBe(before[1]);
});

it.each(losses)(
  'a bot keeps the hand of one who comes in a round and is %s before a first move',
  (_, lose) => {
    const { time, host, all, ...world } = gather(2, { turnSeconds: 15 });
    deal(all);
    const newcomer = joinRoom({ time, ...world }, host.inviteCode);
    const { round } = host;
    lose(newcomer.link);
    time.step(7000);
    // The round counts the newcomer out, yet the table still has three people: the seat is kept
    // although a bot plays the hand.
    expect([round.people, host.table.people.length]).toEqual([[1, 2], 3]);
    host.until(({ curSeat, state }) => curSeat === 3 && state === ServerGameState.CHU_PAI);
    time.step(2000);
    // Fails if seat 3 is still to move and marked as away two seconds into a turn of fifteen,
    // which would mean that everybody waits for the one who has gone.
    expect([round.turn.number, round.seats[2].isAway]).not.toEqual([3, true]);
    newcomer.enter();
    expect(round.people).toEqual([1, 2, 3]);

    newcomer.until(({ curSeat, state }) => curSeat === 3 && state === ServerGameState.CHU_PAI);
    newcomer.discard(round.seats[2].hand[0]);
    lose(newcomer.link);
    time.step(7000);
    // Unlike before, the player has made a move, so the same loss no longer takes them out of the
    // round.
    expect(round.people).toEqual([1, 2, 3]);
    cutWall(round);
    finish(host);
    for (const friend of all) friend.ready();
    time.step(40_000);
    // The newcomer is awaited as one who has played. Their absence counts from the end of the
    // round, and 40 looks are fewer than 56.
    expect(host.table.isPlaying).toBe(false);
  },
);

it('whom the host has sent away for their absence comes back after the next round, not in it', () => {
  const { host, guests, ...world } = gather(2);
  const joinFrom = playersFrom(world);
  const [friend] = guests;
  const absent = joinFrom('203.0.113.1', host.inviteCode);
  absent.link.link.close();
  host.kick(absent.account);
  deal([host, friend]);
  const wayBack = `本局结束后，输入房间号${host.inviteCode}即可返回牌桌`;
  const hall = comeToHall(absent);
  // The absent guest is put off until the round is over, and not turned away for good.
  expect(findRoom(hall, host.inviteCode).result).toEqual({ code: FAILED, msg: wayBack });
  // Being sent away for absence does not close the address, so another account from there may take
  // over a bot's hand.
  const neighbour = joinFrom('203.0.113.1', host.inviteCode);
  expect(host.round.people).toEqual([1, 2, 3]);
  // No seat is free for them any more.
  const last = joinFrom('203.0.113.2', host.inviteCode);
  expect(findRoom(hall, host.inviteCode).result?.msg).toBe('房间不存在、已满员或正在对局');
  cutWall(host.round);
  finish(host);
  last.leave();
  // The end of the round has called `forgetAbsences`, and the last to come has just freed a seat.
  absent.enter();
  deal([host, friend, neighbour, absent]);
  expect(host.round.people).toEqual([1, 2, 3, 4]);
});

it('a guest who leaves and comes back has their points again, in whichever seat', () => {
  const { host, guests, winner, before } = afterWin();
  for (const guest of [winner, guests[1]]) guest.leave();
  for (const guest of [guests[1], winner]) guest.enter();
  host.ready();
  const standing = points(RoomCmd.GameData.fromBinary(tableSeen(host)?.gameData as Uint8Array));
  // The two have come back in the opposite order and exchanged seats 2 and 3, and their points
  // have moved along.
  expect([before[1] > 0, standing]).toEqual([true, [before[0], before[2], before[1], before[3]]]);
});

it('a round is shown with those who have played it, and the waiting table with those who sit there', () => {
  const { host, winner, before, ...world } = afterWin();
  winner.leave();
  const newcomer = joinRoom(world, host.inviteCode);
  const second = (table?: RoomCmd.Table) => [
    table?.seat[1].user?.username,
    points(RoomCmd.GameData.fromBinary(table?.gameData as Uint8Array))[1],
  ];
  host.enter();
  // The host has not pressed yet and still sees the settlement, so seat 2 shows the winner who has
  // left, not the newcomer who sits there.
  expect(second(host.entry.table)).toEqual([winner.account.username, before[1]]);
  host.ready();
  expect(second(tableSeen(host))).toEqual([newcomer.account.username, 0]);
});

it.each<[string, number, (host: Friend, all: Friend[]) => number]>([
  ['a wrong number', 1, (host) => host.inviteCode + 1],
  ['no number', 1, () => 0],
  ['a full table', 4, (host) => host.inviteCode],
  [
    'a running round of four',
    4,
    (host, all) => {
      deal(all);
      return host.inviteCode;
    },
  ],
])('%s lets nobody in', (_, people, numberOf) => {
  const { host, ...world } = gather(people);
  const number = numberOf(host, world.all);
  const stranger = joinRoom(world, number);
  // The same words in all four cases, so the answer does not tell whether such a room exists.
  const refusal = { code: FAILED, msg: '房间不存在、已满员或正在对局' };
  expect([findRoom(stranger.link, number).result, stranger.entry.result]).toEqual([refusal, refusal]);
  expect(world.server.rooms.tables.size).toBe(1);
  expect(host.table.people).toHaveLength(people);
});

it('who tries many numbers is refused for a while, under any name, and a friend who mistypes gets in', () => {
  const { host, server, time } = gather(1);
  const { inviteCode } = host;
  const joinFrom = playersFrom({ server, time });
  const refusal = { code: FAILED, msg: '输错房间号的次数太多，请稍后再试' };

  const stranger = joinFrom('203.0.113.1', inviteCode + 1);
  for (let i = 2; i < 10; i++) findRoom(stranger.link, inviteCode + i);
  // After nine wrong numbers even the right one is refused to this player, while another account
  // from the same address still gets in.
  expect(findRoom(stranger.link, inviteCode).result).toEqual(refusal);
  expect(joinFrom('203.0.113.1', inviteCode).table).toBe(host.table);

  // Each of these numbers is tried by a new login, so now it is the address that is refused, until
  // the ten minutes below are over.
  for (let i = 10; i < 60; i++) joinFrom('203.0.113.1', inviteCode + i);
  const sameStranger = joinFrom('203.0.113.1', inviteCode);
  expect([sameStranger.isFound, sameStranger.entry.result]).toEqual([false, refusal]);
  const friend = joinFrom('203.0.113.2', inviteCode + 1);
  expect(findRoom(friend.link, inviteCode).url).toBeTruthy();
  time.step(10 * 60_000);
  expect(joinFrom('203.0.113.1', inviteCode).table).toBe(host.table);
});

it('whom the host has sent away stays away from this table only', () => {
  const { host, guests, ...world } = gather(2);
  const [unwanted] = guests;
  // The guest is reachable and the host is not ready, so this is no mere absence: the account goes
  // among the unwanted.
  host.kick(unwanted.account);
  const refusal = { code: FAILED, msg: '您已被房主请出房间' };
  expect(findRoom(unwanted.link, host.inviteCode).result).toEqual(refusal);
  unwanted.enter();
  expect(unwanted.entry.result).toEqual(refusal);
  deal([host, joinRoom(world, host.inviteCode)]);

  const other = openRoom(world);
  // Each table has its own list of the unwanted, so the guest may come to any other.
  expect(findRoom(unwanted.link, other.inviteCode).url).toBeTruthy();
});

it('whom the host has sent away does not come back under a new name; who lives there too may come', () => {
  const { host, ...world } = gather(1);
  const joinFrom = playersFrom(world);
  const joinFromThere = () => joinFrom('203.0.113.1', host.inviteCode);
  const neighbour = joinFromThere();
  neighbour.leave();
  // This closes the address for accounts newer than the newest of this moment. If that is 3,
  // account 2 may still come and account 4 may not, which is why the neighbour had to sit here
  // first.
  host.kick(joinFromThere().account);
  const sameStranger = joinFromThere();
  expect([sameStranger.isFound, sameStranger.entry.result?.code]).toEqual([false, FAILED]);

  neighbour.enter();
  expect(neighbour.table).toBe(host.table);
  host.kick(neighbour.account);
  neighbour.enter();
  // Now the neighbour is unwanted by account, and the newcomer is too new for the closed address.
  expect([neighbour, joinFromThere()].map(({ entry }) => entry.result?.code)).toEqual([FAILED, FAILED]);
  expect(joinFrom('203.0.113.2', host.inviteCode).table).toBe(host.table);
});

it.each(losses)(
  'a friend who was %s when sent away hears of it in the hall, and may come back',
  (_, lose) => {
    const { host, guests } = gather(2);
    const [friend] = guests;
    lose(friend.link);
    host.kick(friend.account);
    const hall = comeToHall(friend);
    // The opener's farewell names no way back; that is added when another guest is host.
    expect(farewell(hall)).toBe('您已被房主请出房间');
    expect(findRoom(hall, host.inviteCode).url).toBeTruthy();
    friend.enter();
    expect(friend.table).toBe(host.table);
  },
);

it('a guest who is host while the opener is away shuts nobody out', () => {
  const { host, guests, winner, ...world } = afterWin();
  host.link.link.close();
  for (const guest of guests) guest.ready();
  world.time.step(65_000);
  winner.until(({ state }) => state === ServerGameState.CHU_PAI);
  cutWall(winner.round);
  finish(winner);
  // This guest was there and not shut out: `turnAway` notes it in the list just for the opener.
  expect(winner.kick(guests[1].account)?.code).toBe(OK);
  guests[1].enter();
  expect(guests[1].table).toBe(winner.table);
  // The opener's link is gone, so losing the seat does not pass for their own wish to leave, which
  // would end the table.
  expect(winner.kick(host.account)?.code).toBe(OK);
  const wayBack = `输入房间号${host.inviteCode}即可返回牌桌`;
  expect(farewell(comeToHall(host))).toBe(`您已被房主请出房间。${wayBack}`);
});

it('friends who kept the host waiting may come back when they are sent away, and have their points', () => {
  const { host, guests, winner, before } = afterWin();
  host.ready();
  // Both can be reached, but they are not ready while the host is, which `turnAway` counts as
  // absence.
  for (const late of [winner, guests[1]]) host.kick(late.account);
  deal([host, guests[2]]);
  cutWall(host.round);
  finish(host);
  winner.enter();
  host.ready();
  const standing = points(RoomCmd.GameData.fromBinary(tableSeen(host)?.gameData as Uint8Array));
  expect([before[1] > 0, standing[1]]).toEqual([true, before[1]]);
});

it('who is never ready, and back whenever the host sends them away, is dealt into no round', () => {
  const { time, host, guests } = gather(3);
  const [friend, stranger] = guests;
  friend.ready();
  host.ready();
  for (let i = 0; i < 5; i++) {
    host.kick(stranger.account);
    stranger.enter();
    time.step(5000);
  }
  // Three times it passes for absence, and the fourth shuts the account out. That must come no
  // later than the fourth departure, after which `join` would seat the stranger ready and have
  // them dealt in.
  expect(stranger.entry.result?.code).toBe(FAILED);
});

it('friends who left are waited for when they come back one after the other', () => {
  const { time, host, guests } = gather(4);
  // The host is not ready yet, so none of these count as departures, and the friends are awaited
  // when they return.
  for (const guest of guests) guest.leave();
  guests[0].enter();
  guests[0].leave();
  host.ready();
  for (const guest of guests) {
    // Three looks after the last press are fewer than the five for free seats, and each arrival
    // who is not ready sets that count back.
    time.step(3000);
    guest.enter();
    time.step(1000);
    guest.ready();
  }
  time.step(2000);
  expect(host.table.people).toHaveLength(4);
});

it('a host who is not ready any more is dealt in by nobody, however many have come and gone', () => {
  const { time, host, guests } = gather(2);
  host.ready();
  for (let i = 0; i < 4; i++) {
    guests[0].leave();
    guests[0].enter();
    time.step(1000);
  }
  // After four departures the guest sits there ready without having pressed, but with the host no
  // longer ready that makes one, and a round needs two.
  host.ready(false);
  time.step(20_000);
  expect(host.table.round).toBeNull();
});

it.each<[string, (strangers: Friend[], i: number, host: Friend) => void]>([
  ['one comes and goes', ([stranger], i) => (i % 2 ? stranger.leave() : stranger.enter())],
  [
    'two come and go by turns',
    (strangers, i) => {
      strangers[i % 2].enter();
      strangers[(i + 1) % 2].leave();
    },
  ],
  [
    'two hang up, and are back as soon as they are sent away',
    (strangers, i, host) => {
      const stranger = strangers[i % 2];
      host.kick(stranger.account);
      stranger.enter();
      stranger.link.link.close();
    },
  ],
  [
    'two who seem to be away call it off by turns',
    (strangers, i, host) => {
      const stranger = strangers[i % 2];
      host.kick(stranger.account);
      stranger.enter();
      stranger.link.isSilent = true;
      stranger.ready(false);
    },
  ],
  [
    'two are never ready',
    (strangers, i, host) => {
      const stranger = strangers[i % 2];
      host.kick(stranger.account);
      stranger.enter();
      // Once `join` seats them ready and not awaited, taking that back gains nothing: they are
      // waited for again after ten looks in a row, and are sent away sooner.
      stranger.ready(false);
    },
  ],
])('friends begin, whatever strangers do: %s', (_, disturb) => {
  const { time, host, guests } = gather(4);
  const [friend, ...strangers] = guests;
  // They go before the host is ready, so the count of departures starts at 0 in the loop.
  for (const stranger of strangers) stranger.leave();
  friend.ready();
  host.ready();
  for (let i = 0; i < 20 && !host.table.round; i++) {
    disturb(strangers, i, host);
    // One look short of the five for free seats, so each disturbance comes just before bots would
    // fill the table.
    time.step(4000);
  }
  expect(host.table.round).not.toBeNull();
});

it('only the host sends somebody away, and not in a round', () => {
  const { host, guests, all } = gather(3);
  const [first, second] = guests;
  expect([first.kick(second.account), host.kick(host.account)].map((result) => result?.code)).toEqual([
    FAILED,
    FAILED,
  ]);
  deal(all);
  expect([host.kick(first.account)?.code, first.ready()?.code, host.leave()?.code]).toEqual([
    FAILED,
    FAILED,
    FAILED,
  ]);
  finish(host);

  second.ready();
  expect(host.kick(first.account)?.code).toBe(OK);
  // The reason comes before the packet that takes the player out of the room, both in one frame.
  expect(first.link.frames.at(-1)?.map(({ type }) => type)).toEqual([
    CmdType.PUSH_KICK_OUT_MSG,
    CmdType.LEAVE_ROOM_RESULT,
  ]);
  // The host, the second guest and the bot from the last round, which stays while two people are
  // left.
  expect(second.link.last(CmdType.B_TABLE_IN_OUT, RoomCmd.BTableInOut).seat).toHaveLength(3);
  deal([host, second]);
});

it('a host who leaves ends the table, and each guest hears of it once, without a link in the hall', () => {
  const { server, time, host, guests } = gather(4);
  const [absent, other, present] = guests;
  for (const friend of [other, present]) friend.ready();
  absent.link.link.close();
  host.leave();
  time.step(60_000);
  expect([farewell(present.link), server.rooms.tables.size]).toEqual(['房主已解散牌桌', 0]);

  expect(farewell(comeToHall(absent))).toBe('房主已解散牌桌');
  // The present guest has read it at the table, so the hall has nothing more to tell.
  expect(() => farewell(comeToHall(present))).toThrow('No packet');
});

it('keeps a seat over a cut link for five minutes, while waiting as in play', () => {
  const { server, time, host, guests, all } = gather(2);
  const [guest] = guests;
  const comeBack = () => {
    const { username, token, targetServerInfo } = gateLogin(server, time, guest.login);
    guest.enter({ username, token });
    return [
      targetServerInfo?.type,
      guest.entry.table?.tableState,
      guest.entry.table?.seat[1]?.user?.username,
    ];
  };
  // Eight minutes in all, but each return ends the absence, so the two times of four never reach
  // five.
  for (let times = 0; times < 2; times++) {
    guest.link.link.close();
    time.step(4 * 60_000);
    expect(comeBack()).toEqual([ServerType.Room, ServerTableState.WAITING, guest.account.username]);
  }
  deal(all);
  guest.link.link.close();
  time.step(20_000);
  expect(comeBack()).toEqual([ServerType.Room, ServerTableState.GAMING, guest.account.username]);

  finish(host);
  host.link.link.close();
  // The two seconds leave room for the looks that first find the host gone and then find the seat
  // overdue.
  time.step(5 * 60_000 + 2000);
  expect(guest.table.people).toMatchObject([{ account: guest.account, master: true }]);
  const wayBack = `输入房间号${guest.inviteCode}即可返回牌桌`;
  expect(farewell(comeToHall(host))).toBe(`您离开太久，座位已不再保留。${wayBack}`);
});

it('sells no revive gifts', () => {
  const { ExchangeReviveGiftInfo: question, ExchangeReviveGiftInfoResult: answer } = RoomCmd;
  const { result } = gather(1).host.link.ask(
    CmdType.EXCHANGE_REVIVE_GIFT_INFO,
    question,
    { code: 2200 },
    answer,
  );
  expect(result).toEqual({ code: FAILED, msg: '没有这个礼包' });
});

it('passes phrases and props on to the others only, and nothing that does not exist', () => {
  const { host, guests } = gather(2);
  const say = (textCode: number) =>
    host.link.ask(CmdType.SEND_TEXT_MSG, RoomCmd.SendTextMsg, { textCode }, RoomCmd.SendTextMsgResult);
  const toss = (interActionCode: number, toSeatNum: number) =>
    host.link.ask(
      CmdType.DO_INTER_ACTION,
      RoomCmd.DoInterAction,
      { interActionCode, toSeatNum },
      RoomCmd.DoInterActionResult,
    );
  guests[0].link.frames.length = 0;
  for (const { result } of [say(105), toss(206, 2), toss(201, 1), toss(201, 3)])
    expect(result?.code).toBe(FAILED);
  expect(say(101)).toMatchObject({ fromSeatNum: 1, textCode: 101 });
  // The sender gets the answer alone, and not the message that goes to the others.
  expect(host.link.frames.flat()).toHaveLength(1);
  expect(toss(205, 2)).toMatchObject({ fromSeatNum: 1, toSendSeatNum: 2, interActionCode: 205 });
  // Two packets for the two that were accepted; the four refused ones have left no trace with the
  // guest.
  expect(guests[0].link.frames.flat().map(({ type }) => type)).toEqual([
    CmdType.B_TEXT_MSG,
    CmdType.B_INTER_ACTION,
  ]);
});
