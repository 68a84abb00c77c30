/*
 * Checks how amounts, names and remaining times become text, mostly with tables whose rows hold an
 * input and the texts expected for it. Each case gets a new headless host made with the same fixed
 * noon, so the time cases can name moments relative to `noon` and expect exact words.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { setHost } from '../../engine';
import { HeadlessHost } from '../../engine/headless';
import { DateUtil } from './DateUtil';
import { StringExtension } from './StringExtension';
import { StringUtil } from './StringUtil';

const noon = new Date(2026, 0, 5, 12).getTime();
const [MINUTE, HOUR, DAY] = [60_000, 3_600_000, 86_400_000];

beforeEach(() => setHost(new HeadlessHost(noon)));

describe('amounts', () => {
  // Figures are cut, not rounded: 129,999,999 gives floor(12.99…) / 10 = 1.2 in the plain form and
  // floor(129.99…) / 100 = 1.29 for assets, which also show a debt as 0.
  it.each([
    [0, '0', '0', '0'],
    [9999, '9999', '9.9千', '9999'],
    [99_999, '9.9万', '9.9万', '99999'],
    [123_456, '12.3万', '12.3万', '12.3万'],
    [10_000_000, '1000万', '1千万', '1000万'],
    [100_000_000, '1亿', '1亿', '1亿'],
    [129_999_999, '1.2亿', '1.2亿', '1.29亿'],
    [-20_000, '-2万', '-2万', '0'],
  ])('%i', (amount, plain, room, asset) => {
    expect(StringExtension.getCnSimpleNumber(amount)).toBe(plain);
    expect(StringExtension.getChooseRoomCnSimpleNumber(amount)).toBe(room);
    expect(StringUtil.getAssetText(amount)).toBe(asset);
  });
});

describe('names', () => {
  // Four Chinese characters make a width of 8, but the cut comes only once the walk passes 10.
  // Five characters (10) therefore stay whole, while the sixth (12) leaves four and the dots.
  // Capitals count double only in that walk.
  it.each([
    ['一二三四五六七八九十', '一二三四...'],
    ['一二三四五', '一二三四五'],
    ['abcdefghij', 'abcdefghij'],
    ['ABCDEFGHIJK', 'ABCD...'],
    ['  李\n雷  ', '李雷'],
    ['麻将王🀄🀄', '麻将王🀄🀄'],
    ['麻将王🀄🀄🀄🀄', '麻将王🀄...'],
    ['', ''],
  ])('%j fits as %j', (name, shown) => {
    expect(StringUtil.formatNickname(name)).toBe(shown);
  });

  it('keep a text of blanks, and signs that mean something to a replacement', () => {
    expect(StringUtil.trimStartingSpace('   ')).toBe('   ');
    // The default width is 10, so the seventh capital (14) is the first beyond 12, and five
    // letters stay.
    expect(StringUtil.trimString('ABCDEFGHIJK')).toBe('ABCDE...');
    expect(StringExtension.getSubStrString('🀄🀄🀄🀄🀄🀄', 5)).toBe('🀄🀄🀄🀄🀄...');
    expect(StringExtension.getSubStrString('🀄🀄🀄🀄🀄', 5)).toBe('🀄🀄🀄🀄🀄');
    expect(StringExtension.replaceIndicativeString('%s', '$&', '%s %s')).toBe('$& %s');
  });
});

describe('times', () => {
  // 36 hours after noon on 5 January is the midnight that begins 7 January; a full day is still
  // written as a clock time.
  it.each([
    [-1, '00:00:00', 0],
    [0, '00:00:00', 1],
    [1, '00:00:00', 1],
    [HOUR + MINUTE + 1999, '01:01:01', 1],
    [DAY, '24:00:00', 1],
    [1.5 * DAY, '2026年1月7日', 2],
  ])('%i ms from now', (left, text, days) => {
    expect(DateUtil.getTimeLeftFromNowStr(noon + left)).toBe(text);
    expect(DateUtil.getLeftDaysFromNow(noon + left)).toBe(days);
  });

  it('name the units that count', () => {
    const long = 2 * DAY + 3 * HOUR + 4 * MINUTE;
    expect(DateUtil.getLeftTimeWithMillisecond(long)).toBe('2日3时4分');
    expect(DateUtil.getLeftTimeWithMillisecond(4 * MINUTE)).toBe('0时4分');
    // `map` hands the method over bare, with the index as a second argument, so it must work
    // without `this`.
    expect([long, 3 * HOUR, MINUTE, 0].map(DateUtil.getLeftSingleTimeWithMillisecond)).toEqual([
      '2天',
      '3时',
      '1分',
      '00天',
    ]);
  });
});
