import { host } from '../engine';

/** Writes into the container of a key, as of now. */
export function store<T>(dataKey: string, value: T | null | undefined): void {
  appContext.dataRep.getContainer<T>(dataKey)?.write(value ?? null, host.now());
}

/** What the container of a key holds. */
export function stored<T>(dataKey: string): T | null {
  return appContext.dataRep.getContainer<T>(dataKey)?.read() ?? null;
}
