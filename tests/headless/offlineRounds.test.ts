/*
 * Plays fifty rounds for each seed at the client's offline table, sending at most one move of the
 * simulated player before each frame. When the state changes, the tiles of the wall and the seats
 * must still make up the full set. At the end of a round, money is checked against the score
 * events. The random source from startOffline drives both the moves here and
 * MathUtil.randomRangeInt, so one more or one fewer draw from it changes everything that follows.
 * Kinds of outcome gather in one set across all the rounds and are compared after the last.
 */
import { afterEach, expect, it, vi } from 'vitest';
import type { Random } from '../../server/random';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { LogUtil } from '../../src/core/log/LogUtil';
import type { LSGameData } from '../../src/localserver/LSGameData';
import { LSGameStateCodeEnum as State } from '../../src/localserver/LSGameStateCodeEnum';
import type { LSSeatData } from '../../src/localserver/LSSeatData';
import { hasDrawn } from '../../src/localserver/play/hand';
import { offerOf } from '../../src/localserver/play/offers';
import { isPlaying } from '../../src/localserver/play/turns';
import { PengGangType } from '../../src/rules/enums/PengGangType';
import { SUIT_TILES, suitOf } from '../../src/rules/tiles';
import { press, seen } from './finger';
import { round, startOffline, state } from './offlineTable';
import { heldOffline, shownOffline } from './shownTable';

// The test switches the log off by plain assignment, which restoring mocks would not undo.
afterEach(() => {
  LogUtil.isOpen = true;
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);
/**
 * allTiles sorts by number before joining, so the two strings can match only if SUIT_TILES is
 * ascending and 41 comes last.
 */
const WALL = [...SUIT_TILES, 41].flatMap((tile) => [tile, tile, tile, tile]).join();

const allTiles = ({ cards, seats }: LSGameData) =>
  [...cards, ...seats.flatMap(tilesOf)].sort((a, b) => a - b).join();

/**
 * A PENG of 15 counts as three tiles, any other type in pengGangList as four. A winning tile
 * counts only where its entry is marked isFirstHuPai, so entries without that mark add nothing to
 * the total.
 */
const tilesOf = (seat: LSSeatData) => [
  ...seat.handCards,
  ...seat.exchangeCards,
  ...seat.playedCards,
  ...seat.pengGangList.flatMap(({ type, card }) => Array(type === PengGangType.PENG ? 3 : 4).fill(card)),
  ...seat.huCardData.filter(({ isFirstHuPai }) => isFirstHuPai).map(({ huCard }) => huCard),
];

/** What a seat's own score events say that it has gained. */
const gainOf = ({ roundRecordList }: LSSeatData) =>
  sum(roundRecordList.flatMap(({ settlementRecord }) => settlementRecord.map(({ score }) => score)));

/** A player who plays to win, and whose fingers slip: now and then any move is sent, possible or not. */
function move(random: Random): void {
  const { cmdBuilder: make, networkManager } = appContext;
  const seat = round().ownSeat;
  if (!seat) return;
  if (random.next() < 0.1) {
    const tile = random.pick(SUIT_TILES);
    // All four packets are built before one is picked, so the random draws for building them are
    // used up whichever is sent. The tile added to the hand lets an exchange name one that the
    // seat does not hold.
    const slips = [
      make.createPlayCard(tile),
      make.createOperate(random.between(0, 8), tile),
      make.createHuanSanZhang(random.shuffle([...seat.handCards, tile]).slice(0, random.between(2, 4))),
      make.createDingQue(random.between(0, 4)),
    ];
    networkManager.send(random.pick(slips));
  } else if (state() === State.OPERATE && seat.operateList.length > 0) {
    // A win is taken whenever it is offered; otherwise chance decides among the offers.
    const offer =
      seat.operateList.find(({ type }) => type === OperateEnum.HU) ?? random.pick(seat.operateList);
    networkManager.send(make.createOperate(offer.type, offer.cards[0]));
  } else if (state() === State.PLAY_CARD && round().curSeat === seat.num) {
    networkManager.send(make.createPlayCard(seat.discardTingList.at(0)?.chupai ?? loneliest(seat)));
  }
}

/**
 * A tile is worth the number of tiles in the hand at most one away from it, itself included. In
 * 11, 12, 13, 17 the 12 is worth 3 and the 17 only 1, so the 17 goes. The suit of queType goes
 * before that, and 41 is kept to the last. The sort is stable, so the first of equals is chosen.
 */
function loneliest({ handCards, queType }: LSSeatData): number {
  const worth = (tile: number) =>
    suitOf(tile) === queType
      ? 0
      : tile === 41
        ? 99
        : handCards.filter((other) => Math.abs(other - tile) < 2).length;
  return [...handCards].sort((a, b) => worth(a) - worth(b))[0];
}

const ownTiles = () =>
  gameContext.mineHandCards.cardList.filter(({ node }) => node.active).map(({ value }) => value);

/** Who is asked whether to win: whose hand the tile completes, its own or the last discard. Who is out is never asked. */
function expectOffers(): void {
  const { seats, seatOnTurn, lastCard } = round();
  const asking = hasDrawn(seatOnTurn) ? [seatOnTurn] : seats.filter((seat) => seat !== seatOnTurn);
  for (const seat of asking) {
    // The seat on turn already holds the tile it drew. For the others the discard is added to a
    // copy, leaving the real hand as it is.
    const hand = seat === seatOnTurn ? seat.handCards : [...seat.handCards, lastCard];
    const canWin = isPlaying(seat) && gameContext.huHelper.checkHu(hand, seat.queType);
    expect(Boolean(offerOf(seat, OperateEnum.HU)), `seat ${seat.num} may win`).toBe(canWin);
    if (!isPlaying(seat)) expect(seat.operateList).toEqual([]);
  }
}

/** Seconds of a frame: as long as the engine lets one be. */
const FRAME = 0.25;

it.each([1, 2, 3, 4])(
  'plays fifty rounds to their end, losing no tile and no coin (seed %i)',
  async (seed) => {
    const { app, server, random, lines } = await startOffline(seed);
    // Offline play must touch neither the stored login nor the server: the entry is compared at
    // the end, and the log is read from this length on.
    const login = app.host.entries.get('login_info');
    const requests = server.log.length;
    const met = new Set<string>();
    LogUtil.isOpen = false;

    for (let played = 0; played < 50; played++) {
      // A good player only gets richer.
      if (played % 5 === 0) appContext.sdk.setStorageSync('coin', 500);
      await app.run(10, () => round().seats.length > 0, FRAME);
      const { seats, ownSeat } = round();
      const before = seats.map(({ user }) => user.money);
      let last = state();
      let frames = 0;
      // The limit of 10,000 frames is 2,500 seconds of play. A round that hangs then fails at the
      // check for END instead of looping on.
      for (; state() !== State.END && frames < 10_000; frames++) {
        move(random);
        app.step(FRAME);
        // While a discard waits for claims, nothing moves.
        if (state() === State.DELAY && last === state() && round().seatOnTurn.isMine)
          expect(ownTiles()).toEqual(ownSeat?.handCards);
        // The variable still holds the state before this frame until here, so the check of the
        // hand above skips the frame in which DELAY begins.
        if (state() === last) continue;
        last = state();
        if (last === State.CHECK_OPERATE) expectOffers();
        if (allTiles(round()) !== WALL) expect(allTiles(round()), `in state ${last}`).toBe(WALL);
      }
      expect(state()).toBe(State.END);

      seats.forEach((seat, i) => {
        // Relief is the change in money that the score events do not explain. A seat that had
        // 3,000, lost 3,000 and now has 10,000 got 10,000 - 3,000 + 3,000 = 10,000. Only the other
        // seats may get that; the player's must be 0.
        const relief = seat.user.money - before[i] - gainOf(seat);
        expect(seat.isMine ? [0] : [0, 10_000]).toContain(relief);
        expect(seat.user.money).toBeGreaterThanOrEqual(0);
        for (const { scoreType, totalFan } of seat.roundRecordList) if (totalFan > 0) met.add(`${scoreType}`);
      });
      expect(sum(seats.map(gainOf))).toBe(0);
      expect(appContext.sdk.getStorageSync('coin')).toBe(ownSeat?.user.money);
      expect(appContext.userHelper.money).toBe(ownSeat?.user.money);
      if (ownSeat?.isHu) met.add('won');
      if (ownSeat?.user.money === 0) met.add('broke');

      expect(await app.run(5, () => Boolean(seen('NextBtn')), FRAME)).toBe(true);
      await app.run(0.5, undefined, FRAME);
      expect(shownOffline()).toEqual(heldOffline());
      press('NextBtn');
      expect(await app.run(2, () => state() === State.MATCHING, FRAME)).toBe(true);
      // The array is emptied in place, so other holders of it see the same empty array. Clearing
      // the mocks forgets their calls but keeps their behaviour.
      lines.length = 0;
      vi.clearAllMocks();
    }

    // Kongs of both kinds, wins of both kinds, and both fates of the player.
    expect([...met].sort()).toEqual(['0', '1', '100', '101', 'broke', 'won']);
    expect(app.errors).toEqual([]);
    expect(server.log.slice(requests).filter(({ from }) => from === 'client')).toEqual([]);
    expect(login).toContain('token');
    expect(app.host.entries.get('login_info')).toBe(login);
  },
);
