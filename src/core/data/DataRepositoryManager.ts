import type { IDataContainer } from './IDataContainer';

/**
 * All that the servers sent and the few records kept on the device, one container for each data key.
 *
 *     const user = appContext.dataRep.getContainer<UserCmd.User>(DataEnum.USER)?.read();
 *
 * The container of a key stays the same for the whole run, so hot readers look it up once.
 */
export class DataRepositoryManager {
  readonly #containers = new Map<string, IDataContainer>();

  /** Adds containers; a later one takes the place of an earlier one with its key. */
  initDataRepository(containers: readonly IDataContainer[]): void {
    for (const container of containers) this.#containers.set(container.dataKey, container);
  }

  /** The caller names the record that the key holds. */
  getContainer<T = unknown>(key: string | null | undefined): IDataContainer<T> | null {
    if (!key) {
      console.error('Data key null!');
      return null;
    }
    const container = this.#containers.get(key);
    if (!container) {
      console.error(`No data container found for key: ${key}`);
      return null;
    }
    return container as IDataContainer<T>;
  }

  clearContainer(key: string | null | undefined): void {
    this.getContainer(key)?.clear();
  }
}
