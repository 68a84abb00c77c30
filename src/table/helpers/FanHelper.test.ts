/*
 * Checks the pricing of wins by FanHelper against the real fan.json, with one shared hand that 13
 * completes. The cases cover both ways through checkFan: the direct search, and the one that asks
 * each split when a member has been replaced. The last test builds a split by hand to call the
 * pattern tests themselves.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { FanConfigContainer } from '../../core/config/FanConfigContainer';
import rows from '../../resources/config/fan.json';
import { CardData } from '../../rules/CardData';
import { HuTypeEnum as Hu } from '../../rules/enums/HuTypeEnum';
import { HuInfo } from '../../rules/fan/HuInfo';
import { HuTest } from '../../rules/HuTest';
import { FanHelper } from './FanHelper';

const fanHelper = new FanHelper();
/**
 * With 13 it parts into 11-12-13, 17-18-19, 22-23-24, 34-35-36 and the pair 33-33.
 */
const hand = [11, 12, 17, 18, 19, 22, 23, 24, 33, 33, 34, 35, 36];

function configure(config: object | null): void {
  const getConfig = (type: unknown) => (type === FanConfigContainer ? config : null);
  vi.stubGlobal('appContext', { configMgr: { getConfig } });
}

beforeEach(() => configure({ getFanConfig: (code: number) => rows.find((row) => row.type === code) }));
afterEach(() => vi.unstubAllGlobals());

describe('FanHelper', () => {
  it.each([
    [{ MEN_QING: () => false }, [Hu.LAO_SHAO_PEI, Hu.BIAN_ZHANG]],
    [{ getFan: () => [Hu.MEN_QING] }, [Hu.MEN_QING]],
  ])('goes by members that a script has replaced', (members, patterns) => {
    // Own members hide those of the prototype, which sends checkFan to the split-by-split search.
    // A new helper is used so that the shared one stays untouched.
    const helper = Object.assign(new FanHelper(), members);
    expect(helper.checkFan(hand, 13, [], 0).fanArr).toEqual(patterns);
  });

  it('multiplies the configured counts; the largest code goes first, whatever it counts', () => {
    const fan = {
      maxFan: Hu.LAO_SHAO_PEI,
      fanArr: [Hu.LAO_SHAO_PEI, Hu.BIAN_ZHANG, Hu.MEN_QING],
      sum: 2 * 2 * 20,
    };
    // Missing melds must price like an empty list, and the next call shows that a self-drawn win
    // changes nothing.
    expect(fanHelper.checkFan(hand, 13, undefined, 0)).toEqual(fan);
    expect(fanHelper.checkFan(hand, 13, [], 0, true)).toEqual(fan);
  });

  it('has no sum while nothing is configured, and a neutral one for a hand that is not complete', () => {
    configure(null);
    expect(fanHelper.checkFan(hand, 13, [], 0).sum).toBeNaN();
    // 14 leaves 11 and 12 without their third tile, so no pattern is found and the sum stays 1,
    // the product of no factors.
    expect(fanHelper.checkFan(hand, 14, [], 0)).toEqual({ maxFan: 0, fanArr: [], sum: 1 });
    expect(fanHelper.checkFan([], 51, [], 0)).toEqual({ maxFan: 0, fanArr: [], sum: 1 });
  });

  it('tests one split pattern by pattern and lists the codes in the order of the tests', () => {
    const splits: ConstructorParameters<typeof HuInfo>[3][] = [];
    // The search fills the splits array that it is given; the helper's tests below use its first
    // entry.
    new HuTest().getHuResult([...hand, 13], 0, 0, splits as never);
    const cards = hand.map((tile) => new CardData(tile));
    const info = new HuInfo(cards, new CardData(13), undefined, splits[0]);
    expect(fanHelper.BIAN_ZHANG(info)).toBe(true);
    expect(fanHelper.KAN_ZHANG(info)).toBe(false);
    // This is the raw order of the tests, whereas checkFan puts LAO_SHAO_PEI first for the same
    // win.
    expect(fanHelper.getFan(info)).toEqual([Hu.BIAN_ZHANG, Hu.MEN_QING, Hu.LAO_SHAO_PEI]);
  });
});
