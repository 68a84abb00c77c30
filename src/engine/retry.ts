/** The one rule for a file that fails to come: it is asked for again, with growing pauses, while it is wanted. */
import { contain, settle } from './errors';
import { host } from './host';

/** Asked before and after each pause, with the number of failures so far. */
export type IsWanted = (failures: number) => boolean;

/** Milliseconds. */
const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 10_000;

/** For what the player waits for: after some seconds they had better be told. */
export const forAWhile: IsWanted = (failures) => failures < 5;

/**
 * Does the work until it succeeds. Once nobody wants it any more, the promise is rejected with the last failure.
 *
 *     await keepTrying(() => loadSheets('table'), () => isValid(this));
 */
export function keepTrying<T>(work: () => Promise<T>, isWanted: IsWanted): Promise<T> {
  return work().catch((error) => tryAgain(work, isWanted, error));
}

/** The same for a loader's callback. It hears of the first failure and, if that is still wanted, of the asset. */
export function deliver<T>(
  where: string,
  work: () => Promise<T>,
  done: (error: unknown, asset: T | null) => void,
  isWanted?: IsWanted,
): void {
  settle(where, work(), (error, asset) => {
    if (error && isWanted) {
      tryAgain(work, isWanted, error).then(
        (late) => contain(`after loading ${where}`, () => done(null, late)),
        () => {},
      );
    }
    done(error, asset);
  });
}

async function tryAgain<T>(work: () => Promise<T>, isWanted: IsWanted, firstError: unknown): Promise<T> {
  let lastError = firstError;
  for (let failures = 1; isWanted(failures); failures++) {
    const pause = Math.min(FIRST_PAUSE * 2 ** (failures - 1), LONGEST_PAUSE);
    await new Promise<void>((resume) => host.setTimer(resume, pause));
    if (!isWanted(failures)) break;
    try {
      return await work();
    } catch (error) {
      lastError = error;
    }
  }
  throw lastError;
}
