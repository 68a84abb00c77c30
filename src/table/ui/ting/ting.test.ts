/*
 * Tests the short hint beside the own face and the list of winning tiles together, on the real
 * panel. The test plays server states into the table, which refresh the hint and an open list; the
 * hint opens and closes the list through SHOW_TING. Assertions read labels, active flags,
 * positions, and the events gathered in `heard`.
 */
import { expect, it, vi } from 'vitest';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { OperateEnum } from '../../../core/enums/OperateEnum';
import { ServerGameState, ServerTableState } from '../../../core/enums/ServerGameState';
import { TingHuEnum } from '../../../core/enums/TingHuEnum';
import { input, screen, sizeOf } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { PengGangType } from '../../../rules/enums/PengGangType';
import { startPanel } from '../testing';
import { TingCardUI } from './TingCardUI';
import { TingHintUI } from './TingHintUI';
import { TingUIItem } from './TingUIItem';

const { PING_HU, DA_HU } = TingHuEnum;
const { CHU_PAI, ROUND_END } = ServerGameState;

/**
 * One 37 and two 39 lie in this hand, but no 38 and no 11, and the counts of copies left rest on
 * that.
 */
const hand = [12, 13, 14, 22, 23, 24, 31, 32, 33, 36, 37, 39, 39];
const flowers = [61, 62, 51, 52];
const wait = (tile: number, totalFan: number, huType: number = DA_HU): RoomCmd.TingCard => ({
  ting_Card: tile,
  totalFan,
  huType,
});
/**
 * Both limits must be exceeded for the flame: 8 tiles at 20 leave it dark, while 21 in worth or 11
 * tiles light it.
 */
const rooms = [{ id: 3001, tingHint: true, tingFlameCount: 8, tingFlameFan: 20 }];

/**
 * Adds the two components to what `startPanel` returns, with a shortcut for the commonest state
 * and a readable form of the cells, such as '38 30 0' for tile, worth and copies left.
 */
function start(...args: Parameters<typeof startPanel>) {
  const table = startPanel(...args);
  const hint = table.part(TingHintUI);
  const list = table.part(TingCardUI);
  return {
    ...table,
    hint,
    list,
    /** The player waits for these tiles, and another one discards. */
    wait(tingCard: RoomCmd.TingCard[], shown = flowers, state: ServerGameState = CHU_PAI) {
      // Seat 2 is another player, so the hint sees no own turn here.
      table.play({ state, curSeat: 2 }, { cards: hand, flowers: shown, tingData: [{ tingCard }] });
    },
    cells: () =>
      list.node
        .getComponentsInChildren(TingUIItem)
        .filter(({ node }) => node.active)
        .map(
          ({ card, fanLabel, leftCountLabel }) => `${card.value} ${fanLabel.string} ${leftCountLabel.string}`,
        ),
  };
}

it.each([
  // Copies that nobody sees: 4 of each tile, but 3 of 37 and 2 of 39.
  { waits: [wait(38, 20), wait(11, 5)], says: '8 20花', flames: false },
  { waits: [wait(38, 21)], says: '4 21花', flames: true },
  { waits: [wait(38, 20), wait(11, 5), wait(37, 5)], says: '11 20花', flames: true },
])('says how many tiles win and for how much: $says', ({ waits, says, flames }) => {
  const { wait, hint } = start({ settings: { rooms } });
  wait(waits);
  expect(hint.huHintNode.active && hint.waitTingState.active).toBe(true);
  expect(`${hint.maxHuNum.string} ${hint.maxFanNum.string}`).toBe(says);
  expect(hint.flame.active).toBe(flames);
  expect(hint.tingHint.active).toBe(true);
});

it('says which flowers are missing as long as the hand could only win plainly', () => {
  // Renamed, because the builder `wait` of the module is needed in this test too.
  const { wait: tell, play, hint, list, heard, headless } = start({ settings: { rooms } });
  const face = () => [hint.waitFlowerState.active, hint.needHuaCountLabel.string, hint.tingHint.active];
  // A closed hand needs none, nor does one without any.
  tell([], [61, 62]);
  expect(hint.huHintNode.active).toBe(false);
  const pengGangList = [{ type: PengGangType.PENG, card: 11 }];
  play({ state: CHU_PAI, curSeat: 2 }, { cards: hand.slice(3), pengGangList });
  expect(hint.huHintNode.active).toBe(false);
  play({ state: CHU_PAI, curSeat: 2 }, { cards: hand.slice(3), flowers: [61, 62], pengGangList });
  // The two flowers shown leave two missing. No tile is waited for, so the button stays hidden.
  expect(face()).toEqual([true, '2', false]);
  tell([wait(38, 5, PING_HU)], [61]);
  // One flower leaves three missing. The button shows now, since it depends on the waits alone,
  // but a click on it must do nothing.
  expect(face()).toEqual([true, '3', true]);
  // Emptied first, so that the check below speaks of this click alone.
  heard.length = 0;
  hint.clickTing();
  expect(heard).toEqual([]);
  // A raised tile may stand behind the plate.
  const atTable = vi.fn();
  input.on('start', atTable);
  headless.press(hint.huHintNode);
  expect(atTable).toHaveBeenCalledOnce();
  // A single win that is not plain is enough to leave the flowers and show the tiles.
  tell([wait(38, 5, PING_HU), wait(11, 40)], [61]);
  expect(hint.waitFlowerState.active).toBe(false);
  // The button and the plate both lead to `clickTing`. The list is closed after each press,
  // because while open it keeps the hint off the screen, where the second node could not be
  // pressed.
  for (const node of [hint.tingHint, hint.huHintNode]) {
    heard.length = 0;
    headless.press(node);
    expect(heard.at(-1)?.[0]).toBe(InputListenerEnum.SHOW_TING);
    list.clickHideTing();
  }
});

// An empty list and null both end in no settings for the room. The plate and the flame stay hidden
// then, but the button needs only a wait.
it.each([{ rooms: [] }, { rooms: null }])('stays silent in a room without settings: $rooms', (settings) => {
  const { wait: tell, hint } = start({ settings: settings as never });
  tell([wait(38, 40)]);
  expect([hint.huHintNode.active, hint.flame.active, hint.tingHint.active]).toEqual([false, false, true]);
});

it('takes the hint away when the round ends', () => {
  const { wait: wins, tell, hint, sit, step } = start({ settings: { rooms } });
  const shown = () => [hint.huHintNode.activeInHierarchy, hint.tingHint.active];
  wins([wait(38, 40)]);
  expect(shown()).toEqual([true, true]);
  tell({ state: ROUND_END }, { cards: hand, flowers });
  step();
  expect(shown()).toEqual([false, false]);
  // The hint must also stay away after the round, when the table waits for the next one.
  sit(ServerTableState.MATCHING);
  step(0.1);
  expect(shown()).toEqual([false, false]);
});

it('makes room for the open list and for a win on offer, until both are gone', () => {
  const { play, step, hint, list } = start({ settings: { rooms } });
  // The hint is moved, not deactivated, so its place on the screen is asked instead of `active`.
  const isSeen = () => screen.toPixels(hint.node.worldPosition).y > 0;
  const offer = (...types: number[]) => {
    const operateList = types.map((type) => ({ type, cards: [38] }));
    play({ state: CHU_PAI, curSeat: 2 }, { cards: hand, flowers, operateList });
    step();
  };
  offer(OperateEnum.PENG);
  expect(isSeen()).toBe(true);
  list.showTing([wait(38, 40)]);
  expect(isSeen()).toBe(false);
  offer(OperateEnum.HU);
  list.clickHideTing();
  // The list and the win on offer each moved the hint by the same distance. Closing the list gives
  // back one of the two, so the hint is still out of sight.
  expect(isSeen()).toBe(false);
  offer();
  expect(isSeen()).toBe(true);
});

it('closes the list when the own turn begins and with the own discard, but not when the next turn begins', () => {
  const { wait: tell, play, list } = start();
  tell([wait(38, 40)]);
  // Seat 1 is the player. Fourteen tiles mean that one is drawn, and thirteen at the same seat
  // that it is discarded; then seat 2 goes on.
  const moments = [
    { curSeat: 1, cards: [...hand, 39] },
    { curSeat: 1, cards: hand },
    { curSeat: 2, cards: hand },
  ];
  // The order counts, since the hint remembers whose turn it was last. The first two moments
  // change that and close the list. The third does not, so the list opened just before it stays.
  const isOpen = moments.map(({ curSeat, cards }) => {
    list.showTing([wait(38, 40)]);
    play({ state: CHU_PAI, curSeat }, { cards, flowers });
    return list.contentNode.active;
  });
  expect(isOpen).toEqual([false, false, true]);
});

/**
 * Tiles from 11 upwards, each worth 24, so the best is 24 for any count.
 */
const many = (count: number, huType: number = DA_HU) =>
  Array.from({ length: count }, (_, i) => wait(11 + i, 24, huType));

// The height of the content follows the waits passed in, the glass those shown. Twelve waits give
// two rows, 2 * 140 + 30 = 310, but the eight shown need a glass of 286 + 8 * 104 = 1118 by 170.
// Twenty-five give 3 * 140 + 30 = 450, with twenty shown on a glass of 1326 by 310.
it.each([
  {
    what: 'plain wins are left out',
    waits: [...many(8), ...many(4, PING_HU)],
    cells: 8,
    height: 310,
    at: 116.7,
    glass: [1118, 170],
  },
  { what: 'two rows are full', waits: many(25), cells: 20, height: 450, at: 213.2, glass: [1326, 310] },
])('lists what wins: $what', ({ waits, cells: count, height, at, glass }) => {
  const { wait: tell, list, cells } = start({ room: { bottomPoint: 20_000 } });
  tell([], [61, 62, 51]);
  list.showTing(waits);
  expect(cells()).toHaveLength(count);
  expect([sizeOf(list.contentNode).height, list.totalFanNode.y]).toEqual([height, at]);
  const drawn = list.bgSprite && sizeOf(list.bgSprite.node);
  expect([drawn?.width, drawn?.height]).toEqual(glass);
  // 20,000 points times 24 are 480,000, written as 48万.
  expect([list.totalFanLabel.string, list.yuShouYiLabel.string]).toEqual(['24', '48万']);
  // With nothing but plain wins no cell remains, and the open list hides.
  list.showTing(many(4, PING_HU));
  expect(list.contentNode.active).toBe(false);
});

it('counts all tiles that win when not all find a place, and shows first those that may still come', () => {
  const { play, hint, list, cells } = start({ settings: { rooms } });
  const tingCard = [1, 2, 3].flatMap((suit) =>
    [1, 2, 3, 4, 5, 6, 7].map((value) => wait(suit * 10 + value, 24)),
  );
  // Four played copies leave no 11. There are 21 waits for 20 cells, so the 11 is sorted to the
  // end and cut off.
  const discards = { playedCards: [11, 11, 11, 11] };
  play({ state: CHU_PAI, curSeat: 2 }, { cards: hand, flowers, tingData: [{ tingCard }] }, discards);
  list.showTing(tingCard);
  // The list sums up all 21 waits and not just the 20 shown, so it must agree with the hint.
  expect(list.huXCountLabel.string).toBe(hint.maxHuNum.string);
  expect(cells()).toHaveLength(20);
  expect(cells().filter((cell) => cell.endsWith(' 0'))).toEqual([]);
});

it('keeps an open list up with the hand, and greys tiles of which none is left', () => {
  const { app, play, list, cells } = start({ room: { maxFan: 30 } });
  list.showTing([wait(38, 40)]);
  const discards = { playedCards: [38, 38, 38, 38] };
  play({ state: CHU_PAI, curSeat: 2 }, { cards: hand, flowers, tingData: [{ tingCard: [wait(38, 40)] }] });
  // Another tile is shown first, so the 38 found below can only have come with the update.
  list.showTing([wait(11, 1)]);
  play(
    { state: CHU_PAI, curSeat: 2 },
    { cards: hand, flowers, tingData: [{ tingCard: [wait(38, 40)] }] },
    discards,
  );
  // Worth 40, but cut to the room's 30, and with four copies played none is left.
  expect(cells()).toEqual(['38 30 0']);
  expect(list.node.getComponentsInChildren(TingUIItem)[0].card.cardSprite2D?.color.r).toBeLessThan(200);
  // The listener has to be the method that picks the waits out of the round; `showTing` itself
  // would take the round for a list.
  expect(app.listenerMgr.has(GameListenerEnum.UPDATE_GAME_DATA, list, list.showTing)).toBe(false);
});

it('a touch beside the list closes it and goes on to the tiles', () => {
  const { list, heard } = start();
  list.showTing([wait(38, 40)]);
  input.touchStart(600, 60);
  expect(list.contentNode.active).toBe(false);
  expect(heard.at(-1)).toMatchObject([
    GameListenerEnum.CLICK_TING_CARD_BACKGROUND,
    { location: { x: 600, y: 60 } },
  ]);
});
