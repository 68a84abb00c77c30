/*
 * Follows discards through a whole test table: a record arrives, the hand throws the new tile, and
 * the pond shows it and moves the mark once it is down. The tests tell apart the records that lead
 * to a throw from those laid out at once, and check the rows, the turn of the mark and the
 * highlighting. Most of them watch the seat to the right, number 2.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { DataEnum } from '../../../core/enums/DataEnum';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { startTable } from '../../testing';
import { LastCardArrow } from './LastCardArrow';
import { PlayedCardList } from './PlayedCardList';

const { CHU_PAI } = ServerGameState;

let table: ReturnType<typeof startTable>;
beforeEach(() => {
  table = startTable();
});
afterEach(() => expect(table.headless.errors).toEqual([]));

const ponds = () => table.scene?.getComponentsInChildren(PlayedCardList)[0] as PlayedCardList;
const arrow = () => table.scene?.getComponentsInChildren(LastCardArrow)[0] as LastCardArrow;
const shown = (direction: DirectionEnum = DirectionEnum.RIGHT) =>
  ponds()
    .at(direction)
    ?.cardList.filter(({ node }) => node.active) ?? [];
const codes = () => shown().map(({ value }) => value);
/**
 * Each entry holds the event, the place in the world, the direction and the tile.
 */
const throws = () => table.heard.filter(([event]) => event === GameListenerEnum.HAND_PLAY_CARD);

/** What the seat to the right has discarded. */
const discards = (playedCards: number[], lastCard = playedCards.at(-1) ?? 0, lastSeat = 2) =>
  table.tell({ state: CHU_PAI, curSeat: 2, lastSeat, lastCard }, {}, { playedCards });

it('shows a new discard when the hand has set it down, and marks it', () => {
  // Two discards at once are one too many for a throw, so the pond starts out with both laid down.
  table.play({ state: CHU_PAI }, {}, { playedCards: [11, 12] });
  discards([11, 12, 13]);
  table.step();
  expect(throws()).toEqual([[expect.anything(), expect.anything(), DirectionEnum.RIGHT, 13]]);
  // The throw has begun, but the pond still shows its old tiles.
  expect(codes()).toEqual([11, 12]);
  // Long enough for the hand to set the tile down.
  table.step(0.7);
  expect(codes()).toEqual([11, 12, 13]);
  const [{ node }] = shown().slice(-1);
  expect(arrow().node.worldPosition).toEqual(node.worldPosition);
  expect(node.worldPosition).toEqual(throws()[0][1]);
});

it.each([1, 2, 3, 4])('turns the mark as the discards of seat %i lie, wherever in the pond', (lastSeat) => {
  table.play({ state: CHU_PAI });
  // First and last places of the three rows, where the mark comes closest to the limits by which
  // it tells the ponds apart.
  const turns = [1, 9, 10, 18, 19, 27].map((count) => {
    const seats = [1, 2, 3, 4].map((seat) =>
      seat === lastSeat ? { playedCards: Array(count).fill(11) } : {},
    );
    table.tell({ state: CHU_PAI, lastSeat, lastCard: 11 }, ...seats);
    // A count that grows by one, as from 9 to 10, is thrown, so the step has to outlast the
    // flight.
    table.step(1);
    // The turn is on the frame, the arrow's first child, and not on the arrow itself.
    return arrow().node.children[0].eulerAngles.y;
  });
  expect(new Set(turns)).toEqual(new Set([lastSeat % 2 === 0 ? 90 : 0]));
});

it.each([
  { name: 'two at once', next: [11, 12, 13, 14] },
  { name: 'a claimed one', next: [11] },
  { name: 'one that nobody may claim', next: [11, 12, 13], lastCard: 0 },
  { name: 'one of a seat that was not the last', next: [11, 12, 13], lastCard: 13, lastSeat: 3 },
])('lays out $name without a throw', ({ next, lastCard, lastSeat }) => {
  table.play({ state: CHU_PAI }, {}, { playedCards: [11, 12] });
  // An undefined lastCard or lastSeat takes the default, while a 0 is passed on as it is.
  discards(next, lastCard, lastSeat);
  table.step();
  expect(throws()).toEqual([]);
  expect(codes()).toEqual(next);
});

it('lies in rows of nine, the first nearest to the middle', () => {
  // The tiles are 11 to 19 and then 11 again; the tenth opens the second row.
  const playedCards = Array.from({ length: 10 }, (_, i) => 11 + (i % 9));
  table.play({ state: CHU_PAI }, { playedCards });
  const places = shown(DirectionEnum.BOTTOM).map(({ node }) => node.position);
  // Places are middles of cells: the ninth is at 2.8 × 8 + 1.4 = 23.8, and the tenth at z = 3.6 +
  // 1.8 = 5.4.
  expect([places[0], places[8], places[9]]).toEqual([
    { x: 1.4, y: 0, z: 1.8 },
    { x: expect.closeTo(23.8), y: 0, z: 1.8 },
    { x: 1.4, y: 0, z: 5.4 },
  ]);
});

it('is there again when a seat comes back with the same discards', () => {
  table.play({ state: CHU_PAI }, {}, { playedCards: [11, 12] });
  const { dataRep } = table.app;
  // Without a round the ponds are hidden and forget their last record; otherwise the equal list
  // below would be skipped as unchanged.
  dataRep.clearContainer(DataEnum.GAME_DATA_WRAPPER);
  table.step();
  expect(codes()).toEqual([]);
  discards([11, 12], 12);
  table.step();
  expect(codes()).toEqual([11, 12]);
});

it('marks the discards that are like the raised tile', () => {
  table.play({ state: CHU_PAI }, {}, { playedCards: [11, 12, 11] });
  const choose = (code: number) => {
    table.app.listenerMgr.trigger(GameListenerEnum.CHOOSE_CARD, code);
    const chosen = gameContext.cardModelManager.getChoosenCardMaterial();
    return shown().map(({ cardRender }) => cardRender?.material === chosen);
  };
  expect(choose(11)).toEqual([true, false, true]);
  expect(choose(-1)).toEqual([false, false, false]);
});
