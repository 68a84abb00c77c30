/*
 * Checks the logger's time prefix and its `isOpen` switch with a host clock set to a known time
 * and a mocked console.
 */
import { expect, it, vi } from 'vitest';
import { setHost } from '../../engine';
import { HeadlessHost } from '../../engine/headless';
import { LogUtil } from './LogUtil';

it('writes through whoever holds the console now, errors even when closed', () => {
  // Built from local date parts and printed from local ones, so the expected prefix holds in any
  // time zone.
  setHost(new HeadlessHost(new Date(2026, 0, 5, 9, 5, 3, 7).getTime()));
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  LogUtil.warn('low', 1);
  LogUtil.isOpen = false;
  LogUtil.warn('unheard');
  LogUtil.error('broken');
  LogUtil.isOpen = true;
  expect(warn.mock.calls).toEqual([['[09:05:03:007]', 'low', 1]]);
  expect(error.mock.calls).toEqual([['[09:05:03:007]', 'broken']]);
});
