/*
 * Plays swaps on a full table and reads the result from the scene: how many tiles each group
 * shows, and where the bottom group lies. The position is read in world space, because the
 * animation either turns the node that holds all groups or moves the single groups, and only world
 * coordinates show both.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { JiaoHuanPaiEnum } from '../../../core/enums/JiaoHuanPaiEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { startTable } from '../../testing';
import { ExchangeCardList } from './ExchangeCardList';

const { HUAN_SAN_ZHANG, JIAO_HUAN_PAI, DING_QUE, FA_PAI } = ServerGameState;

afterEach(() => vi.restoreAllMocks());

function startSwap() {
  const table = startTable();
  const [groups] = table.scene?.getComponentsInChildren(ExchangeCardList) ?? [];
  /** Where the own group lies on the cloth. */
  const place = () => {
    const { x, z } = groups.bottom.node.worldPosition;
    // Math.round can give -0, which toEqual tells apart from 0; adding 0 makes it a plain 0.
    return [x, z].map((units) => Math.round(units) + 0);
  };
  return { table, groups, place };
}

it('shows what each seat has set aside, during the swap only', () => {
  const { table, groups } = startSwap();
  const shown = () => groups.views.map(({ cardList }) => cardList.filter(({ node }) => node.active).length);
  // A seat with two tiles leaves its third card hidden, and a seat without any hides all three,
  // hence 3, 0, 2, 0.
  const seats = [{ huanZhangOut: [11, 12, 13] }, {}, { huanZhangOut: [21, 22] }];
  table.play({ state: HUAN_SAN_ZHANG }, ...seats);
  expect(shown()).toEqual([3, 0, 2, 0]);
  table.play({ state: DING_QUE }, ...seats);
  expect(shown()).toEqual([0, 0, 0, 0]);
});

it.each([
  [JiaoHuanPaiEnum.ANTI_CLOCKWISE, 1.6, [13, 0]],
  [JiaoHuanPaiEnum.CLOCKWISE, 1.6, [-13, 0]],
  [JiaoHuanPaiEnum.OPPOSITE, 0.48, [0, 0]],
])('moves the tiles in direction %i once, and is back three seconds later', (huanPaiType, seconds, there) => {
  const { table, place } = startSwap();
  table.play({ state: JIAO_HUAN_PAI, huanPaiType });
  table.step(0.3);
  // The same record comes again in mid-flight. Its direction equals exchangeType, so the animation
  // must not set out a second time.
  table.tell({ state: JIAO_HUAN_PAI, huanPaiType });
  table.step(seconds - 0.3);
  expect(place()).toEqual(there);
  table.step(3 - seconds);
  expect(place()).toEqual([0, 13]);
});

it('is back at the next deal', () => {
  const { table, place } = startSwap();
  table.play({ state: JIAO_HUAN_PAI, huanPaiType: JiaoHuanPaiEnum.CLOCKWISE });
  table.step(0.5);
  table.tell({ state: FA_PAI });
  // The steps add up to 0.7 seconds, too few for the timer of three seconds, so the turn has to be
  // undone by another reset.
  table.step(0.2);
  expect(place()).toEqual([0, 13]);
});
