import { afterEach, beforeEach, expect, it } from 'vitest';
import { AnimationState } from '../../../core/enums/AnimationState';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { RoomCmd } from '../../../net/messages';
import { startTable } from '../../testing';
import { HuaCardList } from './HuaCardList';
import { HuCardList } from './HuCardList';

const { START_ROUND, FA_PAI, ROUNDING, MO_PAI, CHU_PAI } = ServerGameState;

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

it('does not wait for a deal that the player has missed', () => {
  table.play({ state: START_ROUND });
  has(CHU_PAI, 63);
  expect(shown()).toEqual([63]);
});

it('leaves it to the own hand to show replaced flowers', () => {
  table.play({ state: CHU_PAI }, { flowers: [61] });
  gameContext.animationStateMgr.animationState = AnimationState.BU_HUA;
  has(MO_PAI, 61, 62, 63);
  expect(shown()).toEqual([61]);
  const { listenerMgr } = table.app;
  listenerMgr.trigger(GameListenerEnum.HUA_CARD_SHOW_LIST, [[61, 62], DirectionEnum.BOTTOM]);
  expect(shown()).toEqual([61, 62]);
});

it('keeps showing what a seat has won on while its record leaves it out', () => {
  const won = () => {
    const [list] = table.scene?.getComponentsInChildren(HuCardList) ?? [];
    return list?.right.card.node.active ? list.right.card.value : 0;
  };
  const win = (...tiles: number[]) => ({
    states: [3],
    huCardData: tiles.map((huCard) => RoomCmd.HuCardData.create({ huCard })),
  });
  table.play({ state: CHU_PAI });
  const seen = [win(25), win(), win(25, 28), {}].map((seat) => {
    table.tell({ state: CHU_PAI }, {}, seat);
    table.step();
    return won();
  });
  expect(seen).toEqual([25, 25, 28, 0]);
});
