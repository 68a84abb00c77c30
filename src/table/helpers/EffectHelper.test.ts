/*
 * Checks how EffectHelper sorts codes, picks the best pattern, times effects and reads the seat
 * flags. The counts come from the real fan.json, so a changed row there can change the expected
 * best pattern. The table and the configuration are replaced by small global stubs, set up anew
 * before each test.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DirectionEnum } from '../../core/enums/DirectionEnum';
import { RecordEnum } from '../../core/enums/RecordEnum';
import { TableEffectTypeEnum as Effect } from '../../core/enums/TableEffectTypeEnum';
import rows from '../../resources/config/fan.json';
import { HuTypeEnum as Hu } from '../../rules/enums/HuTypeEnum';
import { EffectHelper } from './EffectHelper';

const effectHelper = new EffectHelper();

beforeEach(() => {
  // A code without a row gives undefined here, as a missing configuration entry.
  const config = { getFanConfig: (code: number) => rows.find((row) => row.type === code) };
  vi.stubGlobal('appContext', { configMgr: { getConfig: () => config } });
  // The two flags differ so that reading the wrong one fails a test. TOP is the one seat that
  // exists; asking for another gives undefined.
  const seats = new Map([[DirectionEnum.TOP, { isFirstHu: false, isFirstZiMo: true }]]);
  // Map's get needs its map as this, so it is bound before it is handed over as a plain function.
  vi.stubGlobal('gameContext', { gameDataHelper: { getSeatDataByDir: seats.get.bind(seats) } });
});
afterEach(() => vi.unstubAllGlobals());

describe('EffectHelper', () => {
  it('parts win ways from hand patterns and leaves out the rest', () => {
    // MEN_QING belongs to neither list, and the patterns keep the order in which they were given.
    const codes = [Hu.QING_YI_SE, Hu.MEN_QING, Hu.TIAN_HU, Hu.DUI_DUI_HU];
    expect(effectHelper.distinguishCardTypeAndHuType(codes)).toEqual([
      [Hu.TIAN_HU],
      [Hu.QING_YI_SE, Hu.DUI_DUI_HU],
    ]);
    expect(effectHelper.distinguishCardTypeAndHuType(undefined)).toBeNull();
  });

  // The best code stands second in one row and first in another, so position alone cannot decide.
  // No codes at all give null, while codes that count nothing give 0.
  it.each([
    [[Hu.DUI_DUI_HU, Hu.QI_DUI, Hu.HUN_YI_SE], Hu.QI_DUI],
    [[Hu.HUN_YI_SE, Hu.DUI_DUI_HU], Hu.HUN_YI_SE],
    [[Hu.XIAO_QI_DUI, Hu.MEN_QING], Hu.MEN_QING],
    [[Hu.PING_HU], 0],
    [[], null],
    [undefined, null],
  ])('of the patterns %j shows %j', (codes, best) => {
    expect(effectHelper.findMaxFan(codes)).toBe(best);
  });

  it.each([
    [Effect.HU, 380],
    [Effect.QIANG_GANG_HU, 464],
    [Effect.TIAN_HU, 892],
    [Effect.START_GAME, 800],
    [undefined, 800],
  ])('effect %j plays for %i ms', (kind, time) => {
    expect(effectHelper.getEffectTime(kind)).toBe(time);
  });

  it('voices a pung by the flag of the first own draw', () => {
    expect(effectHelper.isPlayOnceAudio(Effect.HU, DirectionEnum.TOP)).toBe(false);
    expect(effectHelper.isPlayOnceAudio(Effect.ZI_MO, DirectionEnum.TOP)).toBe(true);
    expect(effectHelper.isPlayOnceAudio(Effect.PENG, DirectionEnum.TOP)).toBe(true);
    expect(effectHelper.isPlayOnceAudio(Effect.GUA_FENG, DirectionEnum.TOP)).toBe(false);
    // LEFT has no seat in the stub, so the answer is false although ZI_MO is true for TOP.
    expect(effectHelper.isPlayOnceAudio(Effect.ZI_MO, DirectionEnum.LEFT)).toBe(false);
  });

  it('gives time for the score to concealed and added kongs, not to exposed ones', () => {
    expect(effectHelper.adjustNeedScoreTime(RecordEnum.XIA_YU)).toBe(true);
    expect(effectHelper.adjustNeedScoreTime(RecordEnum.XIA_YU_MING_GANG)).toBe(false);
  });
});
