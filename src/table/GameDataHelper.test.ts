/*
 * Pins what `GameDataHelper` answers for given records. Each test starts a fresh table, feeds it a
 * round and, where needed, a seating, room data or settings, then asks the helper through the
 * global `gameContext`. Answers come from the records present at that moment, so feeding must
 * precede asking. Unless a test seats the players itself, the first seat passed to `play` is the
 * player's own, number 1.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DataEnum } from '../core/enums/DataEnum';
import { DirectionEnum } from '../core/enums/DirectionEnum';
import { ServerGameState } from '../core/enums/ServerGameState';
import { TingHuEnum } from '../core/enums/TingHuEnum';
import { RoomCmd } from '../net/messages';
import { store } from '../net/store';
import { CardTypeEnum } from '../rules/enums/CardTypeEnum';
import { PengGangType } from '../rules/enums/PengGangType';
import { type SeatTold, startTable } from './testing';

const { START_ROUND, CHU_PAI, ROUND_END } = ServerGameState;

let table: ReturnType<typeof startTable>;
beforeEach(() => {
  table = startTable();
});

const ask = () => gameContext.gameDataHelper;
const room = (data: Partial<RoomCmd.RoomData>) =>
  store(DataEnum.ROOM_CONFIG_DATA, RoomCmd.RoomData.toBinary(RoomCmd.RoomData.create(data)));
const wait = (ting_Card: number, totalFan: number, huType: number = TingHuEnum.DA_HU) =>
  RoomCmd.TingCard.create({ ting_Card, totalFan, huType });

// The tile count falls back on an empty round, where no seat shows a copy: 4 - 0 = 4. A missing
// room gives a fan limit of 0, which is not the same as -1, no limit.
it('knows nothing before there is a round', () => {
  expect(ask().getMineSeatData()).toBeNull();
  expect(ask().getCardLeft(23)).toBe(4);
  expect(ask().isPlayerGamingTurn()).toBe(false);
  expect(ask().getUserByDir(DirectionEnum.TOP)).toBeNull();
  expect(ask().getTingTotalFanAndTotalCount([])).toBeNull();
  expect(ask().getRoomMaxFan()).toBe(0);
});

// Each case takes what the seats show from the 4 copies of tile 23. In the second, 1 in the hand,
// 1 discard and 3 in the meld make 4 - 5 = -1, so the result can go below 0.
describe('copies of a tile that are still out', () => {
  const won = (isFirstHuPai: boolean) => ({ huCard: 23, isFirstHuPai });
  it.each<[string, SeatTold[], number]>([
    ['are fewer for each in the own hand and on the table', [{ cards: [23, 24] }, { playedCards: [23] }], 2],
    [
      'are none too many',
      [{ cards: [23] }, { playedCards: [23] }, { pengGangList: [{ type: PengGangType.PENG, card: 23 }] }],
      -1,
    ],
    ['are none after a kong', [{}, { pengGangList: [{ type: PengGangType.GANG_AN, card: 23 }] }], 0],
    ['count the own won tile once', [{ cards: [11], huCardData: [won(true)] }], 3],
    [
      'count a discard that two seats won once',
      [{ cards: [11], huCardData: [won(false)] }, { huCardData: [won(true)] }],
      3,
    ],
  ])('%s', (_, seats, left) => {
    table.play({ state: CHU_PAI }, ...seats);
    expect(ask().getCardLeft(23)).toBe(left);
  });
});

// Three dragons are in sight, two in the hand and one discarded. So 3 left means a set of 6, and 1
// left a set of 4.
it.each([
  [3001, 3],
  [1001, 1],
])('in room %i, so many red dragons are still out: %i', (tableType, left) => {
  table = startTable({ tableType });
  const seats = [{ cards: [41, 41] }, { playedCards: [41] }];
  table.play({ state: CHU_PAI }, ...seats);
  // `getCardLeft` passes its tile through `fromTingTile`, so 100001 is counted as the red dragon,
  // 41.
  expect([ask().getCardLeft(41), ask().getCardLeft(100001)]).toEqual([left, left]);
});

// Seats form a circle: from seat 4, seat 1 is the next one, and from seat 1, seat 4 is the
// previous one. Several seats are named by how many they are.
it.each([
  [1, [4], '上家'],
  [4, [1], '下家'],
  [3, [1], '对家'],
  [2, [2], '本家'],
  [1, [3, 4], '两家'],
  [1, [2, 3, 4], '三家'],
  [1, [], undefined],
])('the player in seat %i calls the seats %j %s', (own, others, name) => {
  const seats = [1, 2, 3, 4].map((number) => ({ user: { username: number === own ? 'me' : `${number}` } }));
  table.sit(1100, seats);
  table.tell({ state: CHU_PAI });
  expect(ask().getPlayerPos(others)).toBe(name);
});

// Both ends are excluded: at START_ROUND and ROUND_END there is no turn, even with the own seat as
// `curSeat`.
it.each([
  [START_ROUND, 1, false],
  [CHU_PAI, 1, true],
  [CHU_PAI, 2, false],
  [ROUND_END, 1, false],
])('in state %i with seat %i to act, the turn is the player’s: %s', (state, curSeat, expected) => {
  table.play({ state, curSeat });
  expect(ask().isPlayerGamingTurn()).toBe(expected);
});

describe('a ready hand', () => {
  const waits = [wait(25, 16), wait(28, 4)];
  const seats = [{ cards: [25, 25], flowers: [61, 62, 63, 64] }, { playedCards: [28] }];

  // Each fan, cut to the limit, is weighed by the tiles left, 2 of 25 and 3 of 28: 2 × 8 + 3 × 4 =
  // 28 with the limit of 8, 2 × 16 + 3 × 4 = 44 without one.
  it.each([
    [8, [28, 5, 8]],
    [-1, [44, 5, 16]],
  ])('is worth what the room allows: at most %i', (maxFan, sum) => {
    room({ maxFan });
    table.play({ state: CHU_PAI }, ...seats);
    expect(ask().getTingTotalFanAndTotalCount(waits)).toEqual(sum);
  });

  it('that lacks flowers leaves plain wins out, and waits for flowers when there are no others', () => {
    room({ maxFan: -1 });
    const plain = [wait(25, 16, TingHuEnum.PING_HU)];
    const tell = (tingCard: RoomCmd.TingCard[], flowers: number[]) =>
      table.play({ state: CHU_PAI, curSeat: 2 }, { cards: [11], flowers, tingData: [{ tingCard }] });
    tell(plain, [61, 62, 63]);
    // One flower short, the plain wait on 25 drops out; 28 stays with 4 tiles at 4 fan, hence 16,
    // 4 and 4.
    expect(ask().getTingTotalFanAndTotalCount([...plain, wait(28, 4)])).toEqual([16, 4, 4]);
    expect(ask().getIsWaitFlower()).toBe(true);
    tell([...plain, wait(28, 4, TingHuEnum.ZHUAN_PING_HU)], [61, 62, 63]);
    expect(ask().getIsWaitFlower()).toBe(false);
    tell(plain, [61, 62, 63, 64]);
    expect(ask().getIsWaitFlower()).toBe(false);
  });

  it('tells the discards for a big win from those for many tiles', () => {
    const roomTingConfig = { tingLargeFlowerCount: 10, tingMultipleCount: 6 };
    vi.mocked(appContext.configMgr.getRemoteGameConfigData).mockReturnValue({ roomTingConfig } as never);
    table.play({ state: CHU_PAI }, { cards: [11], flowers: [61, 62, 63, 64] });
    // Discard 11 reaches 16 fan, above 10, but has only 4 tiles to wait for. Discard 12 has 8
    // tiles, above 6, at no more than 4 fan. Discard 13 waits for nothing and is in neither list.
    const choices = [
      { discardCard: 11, tingCard: [wait(25, 16)] },
      { discardCard: 12, tingCard: [wait(25, 2), wait(28, 4)] },
      { discardCard: 13, tingCard: [] },
    ];
    expect(ask().getShowTingBigDuo(choices)).toEqual([[11], [12]]);
  });
});

// Suits 1 and 3 have two tiles each, suit 2 has one. The three dragons outnumber them, but
// `isMostTypeCard` turns down a suit outside 1 to 3.
it('ties count as the most frequent suit; red dragons count for none', () => {
  table.play({ state: CHU_PAI }, { cards: [11, 12, 31, 32, 25, 41, 41, 41] });
  const most = (suit: number) => ask().isMostTypeCard(suit);
  expect([CardTypeEnum.WAN, CardTypeEnum.TONG, CardTypeEnum.TIAO, CardTypeEnum.HONG_ZHONG].map(most)).toEqual(
    [true, false, true, false],
  );
});

// The seat after the owner gives -90 and the one before it 90, also across the step from 4 to 1;
// the opposite seat and the owner itself give 0.
it.each([
  [1, 1, 0],
  [1, 4, 90],
  [1, 2, -90],
  [1, 3, 0],
  [4, 1, -90],
  [4, 3, 90],
])('the arrow on a meld of seat %i fed by seat %i turns by %i', (owner, source, y) => {
  table.play({ state: CHU_PAI });
  const angles = ask().getRotateVectByPengGangTargetSeatIdAndSelfSeatID(owner, source);
  expect(angles).toEqual({ x: -90, y, z: 0 });
});
