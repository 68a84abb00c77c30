/*
 * Checks how the data containers keep, share and drop their values, with a map in place of the
 * device storage. The containers reach that map through the global `appContext`, which is set up
 * anew before each test. Two containers with one storage key therefore act as two runs of the game
 * or as two open pages. The login cases build on this: what one page writes must survive the late
 * writes of the other.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DataEnum } from '../enums/DataEnum';
import { DataRepositoryManager } from './DataRepositoryManager';
import { LoginInfoContainer } from './LoginInfoContainer';
import { RootDataContainer } from './RootDataContainer';
import { UserDailyData } from './UserDailyData';
import { UserDailyDataContainer } from './UserDailyDataContainer';
import { WxStorageDataContainer } from './WxStorageDataContainer';

const stored = new Map<string, unknown>();

beforeEach(() => {
  stored.clear();
  const sdk = {
    getStorageSync: (key: string) => stored.get(key),
    setStorageSync: (key: string, value: unknown) => void stored.set(key, value),
    removeStorageSync: (key: string) => void stored.delete(key),
  };
  vi.stubGlobal('appContext', { sdk });
  // Spying again on a method already spied on yields the same spy, so its calls are cleared: the
  // last test compares the whole list of messages.
  vi.spyOn(console, 'error')
    .mockClear()
    .mockImplementation(() => {});
});

describe('a plain container', () => {
  it('keeps its timestamp when cleared, so that nobody takes the clearing for news', () => {
    const container = new RootDataContainer<string>('user');
    container.write('Li', 7);
    container.clear();
    expect([container.read(), container.timestamp]).toEqual([null, 7]);
  });
});

describe('a container in the device storage', () => {
  const open = () => new WxStorageDataContainer<{ username?: string }>('login_info', 'login_info');

  // Only the value is stored, not its time, so the next run starts at timestamp 0.
  it('gives the next run what this one wrote', () => {
    open().write({ username: 'li' }, 7);
    const next = open();
    expect([next.read(), next.timestamp]).toEqual([{ username: 'li' }, 0]);
  });

  // The text 'null' parses without an error, yet still gives way to an empty record. Reading twice
  // yields the same object, as changes in place need.
  it.each([
    ['nothing', undefined],
    ['an empty text', ''],
    ['a broken text', '{"username'],
    ['null', 'null'],
  ])('reads %s as an empty record and does not store it', (_, text) => {
    if (text !== undefined) stored.set('login_info', text);
    const container = open();
    expect(container.read()).toEqual({});
    expect(container.read()).toBe(container.read());
    expect(stored.get('login_info')).toBe(text);
  });

  // Unlike the plain container, `clear` here writes null with time 0, so the timestamp falls from
  // 9 to 0.
  it('forgets the entry when cleared or written with nothing', () => {
    const container = open();
    container.write({ username: 'li' }, 7);
    container.write(null, 8);
    expect([stored.size, container.timestamp, container.read()]).toEqual([0, 8, {}]);
    container.write({ username: 'li' }, 9);
    container.clear();
    expect([stored.size, container.timestamp, container.read()]).toEqual([0, 0, {}]);
  });

  it('starts the day with fresh flags', () => {
    expect(new UserDailyDataContainer('user_daily_data', 'user_daily_data').read()).toEqual(
      new UserDailyData(),
    );
  });
});

describe('the login, in two pages of one device', () => {
  // The read comes first so that the page knows the stored text; otherwise `save` would take it
  // for another page's login and leave it.
  const open = (username: string | null) => {
    const page = new LoginInfoContainer('login_info', 'login_info');
    page.read();
    page.write({ username }, 1);
    return page;
  };
  const next = () => new LoginInfoContainer('login_info', 'login_info').read().username;

  it('is the one that was stored last, once the other page starts its login anew', () => {
    const old = open('li');
    open('wang');
    expect(old.read().username).toBe('li');
    old.recall();
    expect(old.read().username).toBe('wang');
    open(null);
    old.recall();
    expect(old.read().username).toBeNull();
  });

  // The old page knows li's text but finds wang's. The names differ, so each of its three writes
  // is dropped, the clearing too.
  it.each(['li', null])('is not lost to what an old page hears or forgets late (%s)', (username) => {
    const old = open('li');
    open('wang');
    old.write({ username }, 2);
    old.clear();
    old.write({ username: null }, 3);
    expect(next()).toBe('wang');
  });

  // An empty storage is no other login: `recall` keeps the player, and `save` finds nothing to
  // spare.
  it('stays with a page whose storage is emptied, and is stored again', () => {
    const page = open('li');
    stored.clear();
    page.recall();
    page.write({ ...page.read() }, 2);
    expect(next()).toBe('li');
  });
});

describe('the repository', () => {
  it('finds the container registered last, also by the second name of its key', () => {
    const repository = new DataRepositoryManager();
    const last = new RootDataContainer(DataEnum.GET_UNRECEIVE_PROPS_RESULT);
    repository.initDataRepository([new RootDataContainer(DataEnum.ACQ_UNRECEIVED_PROPS_RESULT)]);
    repository.initDataRepository([last]);
    expect(repository.getContainer(DataEnum.ACQ_UNRECEIVED_PROPS_RESULT)).toBe(last);
  });

  // `clearContainer` looks the key up through `getContainer`, hence the same message twice, and no
  // exception.
  it('says which key it does not know', () => {
    const repository = new DataRepositoryManager();
    expect(repository.getContainer('')).toBeNull();
    expect(repository.getContainer(DataEnum.CLASSIC_MODE_DATA)).toBeNull();
    repository.clearContainer(DataEnum.CLASSIC_MODE_DATA);
    expect(vi.mocked(console.error).mock.calls.flat()).toEqual([
      'Data key null!',
      'No data container found for key: classic_mode_data',
      'No data container found for key: classic_mode_data',
    ]);
  });
});
