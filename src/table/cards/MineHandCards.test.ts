/*
 * Plays the own hand on a headless table, from server messages and touches to what the fourteen
 * slots show and what is sent back. A test sets up a situation with play, sends later messages
 * with tell and lets time pass with step. Touches go through the engine's input to the component
 * that finds the tile, which passes them on as events. Results are read from the slots, from
 * table.sent and from table.heard. Each test begins with a table of its own.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { AnimationState } from '../../core/enums/AnimationState';
import { DataEnum } from '../../core/enums/DataEnum';
import { DirectionEnum } from '../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../core/enums/GameListenerEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { OperateEnum } from '../../core/enums/OperateEnum';
import { ServerGameState } from '../../core/enums/ServerGameState';
import { TingHuEnum } from '../../core/enums/TingHuEnum';
import { input } from '../../engine';
import { store } from '../../net/store';
import { startTable } from '../testing';
import { dragTile, placeOf, tapTile } from './testing';

const { CHU_PAI, MO_PAI, FA_PAI, ROUNDING, ROUND_END, BETWEEN_ROUND } = ServerGameState;
const thirteen = [11, 12, 13, 14, 15, 16, 21, 22, 23, 31, 32, 33, 35];
/**
 * With fourteen tiles an index in this list is also the slot: slot 4 holds 15, slot 7 holds 22,
 * and 39 stands in slot 13 as the drawn tile. Fourteen is 3 · 4 + 2, so this hand has a tile to
 * discard.
 */
const fourteen = [...thirteen, 39];
const fourFlowers = [61, 62, 63, 64];

let table: ReturnType<typeof startTable>;
beforeEach(() => {
  table = startTable();
});
afterEach(() => expect(table.headless.errors).toEqual([]));

const slots = () => gameContext.mineHandCards.cardList;
/**
 * An emptied slot keeps the code it showed last, so the active node decides and not the value; 0
 * is no tile code.
 */
const shown = () => slots().map(({ node, value }) => (node.active ? value : 0));
const raised = () => slots().flatMap(({ select }, i) => (select ? [i] : []));
const places = () => slots().map(({ node }) => Math.round(node.x * 100) / 100);
const heard = (event: string) => table.heard.filter(([name]) => name === event).map(([, ...args]) => args);

describe('the row', () => {
  it.each([
    [fourteen, fourteen],
    [thirteen, [...thirteen, 0]],
    [thirteen.slice(0, 10), [0, 0, 0, ...thirteen.slice(0, 10), 0]],
    [thirteen.slice(0, 11), [0, 0, 0, ...thirteen.slice(0, 11)]],
  ])('fills from the right, and only a tile too many stands apart: %j', (cards, expected) => {
    table.play({ state: CHU_PAI, curSeat: 2 }, { cards });
    expect(shown()).toEqual(expected);
  });

  it.each([
    { cards: thirteen, won: [35] },
    { cards: fourteen, won: [35] },
    { cards: thirteen, won: [35, 41, 35] },
  ])('leaves the won tiles $won out', ({ cards, won }) => {
    table.play({ state: CHU_PAI }, { cards, states: [3], huCardData: won.map((huCard) => ({ huCard })) });
    expect(shown()).toEqual([...cards, 0].slice(0, 14));
  });

  it.each([
    { played: 4, drawn: 31, moved: [4, 5, 6, 7, 8, 9], shift: 2.75 },
    { played: 10, drawn: 14, moved: [4, 5, 6, 7, 8, 9, 10], shift: -2.75 },
    { played: 13, drawn: 14, moved: [], shift: 0 },
  ])('closes the gap of slot $played', ({ played, drawn, moved, shift }) => {
    const before = [11, 12, 13, 14, 15, 16, 21, 22, 23, 24, 33, 34, 35, drawn];
    // In the first case 15 leaves slot 4 and the drawn 31 belongs in slot 9. The tiles now in
    // slots 4 to 8 stood one place farther right, so they start 2.75 to the right and slide left.
    // In the second, 14 goes to slot 4, and the tiles in 5 to 10 start to the left instead.
    const after = before.filter((_, i) => i !== played).sort((a, b) => a - b);
    table.play({ state: CHU_PAI }, { cards: before });
    const rest = places();
    tapTile(played);
    tapTile(played);
    table.tell({ state: CHU_PAI }, { cards: after });
    table.step();
    expect(shown()).toEqual([...after, 0]);
    const arriving = after.lastIndexOf(drawn);
    const expected = rest.map((x, i) => (moved.includes(i) ? x + shift : x));
    // The moved slots include the drawn tile's new one, but that tile starts from the place apart,
    // not from one pitch away.
    if (moved.length > 0) expected[arriving] = rest[13];
    expect(places()).toEqual(expected);
    table.step(2);
    expect(places()).toEqual(rest);
  });
});

describe('a tap', () => {
  it.each([
    { name: 'discards', state: CHU_PAI, sent: ['PLAY_CARD 15'] },
    {
      name: 'waives what the drawn tile offers, then discards',
      state: MO_PAI,
      sent: ['OPERATE 7', 'PLAY_CARD 15'],
    },
    { name: 'only lowers out of turn', state: CHU_PAI, curSeat: 2, sent: [] },
    { name: 'only lowers after a win', state: CHU_PAI, states: [3], sent: [] },
    { name: 'only lowers while the game plays for the player', state: CHU_PAI, tempLeave: true, sent: [] },
  ])('on the raised tile $name', ({ state, curSeat = 1, states = [], tempLeave, sent }) => {
    table.play({ state, curSeat }, { cards: fourteen, states, tempLeave });
    tapTile(4);
    expect(raised()).toEqual([4]);
    expect(table.sent).toEqual([]);
    tapTile(4);
    expect(raised()).toEqual([]);
    expect(table.sent).toEqual(sent);
  });

  it.each([
    { name: 'lands', before: thirteen, after: fourteen, slot: 13 },
    {
      name: 'slides',
      before: [...thirteen, 31],
      after: [...thirteen.slice(1, 10), ...thirteen.slice(9)],
      slot: 3,
    },
    {
      name: 'jumps',
      before: [...thirteen, 31],
      after: [...thirteen.slice(1, 10), ...thirteen.slice(9)],
      slot: 9,
    },
  ])('on a tile that $name leaves it raised for all to see', ({ before, after, slot }) => {
    table.play({ state: CHU_PAI }, { cards: before });
    // Only the hands of fourteen need a discard first: 11 leaves slot 0, slots 0 to 8 close up by
    // one place, and the drawn 31 jumps to slot 9, beside the other 31.
    if (before.length === 14) for (const _ of [1, 2]) tapTile(0);
    table.tell({ state: CHU_PAI }, { cards: after });
    // A slide over one pitch takes 2.75 / 60, about 0.046 s, so after 0.04 s the tile is still on
    // its way. The end of the move has to set the height from the raised state, or the tile would
    // be selected and yet lie at 0.
    table.step(0.04);
    gameContext.mineHandCards.clickCard(slots()[slot]);
    table.step(2);
    expect([raised(), slots()[slot].node.y]).toEqual([[slot], 1]);
  });

  it('on another tile lowers the first; beside the tiles it lowers all', () => {
    table.play({ state: CHU_PAI }, { cards: fourteen });
    tapTile(4);
    tapTile(7);
    expect(raised()).toEqual([7]);
    expect(heard(GameListenerEnum.CHOOSE_CARD).at(-1)).toEqual([22]);
    input.touchStart(600, 500);
    expect(raised()).toEqual([]);
    expect(heard(GameListenerEnum.CHOOSE_CARD).at(-1)).toEqual([-1]);
  });

  it('that may be the second half of the one that has closed a dialog there discards nothing', () => {
    table.play({ state: CHU_PAI }, { cards: fourteen });
    tapTile(4);
    input.quietSpot = { covers: () => true, until: table.headless.host.elapsed() + 500 };
    tapTile(4);
    expect([table.sent, raised()]).toEqual([[], [4]]);
    // A drag is no such half, even if it ends there.
    dragTile(4, 200)();
    // The input outlives the test, so the quiet spell is ended before the last expectation, which
    // may throw.
    input.quietSpot.until = 0;
    expect(table.sent).toEqual(['PLAY_CARD 15']);
  });

  // Eleven tiles, 3 · 3 + 2, leave slots 0 to 2 empty. The first tile, 13, stands in slot 3, so a
  // touch to its left meets no other.
  const eleven = thirteen.slice(2);
  it.each([
    { name: 'in its lowest quarter', slot: 4, up: -50 },
    { name: "at the screen's edge", slot: 4, up: -78 },
    { name: 'in the gap beside the drawn tile', slot: 13, up: 0, right: -55 },
    { name: 'on the other side of that gap', slot: 12, up: 0, right: 55 },
    { name: "a little beyond the hand's right end", slot: 13, up: 0, right: 70 },
    { name: 'a little beyond its left end, after a claim', cards: eleven, slot: 3, up: 0, right: -70 },
    { name: 'farther beyond it', cards: eleven, slot: 3, up: 0, right: -110, misses: true },
    { name: 'above it', slot: 4, up: 65, misses: true },
  ])('on a tile counts $name, raised or not', ({ cards = fourteen, slot, up, right = 0, misses }) => {
    table.play({ state: CHU_PAI }, { cards });
    const [x, y] = placeOf(slot);
    const tap = () => {
      input.touchStart(x + right, y + up);
      input.touchEnd(x + right, y + up);
    };
    // The same spot is touched twice. By the second tap the tile has gone up, so low on it the ray
    // may hit nothing; the search by resting place still finds it.
    tap();
    expect(raised()).toEqual(misses ? [] : [slot]);
    tap();
    // The hand is aligned to the right: with eleven tiles slot 3 is index 3 - 14 + 11 = 0, the
    // tile 13.
    expect(table.sent).toEqual(misses ? [] : [`PLAY_CARD ${cards[slot - 14 + cards.length]}`]);
  });
});

describe('a drag', () => {
  it.each([
    { name: 'discards above the line', state: CHU_PAI, up: 200, sent: ['PLAY_CARD 22'] },
    { name: 'puts the tile back below it', state: CHU_PAI, up: 60, sent: [] },
    {
      name: 'waives what the drawn tile offers, then discards',
      state: MO_PAI,
      up: 200,
      sent: ['OPERATE 7', 'PLAY_CARD 22'],
    },
  ])('$name', ({ state, up, sent }) => {
    table.play({ state }, { cards: fourteen });
    const tiles = table.scene?.find('OwnHand/Touches');
    const letGo = dragTile(7, up);
    expect(tiles?.children).toHaveLength(1);
    letGo();
    expect(tiles?.children).toHaveLength(0);
    expect(table.sent).toEqual(sent);
    expect(raised()).toEqual([]);
  });

  it('that the own flowers interrupt does not catch the next tap', () => {
    table.play({ state: CHU_PAI }, { cards: fourteen });
    const letGo = dragTile(7, 200);
    // While flowers are replaced a lift plays nothing, yet it ends the drag before that is asked.
    // The tap on slot 2 is then an ordinary first tap.
    gameContext.animationStateMgr.animationState = AnimationState.BU_HUA;
    letGo();
    gameContext.animationStateMgr.animationState = AnimationState.DEFAULT;
    tapTile(2);
    expect(table.sent).toEqual([]);
    expect(raised()).toEqual([2]);
  });
});

it('a dragged tile stays with the hand, and goes with it when that is opened', () => {
  table.play({ state: ROUND_END }, { cards: thirteen });
  const letGo = dragTile(7, 200);
  // Both messages meet the same drag, in this order. In the second state the hand's container is
  // hidden and the next update drops the copy, so the later lift has no tile to play.
  const dragged = [ROUND_END, BETWEEN_ROUND].map((state) => {
    table.tell({ state }, { cards: thirteen });
    table.step(0.1);
    return table.scene?.find('OwnHand/Touches')?.children.length;
  });
  letGo();
  expect([dragged, table.sent]).toEqual([[1, 0], []]);
});

describe('a drag that began while the others played', () => {
  it.each([
    { when: 'in the frame that brings the drawn tile', seconds: 0, sent: [] },
    { when: 'when that has just appeared', seconds: 0.2, sent: [] },
    { when: 'when it could be seen', seconds: 0.27, sent: ['OPERATE 7', 'PLAY_CARD 22'] },
    { when: 'before that, in a long frame', seconds: 1, ago: 900, sent: [] },
  ])('and is let go $when sends $sent', ({ seconds, ago = 0, sent }) => {
    table.play({ state: CHU_PAI, curSeat: 4 }, { cards: thirteen });
    const letGo = dragTile(7, 200);
    table.tell({ state: MO_PAI }, { cards: fourteen });
    table.step(seconds);
    // The limit lies between 0.2 and 0.27 s after the draw. In the last row a whole second passes
    // in one step, but the lift is dated 900 ms back, 0.1 s after the draw: the moment of the lift
    // counts, not that of its handling.
    letGo(table.headless.host.elapsed() - ago);
    expect([table.sent, shown()[7]]).toEqual([sent, sent.length > 0 ? 0 : 22]);
  });

  it('waives no win that the first turn offers with the tiles of the deal', () => {
    table.play({ state: ROUNDING }, { cards: fourteen });
    const letGo = dragTile(7, 200);
    table.tell({ state: MO_PAI }, { cards: fourteen, operateList: [{ type: OperateEnum.ZI_MO }] });
    // The hand had fourteen tiles already, so only the offer is new. Even a full second does not
    // let the old drag waive it; one begun after the offer does.
    table.step(1);
    letGo();
    expect(table.sent).toEqual([]);
    dragTile(7, 200)();
    expect(table.sent).toEqual(['OPERATE 7', 'PLAY_CARD 22']);
  });

  it.each([
    { name: 'the tile that was taken', cards: [11, 12, 13, 14, 15, 16, 22, 23, 31, 32, 33, 35, 39], slot: 6 },
    { name: 'nothing when that has gone', cards: fourteen.filter((tile) => tile !== 22) },
  ])('plays $name after the hand was sorted anew', ({ cards, slot }) => {
    table.play({ state: CHU_PAI }, { cards: fourteen });
    const letGo = dragTile(7, 200);
    table.tell({ state: CHU_PAI, curSeat: 2 }, { cards });
    table.step(1);
    // With 21 gone, 22 stands in slot 6 and the slot under the finger shows 23. The lift looks for
    // the code taken at the start, so slot 6 empties. In the second row no 22 is left and all
    // fourteen slots stay filled, hence -1.
    table.tell({ state: CHU_PAI }, { cards: [...cards, 11] });
    table.step(1);
    letGo();
    expect(table.sent).toEqual(slot ? ['PLAY_CARD 22'] : []);
    expect(shown().indexOf(0)).toBe(slot ?? -1);
  });
});

describe.each([
  { touch: 'a tap on the raised tile', up: 0 },
  { touch: 'a drag while the drawn tile offers a kong', up: 200, operateList: [{ type: OperateEnum.GANG }] },
])('$touch', ({ up, operateList = [] }) => {
  it.each([
    { began: 'before the draw', sent: [] },
    { began: 'in the frame that brings the drawn tile', seconds: 0, sent: [] },
    { began: 'when it had just appeared', seconds: 0.2, sent: [] },
    { began: 'when it could be seen', seconds: 0.27, sent: ['OPERATE 7', 'PLAY_CARD 22'] },
  ])('that began $began sends $sent', ({ seconds, sent }) => {
    table.play({ state: CHU_PAI, curSeat: 4 }, { cards: thirteen });
    tapTile(7);
    // Only the first row puts the finger down before the draw. It then waits a full second and
    // still sends nothing: for a tap, and for a drag when the drawn tile offers something, the
    // moment the finger came down counts. With up 0 the finger stays within the 30 pixels of a
    // tap.
    const early = seconds === undefined && dragTile(7, up);
    table.tell({ state: MO_PAI }, { cards: fourteen, operateList });
    table.step(seconds ?? 1);
    const letGo = early || dragTile(7, up);
    letGo();
    table.step();
    expect([table.sent, shown()[7]]).toEqual([sent, sent.length > 0 ? 0 : 22]);
  });

  it('that a long frame kept waiting counts from when the finger came down', () => {
    table.play({ state: CHU_PAI, curSeat: 4 }, { cards: thirteen });
    tapTile(7);
    table.tell({ state: MO_PAI }, { cards: fourteen, operateList });
    table.step(1);
    const [x, y] = placeOf(7);
    // Handled a second after the draw, but dated only 0.1 s after it.
    input.touchStart(x, y, table.headless.host.elapsed() - 900);
    input.touchMove(x, y + up);
    input.touchEnd(x, y + up);
    expect(table.sent).toEqual([]);
  });

  it('that the phone takes away plays nothing', () => {
    table.play({ state: CHU_PAI }, { cards: fourteen });
    tapTile(7);
    const letGo = dragTile(7, up);
    input.touchCancel();
    letGo();
    expect([table.sent, raised()]).toEqual([[], [7]]);
    expect(table.scene?.find('OwnHand/Touches')?.children).toHaveLength(0);
  });
});

describe('a discard', () => {
  const twice = (slot: number) => {
    tapTile(slot);
    tapTile(slot);
  };
  const isOut = fourteen.map((tile, i) => (i === 4 ? 0 : tile));

  it.each([
    ['tap', () => twice(4)],
    ['drag', () => dragTile(4, 200)()],
  ])('leaves the hand with the %s, alone, and closes the gap when the server has taken it', (_, play) => {
    table.play({ state: CHU_PAI }, { cards: fourteen });
    play();
    expect(shown()).toEqual(isOut);
    // While one discard is under way, neither a double tap nor a drag sends another.
    twice(7);
    dragTile(9, 200)();
    // The server may still tell of something else.
    table.tell({ state: CHU_PAI }, { cards: fourteen });
    table.step(2);
    expect([shown(), table.sent]).toEqual([isOut, ['PLAY_CARD 15']]);
    table.tell({ state: CHU_PAI }, { cards: fourteen.filter((tile) => tile !== 15) });
    table.step();
    expect(shown()).toEqual([...fourteen.filter((tile) => tile !== 15), 0]);
  });

  it.each([
    { name: 'nothing comes of it', seconds: 6.1 },
    { name: 'the server refuses it', seconds: 6.1, answers: true },
    { name: 'the player has to log in again', seconds: 0.1, answers: true, isNewLogin: true },
  ])('lies in the hand again, to be played, when $name', ({ seconds, answers, isNewLogin }) => {
    table.play({ state: CHU_PAI }, { cards: fourteen });
    twice(4);
    if (isNewLogin) store(LoginDataKey.ROOM_LOGIN_RESULT, {});
    if (answers) table.tell({ state: CHU_PAI }, { cards: fourteen });
    // In the test before, the tile was still out after 2 s; by 6.1 s it is back, and an unchanged
    // hand from the server does not hasten that. After a new login 0.1 s is enough.
    table.step(seconds);
    expect(shown()).toEqual(fourteen);
    twice(4);
    expect([shown(), table.sent]).toEqual([isOut, ['PLAY_CARD 15', 'PLAY_CARD 15']]);
  });

  it('comes back when the server has discarded another tile before', () => {
    table.play({ state: CHU_PAI }, { cards: fourteen });
    twice(4);
    // Here 39 has gone and 15 is still in the hand, so the server did not take the tile played.
    // The 15 returns in the next step, without the long wait.
    table.tell({ state: CHU_PAI }, { cards: thirteen });
    table.step();
    expect(shown()).toEqual([...thirteen, 0]);
  });
});

it('replaced flowers come in one after the other before the drawn tile', () => {
  table.play({ state: CHU_PAI, curSeat: 4 }, { cards: thirteen });
  table.tell({ state: MO_PAI }, { cards: fourteen, flowers: [61, 52, 53], buHuaList: [52, 53] });
  const seen = [0];
  for (let frame = 0; frame < 30; frame++) {
    table.step();
    // The same flowers arrive again without the list of replaced ones while the loop runs; the
    // sequence has to reach its end all the same.
    if (frame === 12) table.tell({ state: MO_PAI }, { cards: fourteen, flowers: [61, 52, 53] });
    if (shown()[13] !== seen.at(-1)) seen.push(shown()[13]);
  }
  expect(seen).toEqual([0, 52, 53, 39]);
  expect(gameContext.animationStateMgr.animationState).toBe(AnimationState.DEFAULT);
  expect(heard(GameListenerEnum.HUA_CARD_SHOW_LIST)).toEqual(
    [
      [61, 52],
      [61, 52, 53],
      [61, 52, 53],
    ].map((flowers) => [[flowers, DirectionEnum.BOTTOM]]),
  );
});

it('marks the discards that leave the hand ready, unless flowers are missing for the win', () => {
  // Discarding 35 waits for 39 and the other way round, both as PING_HU. Four flowers mark both, a
  // single one marks neither; once the first entry becomes DA_HU, 35 alone is marked.
  const tingData = [
    { discardCard: 35, tingCard: [{ ting_Card: 39, huType: TingHuEnum.PING_HU as number, totalFan: 20 }] },
    { discardCard: 39, tingCard: [{ ting_Card: 35, huType: TingHuEnum.PING_HU as number, totalFan: 20 }] },
  ];
  const marked = () => slots().flatMap(({ tingIcon, value }) => (tingIcon?.active ? [value] : []));
  table.play({ state: CHU_PAI }, { cards: fourteen, tingData, flowers: fourFlowers });
  expect(marked()).toEqual([35, 39]);
  // A mark belongs to its tile.
  for (const _ of [1, 2]) tapTile(13, 73);
  expect(table.sent).toEqual(['PLAY_CARD 39']);
  table.tell({ state: CHU_PAI }, { cards: fourteen, tingData, flowers: [61] });
  table.step();
  expect(marked()).toEqual([]);
  // The drawn tile has to stay for a win that needs none.
  tingData[0].tingCard[0].huType = TingHuEnum.DA_HU;
  table.tell({ state: CHU_PAI }, { cards: fourteen, tingData, flowers: [61] });
  table.step();
  expect(marked()).toEqual([35]);
});

it('keeps the tiles as dealt until the deal turns them over', () => {
  // The dealt tiles have the flower 61 where the final hand has 35, so the last tile tells which
  // of the two is shown. The message in ROUNDING already brings the final hand, but the row keeps
  // the dealt one until the turning event.
  const firstCard = [...thirteen.slice(0, 12), 61];
  table.play({ state: FA_PAI, curSeat: 2 }, { cards: thirteen, firstCard, flowers: [61] });
  expect(shown()).toEqual(new Array(14).fill(0));
  appContext.listenerMgr.trigger(GameListenerEnum.MINE_FA_PAI_ANIMATION, 0.2, 0, 12);
  expect(shown()).toEqual([...firstCard, 0]);
  table.tell({ state: ROUNDING, curSeat: 2 }, { cards: thirteen });
  table.step(0.5);
  expect(shown()).toEqual([...firstCard, 0]);
  appContext.listenerMgr.trigger(GameListenerEnum.MINE_FAN_ZHUAN_ANIMATION);
  table.step(0.5);
  expect(shown()).toEqual([...thirteen, 0]);
  expect(heard(GameListenerEnum.START_ROUND_BU_CARDS_END)).toHaveLength(1);
});

it('has its tiles again, and clean ones, when the player could not leave', () => {
  table.play({ state: CHU_PAI }, { cards: fourteen });
  // Leaves one tile raised, so that the checks of raised slots and heights below show whether it
  // was reset on its way through the pool.
  tapTile(4);
  // Even while the hand shows its flowers.
  gameContext.animationStateMgr.animationState = AnimationState.BU_HUA;
  gameContext.cmdHelper.leaveRoom();
  expect(table.sent).toEqual(['LEAVE_ROOM']);
  expect(slots()).toEqual([]);
  expect(appContext.cardPool.mineHandCardPool).toHaveLength(14);
  // Two ways out of the room may follow each other.
  appContext.listenerMgr.trigger(GameListenerEnum.RECOVERY_CARD_POOL);
  table.tell({ state: CHU_PAI }, { cards: fourteen });
  table.step();
  expect(shown()).toEqual(fourteen);
  expect(raised()).toEqual([]);
  expect(slots().map(({ node }) => node.y)).toEqual(new Array(14).fill(0));
  // A tile pooled twice would leave an entry over here and stand in two slots.
  expect(appContext.cardPool.mineHandCardPool).toHaveLength(0);
  // Now they are let go: the next table needs the tiles.
  gameContext.cmdHelper.leaveRoom();
  // With the game data gone, the next step does not take the tiles out again.
  appContext.dataRep.clearContainer(DataEnum.GAME_DATA);
  table.step();
  expect(appContext.cardPool.mineHandCardPool).toHaveLength(14);
});
