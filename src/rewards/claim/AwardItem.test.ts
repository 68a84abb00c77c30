/*
 * Checks what a reward cell writes for its amount and duration, and how props are merged before
 * they reach the cells. The first test builds the real prefab and binds one prop to it; the second
 * calls `mergeProps` alone. Both replace the global `appContext` with just the helpers that they
 * need.
 */
import { expect, test, vi } from 'vitest';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UserCmd } from '../../net/messages';
import { AwardItem } from './AwardItem';
import { awardCell } from './awardCell';
import { mergeProps } from './mergeProps';

const { GOLDEN_EGG, MAGIC_CARD_30, MAGIC_CARD_PERMANENT, ZUAN_SHI, VIP } = PropCodeEnum;
const HOUR = 3_600_000;

/**
 * `leftTime` 0 means an untimed prop, whose amount is shown; any other value empties the amount
 * label.
 */
const prop = (code: number, count: number, leftTime = 0) => UserCmd.Props.create({ code, count, leftTime });

// Units are cut down, not rounded up: 25 hours give "1天" and 90,000 ms, a minute and a half, give
// "1分". The 30-day card ignores its count of 7. Rows without `time` expect no badge.
test.each([
  { prop: prop(GOLDEN_EGG, 123_456), count: 'x12.3万' },
  { prop: prop(GOLDEN_EGG, 250_000_000), count: 'x2.5亿' },
  { prop: prop(MAGIC_CARD_30, 7), count: 'x30天' },
  { prop: prop(MAGIC_CARD_PERMANENT, 7), count: '终身' },
  { prop: prop(ZUAN_SHI, 1, -1), count: '', time: '永久' },
  { prop: prop(ZUAN_SHI, 1, 25 * HOUR), count: '', time: '1天' },
  { prop: prop(ZUAN_SHI, 1, 2 * HOUR), count: '', time: '2时' },
  { prop: prop(ZUAN_SHI, 1, 90_000), count: '', time: '1分' },
])('a cell shows the amount $count, the time $time', ({ prop, count, time }) => {
  // No pictures are loaded here, and none are looked at.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const configHelper = { getPropConfigData: () => ({ code: 1, name: '奖励', description: '', image: 'jd' }) };
  vi.stubGlobal('appContext', { configHelper, spriteManager: { getSpriteFrameByName: () => null } });
  // Built from the prefab, since the labels and the badge are linked there.
  const item = awardCell.build().getComponent(AwardItem) as AwardItem;
  item.bindData(prop);
  // The time counts only while its badge is active; otherwise it is undefined, like the `time`
  // left out of a row.
  expect([item.countLabel.string, item.timeBadge?.node.active ? item.timeLabel?.string : undefined]).toEqual([
    count,
    time,
  ]);
});

test.each([true, false])('props of one kind are counted together; VIP experience shows: %s', (vipSwitch) => {
  vi.stubGlobal('appContext', { configHelper: { getVipSwitch: () => vipSwitch } });
  // Code 1 comes twice, 100 + 50 = 150, and keeps its first place. The null entry is dropped, and
  // VIP remains only with the switch on.
  const merged = mergeProps([prop(1, 100), prop(VIP, 9), prop(2, 5), null, prop(1, 50)]);
  expect(merged.map(({ code, count }) => [code, count])).toEqual([
    [1, 150],
    ...(vipSwitch ? [[VIP, 9]] : []),
    [2, 5],
  ]);
});
