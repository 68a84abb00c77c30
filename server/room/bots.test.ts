/*
 * Hands made-up hands and offers straight to `botAnswer`, without a table, and checks what the bot
 * chooses.
 */
import { expect, test } from 'vitest';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { botAnswer } from './bots';
import type { Offer } from './round/offers';

const { PENG, GANG, ZI_MO, PASS, PLAY_CARD } = OperateEnum;

function decide(hand: number[], offers: Partial<Record<OperateEnum, number[]>>, open: number[] = []) {
  return botAnswer({
    hand,
    offers: Object.entries(offers).map(([type, tiles]) => ({ type: Number(type), tiles }) as Offer),
    openCopies: (tile) => open.filter((other) => other === tile).length,
  });
}

/**
 * Offers the whole hand for discarding and nothing else, so the answer is always a discard.
 */
const discard = (hand: number[], open?: number[]) => decide(hand, { [PLAY_CARD]: hand }, open).tile;

test('a bot wins before all else', () => {
  const hand = [11, 11, 11, 11, 12, 13, 14, 22, 23, 24, 33, 33, 33, 12];
  expect(decide(hand, { [GANG]: [11], [ZI_MO]: [12], [PASS]: [], [PLAY_CARD]: hand }).type).toBe(ZI_MO);
});

// In the second row, throwing 37 waits for 35 and 38, with two copies of each unseen, 4 in all.
// Throwing 38 waits for 36 and 39, of which only two 36 are left.
test.each([
  ['goes on being ready', [11, 12, 13, 22, 23, 24, 33, 34, 35, 37, 38, 19, 19, 16], [], 16],
  [
    'waits for the tiles that are still out',
    [11, 12, 13, 22, 23, 24, 35, 35, 31, 31, 31, 37, 38, 38],
    [36, 36, 39, 39, 39, 39],
    37,
  ],
  ['parts with the loneliest tile', [11, 12, 13, 22, 24, 25, 27, 33, 34, 36, 37, 38, 38, 19], [], 19],
  ['keeps wilds', [41, 41, 11, 15, 19, 21, 25, 29, 31, 35, 39, 13, 23, 33], [], 19],
])('a bot %s', (_, hand, open, tile) => {
  expect(discard(hand, open)).toBe(tile);
});

// A pung takes two tiles. The second hand is six pairs waiting for a 39, and loses a pair by it.
test.each([
  ['that leaves it ready', [11, 12, 13, 22, 23, 24, 35, 35, 31, 31, 38, 38, 38], 31, PENG],
  ['that undoes its ready hand', [11, 11, 13, 13, 22, 22, 25, 25, 31, 31, 35, 35, 39], 35, PASS],
])('a bot decides on a pung %s', (_, hand, tile, type) => {
  expect(decide(hand, { [PENG]: [tile], [PASS]: [] }).type).toBe(type);
});
