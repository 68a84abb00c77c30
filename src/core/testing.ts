import { vi } from 'vitest';
import { setHost } from '../engine';
import { HeadlessHost } from '../engine/headless';
import type { AppContext } from './AppContext';
import { deviceStorage } from './data/deviceStorage';
import type { IDataContainer } from './data/IDataContainer';
import { RootDataContainer } from './data/RootDataContainer';
import { ListenerManager } from './event/ListenerManager';
import './log/LogUtil';
import { UserHelper } from './UserHelper';

/**
 * The global root with no more in it than the tests of this folder need: a stepped clock, the device's storage and
 * containers that are made when first asked for.
 */
export function startCore(start?: number, entries?: Map<string, string>) {
  const host = new HeadlessHost(start, entries);
  setHost(host);
  for (const level of ['log', 'info', 'warn', 'error'] as const) {
    vi.spyOn(console, level)
      .mockReset()
      .mockImplementation(() => {});
  }
  const containers = new Map<string, IDataContainer>();
  const dataRep = {
    getContainer(key: string): IDataContainer {
      const container = containers.get(key) ?? new RootDataContainer(key);
      containers.set(key, container);
      return container;
    },
  };
  const sdk = {
    getStorageSync: deviceStorage.get,
    setStorageSync: deviceStorage.set,
    removeStorageSync: (key: string) => host.storage.remove(key),
    getSystemInfo: () => ({ platform: 'andoird' }),
    initRightUpShare: vi.fn(),
  };
  const app = { dataRep, sdk, listenerMgr: new ListenerManager(), userHelper: new UserHelper() };
  vi.stubGlobal('appContext', app as unknown as AppContext);
  app.userHelper.init();
  return {
    host,
    app: appContext,
    /** Puts a message where the servers' answers go. */
    receive: (key: string, message: object) => dataRep.getContainer(key).write(message, host.now()),
    stored: (key: string) => deviceStorage.get(key),
  };
}
