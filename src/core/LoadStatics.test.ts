/*
 * Checks what a launch concludes from the clock and the device storage, and how that storage
 * treats odd entries. Each test starts a fresh core at a fixed evening, moves the host's clock or
 * edits the stored entries, and calls `LoadStatics.init` again to stand for another launch.
 */
import { describe, expect, it } from 'vitest';
import { DailyRestStorage } from './data/DailyRestStorage';
import { LocalStorageEnum } from './enums/LocalStorageEnum';
import { LoadStatics } from './LoadStatics';
import { startCore } from './testing';

/**
 * Five minutes before midnight in local time, so a ten-minute step changes the date.
 */
const evening = new Date(2026, 0, 5, 23, 55).getTime();
const MINUTE = 60_000;

describe('a launch', () => {
  it('is the first of the day when the date has changed, however little time has passed', () => {
    const { host } = startCore(evening);
    // The steps add up: launches at 23:55, 23:56 and 00:06. The first finds no earlier launch, the
    // last a new date.
    const first = [0, 1, 10].map((minutes) => {
      host.pass(minutes * MINUTE);
      LoadStatics.init();
      return LoadStatics.isTodayFirstLogin;
    });
    expect(first).toEqual([true, false, true]);
    LoadStatics.init();
    expect(LoadStatics.isTodayFirstLogin).toBe(false);
    // No new launch here: the flag turns true because the date has moved on from that of the
    // running launch.
    host.pass(24 * 60 * MINUTE);
    expect(LoadStatics.isTodayFirstLogin).toBe(true);
  });

  it("starts the day's counters anew, once a day", () => {
    const { host, app, stored } = startCore(evening);
    const launch = () => {
      LoadStatics.init();
      new DailyRestStorage().resetStorage();
      return stored(LocalStorageEnum.TODAY_TOTAL_VIDEO_COUNT);
    };
    launch();
    app.sdk.setStorageSync(LocalStorageEnum.TODAY_TOTAL_VIDEO_COUNT, 3);
    expect(launch()).toBe(3);
    host.pass(10 * MINUTE);
    // One counter is removed by the reset while the other is set to 0, so the two expectations
    // differ.
    expect(launch()).toBeUndefined();
    expect(stored(LocalStorageEnum.USE_VIDEO_HONG_ZHONG_START_COUNT)).toBe(0);
  });

  it('is a new player until somebody has logged in', () => {
    const { app, stored } = startCore(evening);
    LoadStatics.init();
    expect([LoadStatics.isNewUser, stored(LocalStorageEnum.NEW_USER_REGISTER_TIME)]).toEqual([true, evening]);
    app.sdk.setStorageSync(LocalStorageEnum.LOGIN_INFO, '{"username":"li"}');
    // With a login but no registration time, the launch writes a time one day back, so the player
    // does not pass for registered today.
    app.sdk.removeStorageSync(LocalStorageEnum.NEW_USER_REGISTER_TIME);
    LoadStatics.init();
    expect(LoadStatics.isNewUser).toBe(false);
    expect(stored(LocalStorageEnum.NEW_USER_REGISTER_TIME)).toBe(evening - 24 * 60 * MINUTE);
  });
});

describe('the device storage', () => {
  it('reads both forms in the Android shell and throws neither away', () => {
    const entries = new Map([
      ['user_tag', 'B'],
      ['login_info', '{"username":"li"}'],
      ['new_user_register_time', '{"value":7}'],
    ]);
    const { host } = startCore(evening, entries);
    host.isNative = true;
    LoadStatics.init();
    expect([LoadStatics.userTag, LoadStatics.isNewUser]).toEqual(['B', false]);
    // Had the wrapped 7 been unreadable, the launch would have replaced it with yesterday's time.
    expect(entries.get('new_user_register_time')).toBe('{"value":7}');
  });

  it('may fail, which leaves a launch as that of a new player', () => {
    const { host } = startCore(evening);
    const fail = () => {
      throw new Error('no storage');
    };
    // Reading, writing and removing all throw, yet neither `init` nor the removal may let the
    // error out.
    Object.assign(host.storage, { get: fail, set: fail, remove: fail });
    LoadStatics.init();
    LoadStatics.removeStorageSync('user_tag');
    expect([LoadStatics.isNewUser, LoadStatics.userTag]).toEqual([true, 'A']);
  });

  it('takes neither a missing value nor a missing key', () => {
    const entries = new Map([['null', '{"value":1}']]);
    startCore(evening, entries);
    LoadStatics.setStorageSync('user_tag', 'B');
    // Taken after one valid write, so the comparison covers just the three refused ones.
    const before = new Map(entries);
    LoadStatics.setStorageSync('user_tag', null);
    LoadStatics.setStorageSync('user_tag', undefined);
    LoadStatics.setStorageSync('', 'C');
    expect(entries).toEqual(before);
    // An entry exists under this key; the text "null" itself is refused as a key.
    expect(LoadStatics.getStorageSync('null')).toBeUndefined();
  });

  it('drops what a web page cannot read', () => {
    const entries = new Map([['user_tag', 'B']]);
    startCore(evening, entries);
    LoadStatics.init();
    // The bare text is not in the wrapped form, so the entry is deleted and the tag falls back to
    // its default.
    expect([LoadStatics.userTag, entries.has('user_tag')]).toEqual(['A', false]);
  });
});
