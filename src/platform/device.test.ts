/*
 * Checks how `DeviceManager` judges a screen from the system information, and how `GeneralUtil`
 * orders version numbers. Both are tables of cases, with the device faked through the SDK.
 */
import { expect, it, vi } from 'vitest';
import { startCore } from '../core/testing';
import { DeviceManager } from './DeviceManager';
import { GeneralUtil } from './GeneralUtil';
import type { SystemInfo } from './SystemInfo';

it.each<[string, Partial<SystemInfo> | null, Record<string, boolean | number>]>([
  ['no information', null, { ratio: 1, fringe: false, wide: false, narrow: false }],
  ['a page', { windowWidth: 0, windowHeight: 0 }, { ratio: 0, fringe: false, wide: false, narrow: false }],
  [
    'a phone with a notch',
    { windowWidth: 812, windowHeight: 375 },
    { ratio: 0.5, fringe: true, wide: true, narrow: false },
  ],
  [
    'a tablet',
    { windowWidth: 1024, windowHeight: 768 },
    { ratio: 1024 / 1334, fringe: false, wide: false, narrow: true },
  ],
  [
    'a small phone that is known for its notch',
    { model: 'iPhone XR', windowWidth: 667, windowHeight: 375 },
    { ratio: 0.5, fringe: true, wide: false, narrow: false },
  ],
])('the shape of %s', (_case, info, shape) => {
  const { app } = startCore();
  // Replaced before the manager is created, so it makes no difference when the manager asks.
  vi.spyOn(app.sdk, 'getSystemInfo').mockReturnValue(info as SystemInfo);
  const device = new DeviceManager();
  expect({
    ratio: device.getPixelRatio(),
    fringe: device.hasScreenFringe(),
    wide: device.isWidthScreen(),
    narrow: device.isTooNarrow(),
  }).toEqual(shape);
});

// Parts compare as numbers, so 10 beats 4 although it sorts lower as text. A missing part counts
// as 0.
it.each([
  ['2.10.0', '2.4.4', 1],
  ['2.4', '2.4.0', 0],
  ['2.4', '2.4.1', -1],
  ['', '2.4.4', undefined],
])('version %s against %s', (a, b, outcome) => {
  expect(GeneralUtil.compareVersion(a, b)).toBe(outcome);
});
