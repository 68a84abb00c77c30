/*
 * Sends server records to a headless table and checks which flowers and won tiles can then be
 * seen. The objects after the first argument of play and tell are seats, the own one first and the
 * right one second. Records told later take effect in a following frame, so a step comes before
 * the tiles are read, while a triggered event acts at once. Cards may stay in a list while
 * inactive, so the helpers filter by node.active.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AnimationState } from '../../../core/enums/AnimationState';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { startTable } from '../../testing';
import { HuaCardList } from './HuaCardList';
import { HuCardList } from './HuCardList';

const { START_ROUND, FA_PAI, ROUNDING, MO_PAI, CHU_PAI, BETWEEN_ROUND } = ServerGameState;

let table: ReturnType<typeof startTable>;
beforeEach(() => {
  table = startTable();
});
afterEach(() => expect(table.headless.errors).toEqual([]));

const shown = () => {
  const [list] = table.scene?.getComponentsInChildren(HuaCardList) ?? [];
  return (list?.bottom.cardList ?? []).filter(({ node }) => node.active).map(({ value }) => value);
};
const has = (state: ServerGameState, ...flowers: number[]) => {
  table.tell({ state }, { flowers });
  table.step();
};

// START_ROUND empties the row and starts holding back. FA_PAI marks the deal as seen, so ROUNDING
// still stores its record in data instead of showing 63.
it('shows flowers once the deal has turned the own hand over', () => {
  table.play({ state: CHU_PAI }, { flowers: [61, 62] });
  expect(shown()).toEqual([61, 62]);
  has(START_ROUND);
  has(FA_PAI, 63);
  has(ROUNDING, 63);
  expect(shown()).toEqual([]);
  table.app.listenerMgr.trigger(GameListenerEnum.START_ROUND_BU_CARDS_END);
  expect(shown()).toEqual([63]);
});

// No FA_PAI record comes between the two states, so CHU_PAI lifts the hold by itself, without the
// event.
it('does not wait for a deal that the player has missed', () => {
  table.play({ state: START_ROUND });
  has(CHU_PAI, 63);
  expect(shown()).toEqual([63]);
});

it('leaves it to the own hand to show replaced flowers', () => {
  table.play({ state: CHU_PAI }, { flowers: [61] });
  gameContext.animationStateMgr.animationState = AnimationState.BU_HUA;
  // BU_HUA makes the own row ignore the flowers of this record, so 61 stays alone. The event below
  // bypasses that check and shows just the two flowers it carries.
  has(MO_PAI, 61, 62, 63);
  expect(shown()).toEqual([61]);
  const { listenerMgr } = table.app;
  listenerMgr.trigger(GameListenerEnum.HUA_CARD_SHOW_LIST, [[61, 62], DirectionEnum.BOTTOM]);
  expect(shown()).toEqual([61, 62]);
});

it("lets light strike the player's own winning tile where it lands, and no other", () => {
  const struck = vi.fn();
  table.app.listenerMgr.add(GameListenerEnum.PLAY_GAME_2D_EFFECT_WITH_POS, {}, struck);
  const win = { huCard: 25, isFirstHuPai: true };
  table.play({ state: CHU_PAI }, { huCardData: [win] });
  table.step(1);
  expect(struck).not.toHaveBeenCalled();
  // Two seats gain a win here, but the one expected call belongs to the own second tile, at index
  // 1. The own first win came with the opening record and caused no effect.
  table.tell({ state: CHU_PAI }, { huCardData: [win, win] }, { huCardData: [win] });
  table.step(1);
  const [list] = table.scene?.getComponentsInChildren(HuCardList) ?? [];
  expect(struck.mock.calls).toEqual([
    [TableEffectTypeEnum.HU_EFFECT, list.bottom.cardList[1].node.worldPosition],
  ]);
});

it('piles up what a seat has won on, each tile in a place of its own, until the next round', () => {
  const pile = () => {
    const [list] = table.scene?.getComponentsInChildren(HuCardList) ?? [];
    return list.right.cardList.filter(({ node }) => node.active);
  };
  const tell = (state: ServerGameState, tiles: number[]) => {
    table.tell({ state }, {}, { huCardData: tiles.map((huCard) => ({ huCard, isFirstHuPai: true })) });
    table.step(1);
    return pile().map(({ value }) => value);
  };
  const many = [25, 28, 25, 41, 25, 28, 28, 41];
  table.play({ state: CHU_PAI });
  expect(tell(CHU_PAI, [25])).toEqual([25]);
  expect(tell(CHU_PAI, many)).toEqual(many);
  // A Set compares objects by identity. As text, two tiles in the same place would merge and the
  // size would fall below 8.
  expect(new Set(pile().map(({ node }) => JSON.stringify(node.position))).size).toBe(many.length);
  // As many as before, but of a round that began while the player was away.
  expect(tell(CHU_PAI, [11, ...many.slice(1)])).toEqual([11, ...many.slice(1)]);
  expect(tell(BETWEEN_ROUND, many)).toEqual(many);
  expect(tell(START_ROUND, [])).toEqual([]);
});
