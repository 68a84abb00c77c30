import { spawnSync } from 'node:child_process';
import { totalmem } from 'node:os';

/** Bytes that programs can get. macOS fills what is free with files, and gives it back to who asks. */
const free = process.platform === 'darwin' ? totalmem() : process.availableMemory();

/** Eight sheets of pictures at once take 1.2 GB, and one after the other twice the time. */
const isScarce = free < 2e9;
const AT_ONCE = 8;

/** Does some at once, or one after the other where memory is short. */
export async function doAll(jobs: (() => Promise<unknown>)[]): Promise<void> {
  const waiting = jobs.values();
  const work = async () => {
    for (const job of waiting) await job();
  };
  await Promise.all(Array.from({ length: isScarce ? 1 : AT_ONCE }, work));
}

/**
 * Call it first in a program that draws. Where memory is short, it ends the program while npm installs, which takes
 * 400 MB: the next command that needs the files makes them. Else it starts it anew in a way that saves 200 MB, since
 * Linux would keep memory apart for each thread.
 */
export function saveMemory(): void {
  if (process.env.npm_lifecycle_event === 'postinstall' && free < 1e9) process.exit();
  if (!isScarce || process.env.MALLOC_ARENA_MAX) return;
  const env = { ...process.env, MALLOC_ARENA_MAX: '1' };
  const program = [...process.execArgv, ...process.argv.slice(1)];
  process.exit(spawnSync(process.execPath, program, { env, stdio: 'inherit' }).status ?? 1);
}
