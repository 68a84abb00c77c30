/*
 * Sends server records to a headless table, lets time pass in small steps and checks the standing
 * hands: which slots are filled, what faces they show and how the rows are turned. Directions
 * count from 1 for the own seat, then right, top and left, in the order in which play and tell
 * take their seats. Several tests depend on the schedules of OtherHandCards, FaPaiAnimation and
 * DaoPaiAnim, so a changed duration there can move a check to the wrong side of an event.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { AnimationState } from '../../../core/enums/AnimationState';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { SeatStateEnum } from '../../../core/enums/SeatStateEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { RoomCmd } from '../../../net/messages';
import { startTable } from '../../testing';
import { OtherHandCardList } from './OtherHandCardList';

const { DICE, FA_PAI, ROUNDING, MO_PAI, CHU_PAI, ROUND_END, BETWEEN_ROUND } = ServerGameState;
const { BOTTOM, RIGHT, TOP, LEFT } = DirectionEnum;

let table: ReturnType<typeof startTable>;
beforeEach(() => {
  table = startTable();
});
// An error collected while the table ran fails the test, even if its own expectations held.
afterEach(() => expect(table.headless.errors).toEqual([]));

/**
 * Throws when the scene or the row is missing, so that a broken setup does not pass for an empty
 * hand.
 */
function row(direction: DirectionEnum) {
  const [list] = table.scene?.getComponentsInChildren(OtherHandCardList) ?? [];
  const found = list?.at(direction);
  if (!found) throw new Error(`there is no hand at ${direction}`);
  return found;
}
const slots = (direction: DirectionEnum = RIGHT) =>
  row(direction).handCards.flatMap(({ node }, i) => (node.active ? [i] : []));
/**
 * Tiles with hidden faces are bound to 0, so real codes here also prove that the hand is open.
 */
const codes = (direction: DirectionEnum) =>
  row(direction)
    .handCards.filter(({ node }) => node.active)
    .map(({ value }) => value);
/**
 * Both ends are included: range(3, 12) has ten entries.
 */
const range = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, i) => first + i);

// Hands fill from the right. Ten tiles end before the slot of the drawn tile and start at 13 - 10
// = 3; eleven include a drawn one and start at 14 - 11 = 3, but reach slot 13.
it.each([
  { cards: 13, shown: range(0, 12) },
  { cards: 14, shown: range(0, 13) },
  { cards: 10, shown: range(3, 12) },
  { cards: 11, shown: range(3, 13) },
])('$cards tiles stand in the slots $shown', ({ cards, shown }) => {
  table.play({ state: CHU_PAI, curSeat: 2 }, {}, { cardLeftCount: cards });
  expect(slots()).toEqual(shown);
});

it('a drawn tile lands with each record of its turn, unless its seat has won', () => {
  table.play({ state: CHU_PAI }, {}, { cardLeftCount: 13 });
  const drawn = row(RIGHT).handCards[13].node;
  const draw = { cardLeftCount: 14 };
  table.tell({ state: MO_PAI, curSeat: 2 }, {}, draw);
  table.step(0.05);
  expect(drawn.y).toBeGreaterThan(0);
  table.step(0.3);
  expect(drawn.y).toBe(0);
  // The same tile lands again, since the row plays the landing for each record in which its seat
  // is current, without comparing it with the one before.
  table.tell({ state: CHU_PAI, curSeat: 2 }, {}, draw);
  table.step(0.05);
  expect(drawn.y).toBeGreaterThan(0);
  table.step(0.3);
  table.tell({ state: CHU_PAI, curSeat: 2 }, {}, { ...draw, states: [SeatStateEnum.HU_PAI] });
  table.step(0.05);
  expect(drawn.y).toBe(0);
});

describe('replaced flowers', () => {
  // String flattens the nested argument: [[61, 62], 2] becomes '61,62,2', where the last number is
  // the direction and not a flower.
  const events = () =>
    table.heard
      .filter(
        ([event, arg]) => event === GameListenerEnum.HUA_CARD_SHOW_LIST || arg === TableEffectTypeEnum.BU_HUA,
      )
      .map(([event, shown]) => (event === GameListenerEnum.HUA_CARD_SHOW_LIST ? String(shown) : 'flower'));
  // Two of the three flowers are replacements, so the row works out 61 as the earlier one and puts
  // it before each list it announces. The seat has to be current, or the row would not play the
  // replacement.
  const replace = () => {
    table.play({ state: CHU_PAI }, {}, { flowers: [61] });
    const seat = { cardLeftCount: 14, flowers: [61, 62, 63], buHuaList: [62, 63] };
    table.tell({ state: MO_PAI, curSeat: 2 }, {}, seat);
    table.step();
  };

  // With two flowers at 0.6 seconds each, they come at 0 and 0.6, the final tile lands at 1.2 and
  // the row goes on at (2 + 2) * 0.6 = 2.4. The record with eleven tiles arrives at about 0.9 and
  // waits in newestCardData: at 2.1 the old slots still stand, at 2.6 the new ones do.
  it('come in one after the other, and hold the table until the last tile has landed', () => {
    replace();
    table.step(0.4);
    expect(events()).toEqual(['flower', '61,62,2']);
    table.step(0.5);
    expect(events().slice(2)).toEqual(['flower', '61,62,63,2']);
    table.tell({ state: CHU_PAI, curSeat: 2 }, {}, { cardLeftCount: 11 });
    table.step(1.2);
    expect(slots()).toEqual(range(0, 13));
    table.step(0.5);
    expect(slots()).toEqual(range(3, 13));
    expect(gameContext.animationStateMgr.animationState).toBe(AnimationState.DEFAULT);
  });

  it('give way to a round that does not wait for them', () => {
    replace();
    // The turn passes to seat 3, so the row at the right is no longer current and drops its
    // scheduled flowers.
    table.tell({ state: MO_PAI, curSeat: 3 }, {}, { flowers: [61, 62, 63] });
    table.step();
    // Forgets what was heard so far. The three seconds that follow outlast the whole sequence of
    // 2.4, so a flower still scheduled would turn up in events.
    table.heard.length = 0;
    table.step(3);
    expect(slots()).toEqual(range(0, 12));
    expect(events()).toEqual([]);
  });
});

describe('the deal', () => {
  const deal = { state: FA_PAI };
  const firstSlots = () => [RIGHT, TOP, LEFT].map((direction) => slots(direction).length);

  // The banker is the seat at the top, direction 3, so the groups go to 3, 4, 1 and 2. The own
  // seat's turn changes none of these counts, which is why five distinct entries cover six steps.
  it('brings four tiles at a time, the banker first', () => {
    table.play({ state: DICE }, {}, {}, { isOwner: true });
    table.tell(deal, {}, {}, { isOwner: true, cardLeftCount: 14 });
    const seen = [];
    for (let i = 0; i < 20; i++) {
      table.step(0.1);
      // Joined to text, equal counts can be merged by the Set below; arrays would all stay
      // distinct.
      seen.push(firstSlots().join());
    }
    expect([...new Set(seen)].slice(0, 5)).toEqual(['0,0,0', '0,4,0', '0,4,4', '4,4,4', '4,8,4']);
    expect(firstSlots()).toEqual([13, 14, 13]);
    // Sixteen groups and the extra tile take about 1.8 seconds to start, and that last tile needs
    // 0.2 more to rise. The own hand is turned over after that, so the event is still due here.
    const ends = table.heard.filter(([event]) => event === GameListenerEnum.MINE_FAN_ZHUAN_ANIMATION);
    expect(ends).toHaveLength(0);
    table.step(0.2);
    expect(table.heard.map(([event]) => event)).toContain(GameListenerEnum.MINE_FAN_ZHUAN_ANIMATION);
  });

  it('ends for the own hand too when the round or the player does not wait for it', () => {
    table.play({ state: DICE }, {}, { isOwner: true });
    table.tell(deal, { firstCard: range(11, 19) }, { isOwner: true });
    table.step(0.5);
    // Takes the tiles away in the middle of the deal. The next record makes the row fetch new
    // ones, and the remaining steps leave them alone because the state is no longer FA_PAI, yet
    // the last step still reports the end.
    table.app.listenerMgr.trigger(GameListenerEnum.RECOVERY_CARD_POOL);
    table.tell({ state: ROUNDING }, { cards: [11] }, { cardLeftCount: 10 });
    table.step(3);
    expect(slots()).toEqual(range(3, 12));
    expect(gameContext.mineHandCards.cardList.filter(({ node }) => node.active)).toHaveLength(1);
  });
});

describe('at the end', () => {
  const hand = [11, 12, 13, 14, 15, 16, 21, 22, 23, 31, 32, 33, 35];
  const win = (huCard: number) => RoomCmd.HuCardData.create({ huCard });

  it('all hands are pushed down, and stand again in the next round', () => {
    const seats = [{ cards: hand }, { cards: hand }, { cards: hand, states: [3] }, { cards: hand }];
    table.play({ state: ROUND_END }, ...seats);
    expect(codes(TOP)).toEqual(hand);
    // The 90 shows that this seat counts as having won: its hand lies down before the others are
    // pushed.
    expect(row(TOP).node.eulerAngles).toEqual({ x: 90, y: 180, z: 0 });
    const { container } = gameContext.mineHandCards;
    expect([container.active, row(BOTTOM).node.worldPosition.y]).toEqual([true, -1000]);
    table.tell({ state: BETWEEN_ROUND }, ...seats);
    table.step();
    expect([container.active, row(BOTTOM).node.worldPosition.y]).toEqual([false, 0]);
    // The push takes 0.2 + 0.3 seconds, so it has finished by now.
    table.step(0.6);
    // Whoever cannot leave the settlement finds the hands as they were.
    table.app.listenerMgr.trigger(GameListenerEnum.RECOVERY_CARD_POOL);
    // A repeated BETWEEN_ROUND does not push again. The rows keep their rotation, and the newly
    // fetched tiles get the stored anchor, without which they would not lie level with the cloth.
    table.tell({ state: BETWEEN_ROUND }, ...seats);
    table.step();
    for (const direction of [BOTTOM, RIGHT, TOP, LEFT]) {
      expect(codes(direction)).toEqual(hand);
      expect(row(direction).node.eulerAngles).toEqual({ x: -90, y: 90 * (direction - 1), z: 0 });
      // On the cloth, like every tile that lies there.
      expect(row(direction).handCards[0].cardRender?.node.worldPosition.y).toBeCloseTo(0);
    }
    table.tell({ state: DICE });
    table.step();
    expect(row(TOP).node.eulerAngles).toEqual({ x: 0, y: 180, z: 0 });
    expect(row(BOTTOM).node.worldPosition.y).toBe(-1000);
  });

  // Slots are filled from the held tiles alone. The won 35 also occurs in the hand and must appear
  // there just once, while 38 must not appear at all.
  it.each([
    { name: 'one win', huCardData: [win(35)], cards: hand },
    { name: 'three wins', huCardData: [win(35), win(38), win(35)], cards: hand },
    {
      name: 'a win, and a tile just drawn',
      held: [...hand, 39],
      huCardData: [win(35)],
      cards: [...hand, 39],
    },
  ])('a hand with $name is whole, and shows no won tile', ({ held = hand, huCardData, cards }) => {
    table.play({ state: ROUND_END }, {}, { cards: held, huCardData });
    expect(codes(RIGHT)).toEqual(cards);
  });
});
