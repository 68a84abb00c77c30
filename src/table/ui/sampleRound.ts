import type { PartialMessage } from '@protobuf-ts/runtime';
import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import { TingHuEnum } from '../../core/enums/TingHuEnum';
import type { RoomCmd, UserCmd } from '../../net/messages';

export type Round = PartialMessage<RoomCmd.GameData>;
export type Seat = PartialMessage<RoomCmd.SeatData>;

// A table in the middle of a round, for the gallery.

export const players: PartialMessage<UserCmd.User>[] = [
  { username: 'me', nickname: '清风徐来水波不兴', money: 1_286_000, qLevel: 6 },
  { username: 'b', nickname: '大四喜', money: 86_400, qLevel: 2 },
  { username: 'c', nickname: 'Mahjong Mike', money: 523_000_000, qLevel: 9 },
  { username: 'd', nickname: '小明同学', money: 950, qLevel: 1 },
];

/** What lies on the table. The player sits in the first seat. */
export const seats: Seat[] = [
  {
    cards: [41, 12, 13, 14, 22, 23, 24, 35, 36, 37, 38],
    pengGangList: [{ type: 1, card: 15, source: 3 }],
    playedCards: [11, 29, 31, 18, 21, 32, 16, 28, 39, 14, 26, 19],
    flowers: [61, 51, 52, 66],
    isOwner: true,
    integral: 36,
  },
  {
    cardLeftCount: 10,
    pengGangList: [{ type: 2, card: 33, source: 1 }],
    playedCards: [23, 34, 17, 32, 11, 27, 36, 25, 12, 38, 19],
    flowers: [53, 62],
  },
  { cardLeftCount: 13, playedCards: [29, 13, 24, 35, 18, 26, 31, 39, 21, 37], flowers: [67, 51, 52] },
  {
    cardLeftCount: 7,
    pengGangList: [
      { type: 1, card: 17, source: 2 },
      { type: 1, card: 34, source: 3 },
    ],
    playedCards: [16, 28, 31, 12, 39, 22, 15, 36, 27],
    flowers: [64],
  },
];

/** Of each seat, late in a round with many wins. */
export const wonTiles = [[35, 38, 41, 35], [22], [14, 17, 14, 41, 17, 14, 17, 41], [26, 29, 41]];

export const wins = (tiles: number[] = []): Seat => ({
  states: tiles.length > 0 ? [SeatStateEnum.HU_PAI] : [],
  huCardData: tiles.map((huCard) => ({ huCard, isFirstHuPai: true })),
});

const wait = (tile: number, totalFan: number): RoomCmd.TingCard => ({
  ting_Card: tile,
  totalFan,
  huType: TingHuEnum.DA_HU,
});

export const waits = [wait(35, 82), wait(38, 24), wait(11, 44), wait(100001, 64)];
export const manyWaits = [11, 14, 17, 18, 21, 22, 23, 24, 25, 27, 33, 37, 38, 39].map((tile) =>
  wait(tile, tile * 2),
);

const hand = [41, 12, 13, 14, 22, 23, 24, 36, 37, 39];
/** The own seat, one tile short of a win. */
export const ready: Seat = { cards: hand, cardLeftCount: hand.length, tingData: [{ tingCard: waits }] };

const dragons = [41, 41, 41, 12, 13, 14, 22, 23, 24, 25, 36, 37, 38, 39];
const flowerTiles = [61, 51, 52, 66, 53, 62, 51, 67, 52, 53];
/** A table as full as it gets: long rows of flowers and discards, and an own hand that every discard leaves ready. */
export const crowded: Seat[] = seats.map(({ playedCards = [] }, i) => ({
  playedCards: [...playedCards, ...playedCards].slice(0, 17 - (i % 2) * 3),
  flowers: flowerTiles.slice(0, [10, 8, 6, 9][i]),
  ...(i === 0 && {
    cards: dragons,
    cardLeftCount: dragons.length,
    pengGangList: [],
    tingData: [...new Set(dragons)].map((discardCard, k) => ({
      discardCard,
      tingCard: k === 4 ? manyWaits : waits.slice(k % 3, 3),
    })),
  }),
}));
