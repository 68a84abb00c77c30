import type { QuibNewUserEventCodeEnum } from '../../../core/analytics/QuibEventEnum';
import { LoadStatics } from '../../../core/LoadStatics';

/** Reports steps of a new player, each with the number of the day's round. */
export function reportInRound(...codes: QuibNewUserEventCodeEnum[]): void {
  for (const code of codes)
    appContext.statisticsMgr.addQuibNewUserEvent(`${code}${LoadStatics.todayPlayedRound}`);
}
