import { totalmem } from 'node:os';

/** Bytes that programs can get. macOS fills what is free with files, and gives it back to who asks. */
export const freeMemory = (): number =>
  process.platform === 'darwin' ? totalmem() : process.availableMemory();

/** Does all at once, or one after the other where memory is short: all pictures together take 1.6 GB. */
export async function doAll(jobs: (() => Promise<unknown>)[]): Promise<void> {
  if (freeMemory() > 2e9) await Promise.all(jobs.map((job) => job()));
  else for (const job of jobs) await job();
}
